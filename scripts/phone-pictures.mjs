// Takes pictures of the app's screens as a phone lays them out, into build/phone-pictures:
//   npm run phone-pictures -- --screens LoginModal,Wallet --system ios --language ru --width 320 --height 568 --font-scale 1.3
// `--screens` takes the beginnings of titles in e2e/screens.ts. `--notch` leaves room for a notch and the system bars.
import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';
import { parseArgs } from 'node:util';
import { chromium } from '@playwright/test';
import { listScreens } from '../e2e/screens.ts';
import { startExchange } from '../local-exchange/server.ts';
import { DEFAULT_PHONE, Phone } from '../phone/Phone.ts';
import { browserPath } from './browser.mjs';
import { buildPhones } from './build-phones.mjs';
import { root } from './install.mjs';

const REST_MS = 500;
const TIMEOUT_MS = 8000;

/**
 * parseArgs knows only texts and booleans, so numbers pass through as texts, defaults included,
 * and are converted below.
 */
const text = (value) => ({ type: 'string', default: value });
const { values } = parseArgs({
  options: {
    screens: text(''),
    system: text('android'),
    language: text(DEFAULT_PHONE.language),
    width: text(String(DEFAULT_PHONE.screen.width)),
    height: text(String(DEFAULT_PHONE.screen.height)),
    'font-scale': text('1'),
    notch: { type: 'boolean', default: false },
  },
});
const screen = { width: Number(values.width), height: Number(values.height) };
const device = {
  ...DEFAULT_PHONE,
  system: values.system,
  language: values.language,
  screen,
  fontScale: Number(values['font-scale']),
  insets: values.notch ? { top: 59, bottom: 34, left: 0, right: 0 } : DEFAULT_PHONE.insets,
};
/**
 * 'LoginModal,Wallet' gives two beginnings, and a title needs to match only one of them. Spaces
 * after the comma would count as part of the title.
 */
const wanted = values.screens.split(',');
const folder = join(root, 'build', 'phone-pictures');

buildPhones();
mkdirSync(folder, { recursive: true });
const browser = await chromium.launch({ executablePath: browserPath() });
/**
 * One page draws all the pictures. It has the size of the phone's screen, so that the layout fits
 * it exactly.
 */
const page = await browser.newPage({ viewport: screen, deviceScaleFactor: 2 });

/** Waits until nothing has changed for a moment. */
async function waitForRest(phone) {
  let [last, start] = ['', performance.now()];
  // `end` is fixed at the beginning, while `start` moves with each change. If the last change is
  // seen after 300 ms, this returns at the first look after 800 ms. A screen that keeps changing
  // is given up on after 8 seconds and has its picture taken as it is.
  for (const end = start + TIMEOUT_MS; performance.now() < end; await sleep(100)) {
    // Compared as text, since each reading may be a new object with the same content.
    const seen = JSON.stringify(await phone.readScreen());
    if (seen !== last) [last, start] = [seen, performance.now()];
    else if (performance.now() - start > REST_MS) return;
  }
}

async function takePictures(screens, username) {
  const chosen = screens.filter(({ title }) => wanted.some((start) => title.startsWith(start)));
  // Spares the start of an exchange and a phone when no title of this group is wanted.
  if (!chosen.length) return;
  const exchange = await startExchange();
  exchange.control.freeze();
  const phone = new Phone(device, exchange);
  await phone.start({ as: username });
  // `screen` is the name of the screen that should be reached here, and hides the size of the same
  // name above.
  for (const { title, screen, route, params, presses = [] } of chosen) {
    await phone.open(route, params);
    for (const button of presses) await phone.press(button);
    await waitForRest(phone);
    // All screens of a group are opened in one running app, so an earlier one can get in the way.
    // Without this check, the picture of another screen would be saved under this title.
    if ((await phone.route()) !== screen) throw new Error(`${title} can't be opened from the screen before it`);
    // The phone gives its layout as HTML, which the browser turns into the picture.
    await page.setContent(await phone.draw());
    await page.screenshot({ path: join(folder, `${title}.png`) });
  }
  // Errors that the phone gathered are printed after the pictures and don't stop them.
  for (const error of phone.errors) console.error(error);
  await phone.close();
  await exchange.close();
}

/**
 * This exchange serves only to list the screens. Each group of pictures gets its own.
 */
const lister = await startExchange();
const { login, ...others } = await listScreens(lister);
await lister.close();
// The login screens are taken without a user, and all the others, whatever their group, in a
// second app signed in as the trader.
await takePictures(login);
await takePictures(Object.values(others).flat(), 'trader');
await browser.close();
console.log(`The pictures are in ${folder}`);
