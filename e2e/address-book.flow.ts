import { DEMO_LOGINS } from '../local-exchange/accounts/demoLogins.ts';
import { totpCode } from '../local-exchange/accounts/totp.ts';
import { addressFor } from '../local-exchange/wallet/addresses.ts';
import { expect, test } from './flow.ts';

const ADD = 'private/add_to_address_book';
const ORIGINATOR = 'private/set_clearance_originator';
const { tfaSecret = '' } = DEMO_LOGINS.find(({ username }) => username === 'secure_user') ?? {};

test('an address is saved as its form shows it, with a second factor, and stays in the form until then', async ({
  app,
  page,
  exchange,
}) => {
  const confirm = async () => {
    await app.find('SecurityKeyModal.code').fill(totpCode(tfaSecret, Date.now()));
    await app.press('SecurityKeyModal.accept');
  };
  const address = addressFor('BTC', 'friend');
  await app.start({ as: 'secure_user' });
  await app.open('AddAddressScreen', { currency: 'BTC', addressType: 'withdrawal' });
  await app.find('address-form.label').fill('A friend');
  await app.find('address-form.address').fill(address);
  await app.press('address-form.personal.false');
  await app.find('address-form.firstName').fill('Anna');
  await app.find('address-form.lastName').fill('Smith');
  await app.find('address-form.beneficiaryAddress').fill('Main Street 1');
  await app.press('address-form.consent');

  exchange.control.askSecondFactorTwice({ account: 'secure_user' });
  await app.find('address-form.submit').dblclick();
  await confirm();
  await expect(page.getByText('Your request was not carried out. Please try again.')).toBeVisible();
  await expect(app.find('address-form.address')).toHaveValue(address);

  exchange.control.forgetRequests();
  await app.press('address-form.submit');
  await confirm();
  await expect(page.getByText('Address has been successfully added to the address book')).toBeVisible();
  await expect(app.find('address-form.label')).toHaveCount(0);
  const entry = {
    ...{ currency: 'BTC', type: 'withdrawal', address, label: 'A friend', personal: false, agreed: true },
    ...{ beneficiary_first_name: 'Anna', beneficiary_last_name: 'Smith', beneficiary_company_name: '' },
    ...{ beneficiary_address: 'Main Street 1', beneficiary_vasp_name: '', beneficiary_vasp_website: '' },
  };
  expect(app.sent(ADD).map(({ params }) => params)).toEqual([
    entry,
    { ...entry, challenge: '***', authorization_data: '***' },
  ]);
});

test('a saved address takes another provider, and none once its wallet is private', async ({ app, exchange }) => {
  const address = addressFor('BTC', 'friend');
  exchange.control.setAddress({
    ...{ account: 'trader', address, label: 'A friend', beneficiary_vasp_website: 'https://meridian.example' },
    ...{ beneficiary_vasp_name: 'Meridian Bank', beneficiary_vasp_did: 'did:ethr:0x03' },
  });
  const open = () =>
    app.open('AddAddressScreen', {
      ...{ currency: 'BTC', addressType: 'withdrawal', isEdit: true },
      ...{ initialAddress: address, initialLabel: 'A friend' },
    });
  const save = async () => {
    await app.press('address-form.consent');
    await app.press('address-form.submit');
    await expect(app.find('address-form.submit')).toHaveCount(0);
  };
  await app.start({ as: 'trader' });

  await open();
  await expect(app.find('address-form.provider')).toContainText('Meridian Bank');
  await app.press('address-form.provider');
  await app.press('provider.other');
  await app.find('address-form.provider-name').fill('Corner Shop');
  await app.find('address-form.provider-website').fill('https://corner.example');
  await save();

  await open();
  await expect(app.find('address-form.provider-name')).toHaveValue('Corner Shop');
  await expect(app.find('address-form.provider-website')).toHaveValue('https://corner.example');
  await app.press('address-form.private.true');
  await save();

  expect(exchange.control.setAddress({ account: 'trader', address })).toMatchObject({
    ...{ beneficiary_vasp_name: '', beneficiary_vasp_did: '', beneficiary_vasp_website: '' },
  });
});

test('the user names the sender of a deposit; if no answer comes, the form stays open until the exchange knows the sender', async ({
  app,
  page,
  exchange,
}) => {
  const deposit = exchange.control.receiveDeposit({ account: 'trader', clearance_state: 'pending_user_input' });
  await app.start({ as: 'trader' });
  await app.open('DepositMissingInfoScreen', { currency: 'BTC', deposit });
  await app.press('address-form.personal.false');
  await app.press('address-form.individual.false');
  await app.find('address-form.companyName').fill('Smith Ltd');
  await app.find('address-form.beneficiaryAddress').fill('Main Street 1');
  await app.press('address-form.consent');

  exchange.control.addFault({ method: ORIGINATOR, isIgnored: true, once: true });
  await app.press('address-form.submit');
  await expect.poll(() => app.sent(ORIGINATOR).length).toBe(1);
  exchange.control.dropConnections();
  const unanswered = page.getByText('No answer came to your request.');
  await expect(unanswered).toBeVisible();
  await page.getByRole('button', { name: 'Close' }).press('Enter');
  await expect(unanswered).toHaveCount(0);

  exchange.control.addFault({ method: ORIGINATOR, isLost: true, once: true });
  await app.press('address-form.submit');
  await expect.poll(() => app.sent(ORIGINATOR).length).toBe(2);
  exchange.control.dropConnections();
  await expect(page.getByText('Deposit address has been successfully updated')).toBeVisible();
  const deposit_id = { currency: 'BTC', address: deposit.address, tx_hash: deposit.transaction_id, user_id: 1001 };
  const sent = { deposit_id, originator: { company_name: 'Smith Ltd', address: 'Main Street 1' } };
  expect(app.sent(ORIGINATOR).map(({ params }) => params)).toEqual([sent, sent]);
});

test('the sender of a deposit that the exchange has begun to return is refused, and the form stays open', async ({
  app,
  page,
  exchange,
}) => {
  const deposit = exchange.control.receiveDeposit({ account: 'trader', clearance_state: 'pending_user_input' });
  await app.start({ as: 'trader' });
  await app.open('DepositMissingInfoScreen', { currency: 'BTC', deposit });
  await app.press('address-form.consent');
  const { address, transaction_id } = deposit;
  exchange.control.changeDeposit({ account: 'trader', address, transaction_id, clearance_state: 'refund_initiated' });
  await app.press('address-form.submit');
  await expect(page.getByText('Your request was not carried out. Please try again.')).toBeVisible();
  await expect(app.find('address-form.submit')).toBeEnabled();
});
