import { createReadStream } from 'node:fs';
import { stat } from 'node:fs/promises';
import type { ServerResponse } from 'node:http';
import { extname, join, normalize } from 'node:path';

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.map': 'application/json',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
  '.wasm': 'application/wasm',
};

/** Sends a file of a folder. Any other address of the app gets its page, which finds the screen by itself. */
export async function sendFile(folder: string, address: string, response: ServerResponse): Promise<void> {
  // Taken from the root, so that no ".." leads out of the folder
  const path = normalize(join('/', decodeURIComponent(address)));
  const isFile = async (file: string) => (await stat(file).catch(() => undefined))?.isFile() ?? false;
  const wanted = join(folder, path);
  const hasFile = await isFile(wanted);
  // Browsers ask for it unbidden, and a 404 would stand in the console as an error
  if (!hasFile && path === '/favicon.ico') {
    response.writeHead(204).end();
    return;
  }
  if (!hasFile && extname(path) && extname(path) !== '.html') return sendText(response, 404, 'Not found');
  const file = hasFile ? wanted : join(folder, 'index.html');
  if (!hasFile && !(await isFile(file))) return sendText(response, 404, 'The web app is not built yet');
  response.writeHead(200, {
    'content-type': types[extname(file)] ?? 'application/octet-stream',
    // Names of built files hold a hash of their content; the page itself has to be asked for each time
    'cache-control': /^\/(_expo|assets)\//.test(path) ? 'max-age=31536000, immutable' : 'no-cache',
  });
  createReadStream(file)
    .on('error', () => response.destroy())
    .pipe(response);
}

export function sendText(response: ServerResponse, status: number, text: string, type = 'text/plain'): void {
  response.writeHead(status, { 'content-type': `${type}; charset=utf-8` }).end(text);
}

/** The app in a window of a phone's size; a window that is hardly larger than a phone it fills. */
export const phonePage = `<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width, initial-scale=1" />
    <title>Zolvant</title>
    <style>
      html, body { height: 100%; margin: 0; background: #16181c; }
      body { display: grid; place-items: center; }
      iframe { width: 390px; height: min(844px, 100vh); border: 0; border-radius: 36px; box-shadow: 0 0 0 10px #000; }
      @media (max-height: 870px) { iframe { border-radius: 0; } }
      @media (max-width: 480px) { iframe { width: 100%; height: 100%; border-radius: 0; } }
    </style>
  </head>
  <body>
    <iframe src="/" title="Zolvant" allow="camera; clipboard-read; clipboard-write; publickey-credentials-create; publickey-credentials-get"></iframe>
  </body>
</html>
`;
