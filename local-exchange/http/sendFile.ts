import { createReadStream } from 'node:fs';
import { stat } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, normalize } from 'node:path';
import { sendText } from './replies.ts';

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

/** Sends a file from a folder. Any other path gets the app's page, which routes it to a screen. */
export async function sendFile(
  folder: string,
  address: string,
  request: IncomingMessage,
  response: ServerResponse,
): Promise<void> {
  // Normalized from the root, so that no ".." leaves the folder
  const path = normalize(join('/', decodeURIComponent(address)));
  const isFile = async (file: string) => (await stat(file).catch(() => undefined))?.isFile() ?? false;
  const wanted = join(folder, path);
  const hasFile = await isFile(wanted);
  // Browsers always request it, and a 404 would show up as an error in the console
  if (!hasFile && path === '/favicon.ico') {
    response.writeHead(204).end();
    return;
  }
  if (!hasFile && extname(path) && extname(path) !== '.html') return sendText(response, 404, 'Not found');
  const file = hasFile ? wanted : join(folder, 'index.html');
  if (!hasFile && !(await isFile(file))) return sendText(response, 404, 'The web app is not built yet');
  // The build adds compressed versions of large files
  const isCompressed = /\bbr\b/.test(String(request.headers['accept-encoding'])) && (await isFile(`${file}.br`));
  response.writeHead(200, {
    ...(isCompressed && { 'content-encoding': 'br' }),
    vary: 'accept-encoding',
    'content-type': types[extname(file)] ?? 'application/octet-stream',
    // Names of built files contain a hash of their content. The page itself must be revalidated each time.
    'cache-control': /^\/(_expo|assets)\//.test(path) ? 'max-age=31536000, immutable' : 'no-cache',
  });
  createReadStream(isCompressed ? `${file}.br` : file)
    .on('error', () => response.destroy())
    .pipe(response);
}
