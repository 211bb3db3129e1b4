import type { Page } from '@playwright/test';
import { DEMO_LOGINS } from '../local-exchange/accounts/demoLogins.ts';
import { totpCode } from '../local-exchange/accounts/totp.ts';
import { addressFor } from '../local-exchange/wallet/addresses.ts';
import type { App } from './App.ts';
import { findCalls } from './findCalls.ts';
import { CONNECTION_LOST, expect, test } from './flow.ts';

const { tfaSecret = '' } = DEMO_LOGINS.find(({ username }) => username === 'secure_user') ?? {};

/** Breaks the connection until the cover says why, and checks that the keyboard doesn't reach the screen behind it. */
async function breakForLong(app: App, page: Page): Promise<void> {
  const cover = app.find('app-cover');
  const isBehind = () => page.evaluate(() => document.activeElement?.closest('[inert]') !== null);
  await app.disconnect();
  await expect(cover).toContainText('There seems to be an issue with your internet connection.');
  await page.keyboard.press('Escape');
  await page.keyboard.type('7');
  await page.goBack();
  for (let press = 0; press < 5; press++) {
    await page.keyboard.press('Tab');
    expect(await isBehind()).toBe(false);
  }
  // The latencies show about two seconds later
  await expect(cover.getByText(/^\d+ms$/)).toHaveCount(2);
  await app.reconnect();
  await expect(cover).toHaveCount(0);
}

test('after a long break, an order, a withdrawal and an RFQ continue where they were, and each is sent once', async ({
  app,
  page,
  exchange,
  console,
}) => {
  console.allowed.push(CONNECTION_LOST);
  const account = 'secure_user';
  exchange.control.setAddress({ account, address: addressFor('BTC', 'vault'), status: 'ready', label: 'Vault' });
  await app.start({ as: account });
  await app.open('InstrumentScreen', { instrumentName: 'BTC-PERPETUAL' });
  await app.find('orderForm.limitPrice').fill('50000');
  await app.press('orderForm.buy');
  await expect(app.find('ProcessOrder.create')).toBeVisible();
  await breakForLong(app, page);
  await app.find('ProcessOrder.create').dblclick();
  await expect(app.find('ProcessOrder.create')).toHaveCount(0);
  expect(app.sent('private/buy').map(({ params }) => params)).toMatchObject([{ price: 50_000 }]);

  await app.open('WithdrawScreen', { currency: 'BTC' });
  await app.press('recipient');
  await app.press('address.Vault');
  await app.find('amount').fill('0.25');
  await app.press('withdraw.submit');
  await expect(app.find('SecurityKeyModal.code')).toBeVisible();
  await breakForLong(app, page);
  await expect(app.find('amount')).toHaveValue('0.25');
  expect(app.sent('private/withdraw')).toHaveLength(1);
  await app.find('SecurityKeyModal.code').fill(totpCode(tfaSecret, Date.now()));
  await app.find('SecurityKeyModal.accept').dblclick();
  await expect(app.find('amount')).toHaveValue('');
  expect(app.sent('private/withdraw')).toHaveLength(2);

  const [instrument] = await findCalls(exchange);
  const legs = [{ instrument, amount: 25.5, direction: 'buy' }];
  await app.open('CreateBlockRFQScreen', { initialStrategy: { strategy: 'Single Leg', legs } });
  await app.press('rfq-continue');
  await app.press('submit-rfq');
  await expect(app.find('rfq-confirmation')).toBeVisible();
  await breakForLong(app, page);
  await app.find('confirm-rfq').dblclick();
  await expect(app.find('submit-rfq')).toHaveCount(0);
  expect(app.sent('private/create_block_rfq')).toHaveLength(1);
});
