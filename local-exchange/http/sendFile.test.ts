/** @jest-environment node */
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { brotliCompressSync } from 'node:zlib';
import { afterTest } from '../../src/testing/afterTest.ts';
import { startTestExchange } from '../../src/testing/startTestExchange.ts';

test('a script is sent compressed if the client accepts it', async () => {
  const webFolder = mkdtempSync(join(tmpdir(), 'web-'));
  afterTest(() => rmSync(webFolder, { recursive: true }));
  writeFileSync(join(webFolder, 'app.js'), 'run();');
  // The compressed version lies beside the original, under its name with `.br` added.
  writeFileSync(join(webFolder, 'app.js.br'), brotliCompressSync('run();'));
  // Has no compressed version, so it must arrive plain even if the client accepts Brotli.
  writeFileSync(join(webFolder, 'small.js'), 'walk();');
  const { url } = await startTestExchange({ webFolder });
  const get = async (name: string, encodings: string) => {
    // `fetch` decompresses the body itself, so the text is the same in each case and only the
    // header tells what was sent.
    const response = await fetch(`${url}/${name}`, { headers: { 'accept-encoding': encodings } });
    return [response.headers.get('content-encoding'), response.headers.get('content-type'), await response.text()];
  };
  const type = 'text/javascript; charset=utf-8';
  // The type must come from the original name, since `.br` has none of its own.
  expect(await get('app.js', 'gzip, br')).toEqual(['br', type, 'run();']);
  expect(await get('app.js', 'gzip')).toEqual([null, type, 'run();']);
  expect(await get('small.js', 'gzip, br')).toEqual([null, type, 'walk();']);
});
