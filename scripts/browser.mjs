// Finds a Chromium for the browser flows, or installs one if the machine allows it.
import { spawnSync } from 'node:child_process';
import { accessSync, constants, existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { chromium } from '@playwright/test';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome', 'msedge'];
/** Debian's Chromium comes without fonts. The last two are for Chinese, Korean and Hindi. */
const PACKAGES = ['chromium', 'fonts-liberation', 'fonts-noto-cjk', 'fonts-noto-core'];
/**
 * Applications on a Mac are usually not in the PATH, so they are looked up by their full paths.
 */
const MAC = ['Google Chrome', 'Chromium', 'Microsoft Edge'].map(
  (name) => `/Applications/${name}.app/Contents/MacOS/${name}`,
);

function installed() {
  if (process.env.CHROMIUM_PATH) return process.env.CHROMIUM_PATH;
  // The order of folders counts before that of names: with the PATH /a:/b, /a/msedge is tried
  // before /b/chromium.
  const candidates = (process.env.PATH ?? '')
    .split(delimiter)
    .flatMap((folder) => NAMES.map((name) => join(folder, name)));
  const found = [...candidates, ...MAC].find((path) => {
    try {
      accessSync(path, constants.X_OK);
      return true;
    } catch {
      return false;
    }
  });
  // Playwright names the path of its own browser even when that was never downloaded, hence the
  // check.
  return found ?? (existsSync(chromium.executablePath()) ? chromium.executablePath() : undefined);
}

export function browserPath() {
  const found = installed();
  if (found) return found;
  console.log('Installing a browser for the tests …');
  const quiet = { stdio: 'ignore', timeout: 600_000 };
  // Windows has no getuid. Without root rights, or when apt-get is missing or can't update,
  // Playwright downloads its browser instead.
  if (process.getuid?.() === 0 && spawnSync('apt-get', ['update'], quiet).status === 0) {
    spawnSync('apt-get', ['install', '-y', '--no-install-recommends', ...PACKAGES], quiet);
  } else {
    spawnSync('playwright', ['install', 'chromium'], quiet);
  }
  // The results of the installers aren't looked at: what counts is whether a browser can be found
  // now.
  const installedNow = installed();
  if (installedNow) return installedNow;
  console.error('The browser flows need Chromium or Chrome. Install one, or name it in the variable CHROMIUM_PATH.');
  process.exit(1);
}
