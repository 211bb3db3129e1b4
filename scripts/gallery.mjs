// The gallery of components, for developers.
//   npm run gallery                                     with live reload, on http://localhost:8082
//   npm run gallery -- pictures <folder> [page …]       writes pictures of its pages at three phone widths
import { mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { createServer } from 'node:http';
import { tmpdir } from 'node:os';
import { extname, join, resolve } from 'node:path';
import { gallerySettings } from './build-web.mjs';
import { bundlerEnvironment, root, run } from './install.mjs';

/**
 * `pictures out Button` gives the folder `out` and the single page `Button`. Without names of
 * pages, all of them are taken.
 */
const [command, folder = '.', ...wanted] = process.argv.slice(2);
/**
 * The gallery's settings come last, so that its bundler configuration wins over one from the
 * environment.
 */
const env = { ...bundlerEnvironment, ...gallerySettings };

if (command === 'pictures') await takePictures();
else run('expo', ['start', '--web', '--localhost', '--port', '8082'], { env });

async function takePictures() {
  // Loaded only here, so that live reload works without Playwright and without looking for a
  // browser.
  const { chromium } = await import('@playwright/test');
  const { browserPath } = await import('./browser.mjs');
  const built = mkdtempSync(join(tmpdir(), 'gallery-'));
  run('expo', ['export', '--platform', 'web', '--output-dir', built], { env, stdio: ['ignore', 'ignore', 'inherit'] });

  const types = { '.html': 'text/html', '.js': 'text/javascript', '.ttf': 'font/ttf' };
  const server = createServer(({ url }, response) => {
    const { pathname } = new URL(url, 'http://localhost');
    // The query isn't part of the path, so /?page=Button gets index.html, and the script in it can
    // read the page's name.
    const file = join(built, pathname === '/' ? 'index.html' : pathname);
    try {
      // A missing file throws before anything is sent, so the answer can still become a 404 below.
      response.setHeader('content-type', types[extname(file)] ?? 'application/octet-stream').end(readFileSync(file));
    } catch {
      // Browsers ask for this icon unasked. A 404 would appear as an error in the console, and the
      // listener below would print it for a page that has none.
      response.writeHead(pathname === '/favicon.ico' ? 204 : 404).end();
    }
  }).listen(0, '127.0.0.1');
  // The system picks the port, which `server.address()` can tell only once the server listens.
  await new Promise((done) => server.once('listening', done));

  const browser = await chromium.launch({ executablePath: browserPath() });
  mkdirSync(resolve(folder), { recursive: true });
  const pages = readdirSync(join(root, 'gallery', 'pages')).map((file) => file.replace('.tsx', ''));
  for (const name of wanted.length ? wanted : pages) {
    for (const width of [360, 390, 430]) {
      const page = await browser.newPage({ viewport: { width, height: 844 }, deviceScaleFactor: 2 });
      // Errors are printed with the page's name, but the pictures go on.
      page.on('console', (message) => message.type() === 'error' && console.error(`${name}: ${message.text()}`));
      page.on('pageerror', (error) => console.error(`${name}: ${error}`));
      await page.goto(`http://127.0.0.1:${server.address().port}/?page=${name}`);
      // The HTML arrives before the scripts have drawn anything, so this waits for the first text.
      // A page that never shows text runs into Playwright's timeout.
      await page.waitForFunction(() => document.querySelector('#root')?.textContent);
      // The window gets as high as its content, except for a list of thousands
      const height = await page.evaluate(() =>
        Math.max(...[...document.querySelectorAll('div')].map((element) => element.scrollHeight)),
      );
      // Content 5200 high is cut at 4000. With two pixels per unit, a picture at width 390 is then
      // 780 by 8000 pixels.
      await page.setViewportSize({ width, height: Math.min(height, 4000) });
      await page.screenshot({ path: join(resolve(folder), `${name}-${width}.png`) });
      await page.close();
    }
  }
  await browser.close();
  server.close();
  rmSync(built, { recursive: true });
}
