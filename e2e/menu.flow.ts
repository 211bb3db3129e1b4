import type { App } from './App.ts';
import { expect, test } from './flow.ts';

/** The routes that the rows open, with the title in their header; null where the screen has a header of its own. */
const PUBLIC_SCREENS = {
  InsuranceFundScreen: 'Insurance Fund',
  ProofOfReserves: 'Proof of Reserves',
  FundingRateScreen: 'Funding Rate',
  ZolvantAcademyScreen: 'Zolvant Academy',
};
const USER_SCREENS = {
  ...PUBLIC_SCREENS,
  SettingsScreen: 'Settings',
  TransactionLog: null,
  LegalScreen: 'Legal',
  SecurityKeysScreen: 'Security keys',
  MarginTypesScreen: 'Margin Types',
};
const MAIN_SCREENS = {
  ...USER_SCREENS,
  SubaccountsScreen: 'Subaccounts',
  VerificationScreen: 'Verification',
  BrokersScreen: 'Brokers',
};
const OTHER_ROWS = ['options-metrics', 'futures-metrics', 'faq', 'knowledge-base', 'telegram'];

async function openRows(app: App, screens: Record<string, string | null>, others: string[]): Promise<void> {
  await app.goTo('Menu');
  const rows = [...Object.keys(screens), ...others].map((name) => `menu-${name}`).sort();
  const shown = () => app.find(/^menu-/).evaluateAll((all) => all.map(({ dataset }) => dataset.testid).sort());
  await expect.poll(shown).toEqual(rows);
  for (const [route, title] of Object.entries(screens)) {
    await app.press(`menu-${route}`);
    await expect.poll(async () => (await app.route()).name).toBe(route);
    const header = app.find('header').filter({ visible: true });
    if (title) await expect(header.last()).toHaveText(title);
    else await expect(header).toHaveCount(0);
    await app.goBack();
    await expect(app.find('AccountScreen')).toBeVisible();
  }
}

test('the menu offers a main account, a subaccount and a visitor all screens that they can use', async ({
  app,
  page,
  exchange,
}) => {
  await test.step('a visitor', async () => {
    await app.start();
    await openRows(app, PUBLIC_SCREENS, [...OTHER_ROWS, 'language', 'region']);

    for (const kind of ['options', 'futures']) {
      await app.press(`menu-${kind}-metrics`);
      await expect(app.find('statistics').contentFrame().getByRole('heading')).toHaveText(`BTC ${kind}`);
      await app.press('close-statistics');
      await expect(page.getByRole('dialog')).toHaveCount(0);
    }
    for (const row of ['faq', 'knowledge-base']) {
      const help = page.waitForEvent('popup');
      await app.press(`menu-${row}`);
      await (await help).close();
    }
    for (const [row, title] of [
      ['telegram', 'Do you want to proceed?'],
      ['language', 'Select your language'],
      ['region', 'Select your region'],
    ]) {
      await app.press(`menu-${row}`);
      await expect(page.getByRole('dialog')).toContainText(title ?? '');
      await app.press('sheet-close');
      await expect(page.getByRole('dialog')).toHaveCount(0);
    }
  });

  await test.step('a subaccount', async () => {
    await app.start({ as: 'trader_hedge' });
    await openRows(app, USER_SCREENS, OTHER_ROWS);
    await expect(app.find('wallet-widget-transfer')).toBeVisible();
    await expect(app.find('wallet-widget-withdraw')).toHaveCount(0);
  });

  await test.step('a main account with a broker', async () => {
    exchange.control.inviteByBroker({ account: 'trader', state: 'connected' });
    await app.start({ as: 'trader' });
    await openRows(app, MAIN_SCREENS, OTHER_ROWS);
    await app.press('wallet-widget-withdraw');
    await expect(page.getByRole('dialog')).toContainText('BTC');
  });
});
