// Takes pictures of the app's screens at a width of 360 px, and with "press" also of the sheets that their buttons
// open. Texts are in the language that LANGUAGE names, or in the one of pseudoLocalize.ts. The pictures go to
// build/screens, with a list of texts that are cut off, overlap or, in the pseudo-language, come from no catalog. Don't
// rebuild the web app while this runs.
//   LANGUAGE=ru ONLY=WalletScreen,DepositScreen npm run look-through -- wallet trader@zolvant.example 800 press
// The arguments are a group of screens.ts, a user or "none", and the height. Content that only a swipe reveals is
// listed as cut off, too.

import { mkdirSync, writeFileSync } from 'node:fs';
import { chromium, expect } from '@playwright/test';
import { startExchange } from '../local-exchange/server.ts';
import { browserPath } from '../scripts/browser.mjs';
import { buildWeb } from '../scripts/build-web.mjs';
import { App } from './App.ts';
import { pseudoLocalize } from './pseudoLocalize.ts';
import { listScreens, type ScreenToOpen } from './screens.ts';
import { skipPrompts } from './skipPrompts.ts';

buildWeb();
const folder = 'build/screens';
mkdirSync(folder, { recursive: true });

const [part = 'wallet', user = 'none', height = '1300', press = ''] = process.argv.slice(2);
const exchange = await startExchange();
const browser = await chromium.launch({ executablePath: browserPath() });
const page = await browser.newPage({
  viewport: { width: 360, height: Number(height) },
  hasTouch: true,
  baseURL: `http://localhost:${exchange.port}`,
});
page.setDefaultTimeout(20_000);
await skipPrompts(page);
const { LANGUAGE } = process.env;
if (LANGUAGE)
  await page.addInitScript((code) => {
    if (parent === window) localStorage.setItem('mmkv.default\\zolvant.lang', code);
  }, LANGUAGE);
else await pseudoLocalize(page);
const app = new App(page, exchange);
const out: string[] = [];
const say = (text: string) => {
  out.push(text);
  writeFileSync(`${folder}/${process.env.OUT ?? part}.txt`, out.join('\n'));
};

const inspect = () =>
  page.evaluate((isInvented: boolean) => {
    const found: string[] = [];
    // The frame of the next sheet is already there, but hidden
    const sheets = [...document.querySelectorAll('[role=dialog]')];
    const root = sheets.filter((sheet) => sheet.checkVisibility({ visibilityProperty: true })).at(-1) ?? document.body;
    const walker = document.createTreeWalker(root, NodeFilter.SHOW_TEXT);
    const boxes: { text: string; r: DOMRect; el: Element }[] = [];
    for (let node = walker.nextNode(); node; node = walker.nextNode()) {
      const text = node.textContent ?? '';
      const el = node.parentElement as HTMLElement;
      if (!/\p{L}|\d/u.test(text) || ['STYLE', 'SCRIPT'].includes(el.tagName)) continue;
      const range = document.createRange();
      range.selectNodeContents(node);
      const r = range.getBoundingClientRect();
      if (!r.width || !r.height) continue;
      const seen = document.elementFromPoint(
        Math.min(r.left + r.width / 2, innerWidth - 2),
        Math.min(r.top + r.height / 2, innerHeight - 2),
      );
      if (!seen || !(el.contains(seen) || seen.contains(el))) continue;
      const rest = text.replace(/⟦[^⟧]*⟧/g, ' ');
      if (isInvented && (/[a-z]{3}/.test(rest) || /^[A-Z]{4,}$/.test(rest.trim())))
        found.push(`  unmarked: ${rest.trim().slice(0, 90)}`);
      let scrolls = false;
      for (let up: Element | null = el; up && up !== document.body; up = up.parentElement) {
        const s = getComputedStyle(up);
        const b = up.getBoundingClientRect();
        if (/auto|scroll/.test(s.overflowX)) {
          scrolls = true;
          break;
        }
        if (/hidden|clip/.test(s.overflowX) && (r.right > b.right + 1.5 || r.left < b.left - 1.5) && b.width) {
          found.push(`  CUT: ${text.slice(0, 60)} (${Math.round(r.width)} in ${Math.round(b.width)})`);
          break;
        }
        if (
          /hidden|clip/.test(s.overflowY) &&
          s.webkitLineClamp !== 'none' &&
          (up as HTMLElement).scrollHeight > (up as HTMLElement).clientHeight + 3
        ) {
          found.push(`  CLAMPED: ${text.slice(0, 60)}`);
          break;
        }
      }
      if (!scrolls && (r.right > innerWidth + 1 || r.left < -1)) found.push(`  OUTSIDE: ${text.slice(0, 60)}`);
      for (const other of boxes) {
        if (other.el.contains(el) || el.contains(other.el)) continue;
        const w = Math.min(r.right, other.r.right) - Math.max(r.left, other.r.left);
        const h = Math.min(r.bottom, other.r.bottom) - Math.max(r.top, other.r.top);
        if (w > 2 && h > 6) found.push(`  OVERLAP: ${text.slice(0, 40)} | ${other.text.slice(0, 40)}`);
      }
      boxes.push({ text, r, el });
    }
    return [...new Set(found)];
  }, !LANGUAGE);

const shoot = async (name: string) => {
  await page.waitForTimeout(700);
  say(`== ${name}`);
  for (const line of await inspect()) say(line);
  await page.screenshot({ path: `${folder}/${name}.png` });
};

await app.start(user === 'none' ? {} : { as: user });
const only = process.env.ONLY?.split(',');
const groups: Record<string, ScreenToOpen[]> = await listScreens(exchange);
for (const { title: name, screen, route, params, presses = [] } of groups[part] ?? []) {
  if (only && !only.includes(screen)) continue;
  try {
    await app.open(route, params);
    await expect.poll(async () => (await app.route()).name, { timeout: 20_000 }).toBe(screen);
    for (const button of presses) await app.press(button);
    await page.waitForTimeout(800);
    await shoot(name);
    if (press) {
      const buttons = page.locator('[role=button]:visible, button:visible');
      const n = Math.min(await buttons.count(), 45);
      const seenTitles = new Set<string>();
      for (let i = 0; i < n; i++) {
        const label = (
          (await buttons
            .nth(i)
            .getAttribute('data-testid')
            .catch(() => '')) ||
          (await buttons
            .nth(i)
            .textContent()
            .catch(() => '')) ||
          `${i}`
        ).slice(0, 30);
        if (/^tab-|^row-|log-out|Back|reset/i.test(label) || seenTitles.has(label)) continue;
        seenTitles.add(label);
        await buttons
          .nth(i)
          .click({ timeout: 1500 })
          .catch(() => {});
        await page.waitForTimeout(350);
        if (await page.getByRole('dialog').count()) {
          await shoot(`${name}--${label.replace(/[^\w]+/g, '_')}`);
          for (let k = 0; k < 3 && (await page.getByRole('dialog').count()); k++) {
            await page.keyboard.press('Escape');
            await page.waitForTimeout(500);
          }
        }
        const now = await app.route();
        if (now.name !== screen) {
          await app.goBack();
          await page.waitForTimeout(500);
          if ((await app.route()).name !== screen) await app.open(route, params);
        }
      }
    }
  } catch (error) {
    say(`== ${name} FAILED ${String(error).slice(0, 200)}`);
  }
}
await browser.close();
await exchange.close();
say('== END');
process.exit(0);
