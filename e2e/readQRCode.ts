import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import type { Locator } from '@playwright/test';
import { prepareZXingModule, readBarcodes } from 'zxing-wasm/reader';

const program = createRequire(import.meta.url).resolve('zxing-wasm/reader/zxing_reader.wasm');

/** Reads a QR code on the screen, as the camera of another phone would. */
export async function readQRCode(code: Locator): Promise<string | undefined> {
  prepareZXingModule({ overrides: { wasmBinary: readFileSync(program).buffer as ArrayBuffer } });
  // Without the reader's slower fallbacks, which not every phone has
  const options = { tryHarder: false, tryRotate: false, tryInvert: false, tryDownscale: false };
  const [found] = await readBarcodes(new Uint8Array(await code.screenshot()), options);
  return found?.text;
}
