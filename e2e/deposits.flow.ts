import { addressFor } from '../local-exchange/wallet/addresses.ts';
import { expect, test } from './flow.ts';
import { readQRCode } from './readQRCode.ts';

const READ = 'private/get_current_deposit_address';
const SRP = { email: 'srp@zolvant.example', password: 'Srp-demo-1' };

test('the user creates a deposit address, receives a deposit there and names its sender', async ({
  app,
  page,
  exchange,
}) => {
  await app.start({ as: 'trader' });
  await app.goTo('Menu');
  await app.press('open-wallet');
  await app.press('wallet-deposit');
  await page.getByRole('dialog').getByRole('button', { name: /^XRP/ }).click();
  await app.find('create-address').dblclick();
  const address = addressFor('XRP', '1001');
  await expect(app.find('address')).toHaveText(address);
  // Readable once no toast covers it
  await expect.poll(() => readQRCode(app.find('qr-code'))).toBe(address);
  expect(app.sent('private/create_deposit_address').map(({ params }) => params)).toEqual([{ currency: 'XRP' }]);

  const { transaction_id } = exchange.control.receiveDeposit({
    ...{ account: 'trader', currency: 'XRP', amount: 50, clearance_state: 'pending_user_input' },
    source_address: null,
  });
  await app
    .find('recent-deposits')
    .getByRole('button', { name: /Missing Info/ })
    .click();
  await expect(app.find('address-form.address')).toHaveCount(0);
  await app.press('address-form.consent');
  await app.press('address-form.submit');
  await expect(app.find('recent-deposits')).toContainText('Processing...');
  const deposit_id = { currency: 'XRP', address, tx_hash: transaction_id, user_id: 1001 };
  expect(app.sent('private/set_clearance_originator').map(({ params }) => params)).toEqual([
    { deposit_id, originator: { is_personal: true } },
  ]);
});

test('after quick changes of coin and login, no address or deposit of the previous one shows', async ({
  app,
  page,
  exchange,
}) => {
  await app.start({ as: 'trader' });
  await app.open('DepositScreen', { currency: 'BTC' });
  await expect(app.find('address')).toHaveText(addressFor('BTC', '1001'));
  await expect(app.find('recent-deposits')).toContainText('2.00000000');

  for (const method of [READ, 'private/get_deposits']) exchange.control.addFault({ method, isHeld: true });
  for (const name of [/^Ethereum/, /^Bitcoin/, /^USD Coin/]) {
    await app.press('currency-card');
    await page.getByRole('dialog').getByRole('button', { name }).click();
    await expect(page.getByRole('dialog')).toHaveCount(0);
    await expect(app.find(/^(address|qr-code|recent-deposits)$/)).toHaveCount(0);
  }
  exchange.control.clearFaults({});
  await expect(app.find('address')).toHaveText(new RegExp(`^${addressFor('USDC', '1001')}$`, 'i'));
  await expect(app.find('address')).toHaveText(/[A-F]/);
  expect(await readQRCode(app.find('qr-code'))).toBe(await app.find('address').textContent());
  await expect(app.find('recent-deposits')).toHaveCount(0);

  exchange.control.addFault({ method: READ, isHeld: true });
  await app.logOut();
  await app.open('LoginStack');
  await app.logIn(SRP);
  await app.open('DepositScreen', { currency: 'BTC' });
  await expect(app.find('currency-card')).toBeVisible();
  await expect(app.find('address')).toHaveCount(0);
  exchange.control.clearFaults({});
  const { userId } = exchange.control.startSession({ account: 'srp_user', name: 'any' });
  await expect(app.find('address')).toHaveText(addressFor('BTC', String(userId)));
});
