import { CONNECTION_LOST, expect, test } from './flow.ts';

const EDIT = 'private/edit_broker_link';

test('the switches of a broker show what the exchange has stored, even if its answers were refused or lost', async ({
  app,
  page,
  exchange,
  console,
}) => {
  console.allowed.push(CONNECTION_LOST);
  const account = 'trader';
  const link = exchange.control.inviteByBroker({ account, code: 'A', name: 'Alpha Brokers', state: 'connected' });
  const isShared = page.getByRole('switch', { name: 'Allow to confirm trades on other connected subs' });
  const isRequired = page.getByRole('switch', { name: 'Requires on-screen confirmation' });
  const expectRecord = async (record: Partial<typeof link>) => {
    await expect(isShared).toBeEnabled();
    expect(link).toMatchObject(record);
    await expect(isShared).toBeChecked({ checked: link.confirmations_shared });
    await expect(isRequired).toBeChecked({ checked: link.confirmations_required });
  };
  const settings = { broker_code: 'A', state: 'connected', confirmations_shared: true, confirmations_required: true };

  await app.start({ as: account });
  await app.goTo('Menu');
  await app.open('BrokersScreen');
  await expectRecord({ confirmations_shared: false, confirmations_required: true });

  await test.step('a late answer', async () => {
    exchange.control.addFault({ method: EDIT, isHeld: true });
    await isShared.dblclick({ force: true });
    await expect(isRequired).toBeDisabled();
    await expect(isShared).not.toBeChecked();
    await app.goBack();
    await app.open('BrokersScreen');
    await expect(isShared).toBeDisabled();
    exchange.control.clearFaults({ method: EDIT });
    await expectRecord({ confirmations_shared: true });
  });

  await test.step('a refusal', async () => {
    const error = { code: 11050, message: 'bad_request' };
    exchange.control.addFault({ method: EDIT, error, once: true });
    await isShared.click();
    await expect(page.getByText('Request has not been parsed properly')).toBeVisible();
    await expectRecord({ confirmations_shared: true });
  });

  await test.step('a lost answer to the removal of the on-screen confirmation, after a change on another device', async () => {
    link.confirmations_shared = false;
    exchange.control.addFault({ method: EDIT, isLost: true, once: true });
    await isRequired.click();
    await expect(app.find('confirmation-removal.remove')).toBeDisabled();
    await app.press('confirmation-removal.consent');
    await app.find('confirmation-removal.remove').dblclick();
    await expect.poll(() => app.sent(EDIT).length).toBe(3);
    exchange.control.dropConnections();
    await expect(page.getByText('No answer came to your request.')).toBeVisible();
    await expectRecord({ confirmations_required: false });
  });

  await isRequired.click();
  await expectRecord({ confirmations_required: true });
  expect(app.sent(EDIT).map(({ params }) => params)).toEqual([
    settings,
    { ...settings, confirmations_shared: false },
    { ...settings, confirmations_shared: false, confirmations_required: false },
    { ...settings, confirmations_shared: false },
  ]);
});
