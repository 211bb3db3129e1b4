import { readdirSync, readFileSync } from 'node:fs';
import type { Page } from '@playwright/test';
import { expect, test } from './flow.ts';
import { pseudoLocalize } from './pseudoLocalize.ts';

const TRADER = { email: 'trader@zolvant.example', password: 'Trader-demo-1' };

test('in every language, a user can log in, read why an order was refused, place another one and cancel it', async ({
  app,
  page,
  exchange,
}) => {
  await pseudoLocalize(page);
  await app.start();
  await expect(app.find('tab-HomeStack')).toHaveText('⟦Hoomee⟧');
  await app.open('LoginStack');
  await app.logIn(TRADER);

  const buy = async (price: string) => {
    await app.find('orderForm.limitPrice').fill(price);
    await app.startAnotherBuy();
    await app.press('ProcessOrder.create');
    await expect(app.find('ProcessOrder.create')).toHaveCount(0);
  };
  await app.open('InstrumentScreen', { instrumentName: 'BTC-PERPETUAL' });
  await page.getByRole('radio', { name: /^⟦OOpeen OOrdeers⟧/ }).click();
  const cards = app.find(/^order-card-/);
  await expect(cards.first()).toBeVisible();
  const before = await cards.count();
  exchange.control.addFault({ method: 'private/buy', error: { code: 10009, message: 'not_enough_funds' }, once: true });
  await buy('50000');
  await expect(page.getByText(/^⟦AAccoouunt haas noot eenoouugh fuunds/)).toBeVisible();
  await expect(cards).toHaveCount(before);

  await buy('40000');
  await expect(cards).toHaveCount(before + 1);
  await cards.filter({ hasText: '40,000' }).click({ position: { x: 20, y: 12 } });
  await page.getByRole('dialog').getByRole('button', { name: '⟦Caanceel OOrdeer⟧' }).click();
  await app.press('cancel-order');
  await expect(cards).toHaveCount(before);
});

/** By their names in the menu: the folder of their texts, and the page's `lang`. */
const LANGUAGES = {
  简体中文: ['zh_HANS', 'zh-Hans'],
  繁體中文: ['zh_HANT', 'zh-Hant'],
  Español: ['es', 'es'],
  한국어: ['ko', 'ko'],
  Português: ['pt', 'pt'],
  Русский: ['ru', 'ru'],
  'Tiếng Việt': ['vi', 'vi'],
  Türkçe: ['tr', 'tr'],
  हिंदी: ['hi', 'hi'],
  English: ['en', 'en'],
} as const;

/** The texts of one language by their ids. */
function readTexts(language: string): Record<string, string> {
  const folder = `src/i18n/messages/${language}`;
  const files = readdirSync(folder).filter((name) => name.endsWith('.json'));
  return Object.assign({}, ...files.map((name) => JSON.parse(readFileSync(`${folder}/${name}`, 'utf8'))));
}

/** How many languages the page has loaded the texts of. */
async function countCatalogs(page: Page): Promise<number> {
  const urls = await page.evaluate(() => performance.getEntriesByType('resource').map(({ name }) => name));
  const scripts = urls.map((url) => new URL(url).pathname).filter((path) => path.endsWith('.js'));
  return scripts.filter((path) => readFileSync(`build/web${path}`, 'utf8').includes('"bottomTab.home":')).length;
}

const names = Object.keys(LANGUAGES) as (keyof typeof LANGUAGES)[];

// Two flows in parallel, as each language restarts the app
for (const chosen of [names.slice(0, 5), names.slice(5)])
  test(`the app restarts in the language that the user chooses, and loads no other: ${chosen.join(', ')}`, async ({
    app,
    page,
    exchange,
  }) => {
    exchange.control.freeze();
    // Otherwise each restart waits for animations
    await page.emulateMedia({ reducedMotion: 'reduce' });
    await app.start();
    await app.goTo('Menu');
    for (const name of chosen) {
      const [folder, lang] = LANGUAGES[name];
      const texts = readTexts(folder);
      const isShown = async () => {
        await expect(app.find('tab-HomeStack')).toHaveText(texts['bottomTab.home'] ?? '');
        await expect(page.locator('html')).toHaveAttribute('lang', lang);
        await app.goTo('Menu');
        await expect(app.find('menu-language')).toHaveText(`${texts['LanguageSelect.language']}${name}`);
        // English is part of the app's own bundle
        expect(await countCatalogs(page)).toBe(lang === 'en' ? 1 : 2);
      };
      await test.step(name, async () => {
        await app.press('menu-language');
        const restarted = page.waitForEvent('load');
        await page.getByRole('radio', { name }).click();
        await restarted;
        await isShown();
      });
      // Once is enough, as the restart is a reload in browsers anyway
      if (name !== chosen[0]) continue;
      await page.reload();
      await isShown();
    }
  });
