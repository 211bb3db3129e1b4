import { expect, test } from './flow.ts';

const ACCEPT = 'private/set_accepted_tos';
const CONSENT = 'private/set_consent';
const account = 'srp_user';

const maintenance = { error: { code: 11051, message: 'maintenance' }, once: true };

test('a user with terms to accept is led to them once; each acceptance is sent once, for the version on screen', async ({
  app,
  page,
  exchange,
}) => {
  const accept = app.find('accept-legal-documents');
  const terms = page.getByRole('checkbox', { name: /^I agree/ });
  const transfer = page.getByRole('checkbox', { name: /^I consent/ });
  const route = async () => (await app.route()).name;
  const versions = () =>
    app.sent(ACCEPT).map(({ params }) => (params as { terms: { version: number }[] }).terms.map((one) => one.version));
  exchange.control.setLegalInfo({ account, entity: 'panama', eligible_entities: ['panama', 'dubai'] });
  exchange.control.publishTerms({ entity: 'dubai' });

  await app.start({ as: account });
  await expect.poll(route).toBe('LegalScreen');
  await terms.click();
  await expect(accept).toBeDisabled();
  await transfer.click();
  exchange.control.addFault({ method: ACCEPT, ...maintenance });
  await accept.dblclick();
  await expect(page.getByText('System is under maintenance.')).toBeVisible();
  await expect(transfer).toBeChecked();

  exchange.control.publishTerms({ entity: 'dubai' });
  await accept.click();
  await expect(page.getByText('You are now a member of Zolvant FZE.')).toBeVisible();
  await expect(terms).not.toBeChecked();
  await expect(transfer).toHaveCount(0);

  exchange.control.addFault({ method: ACCEPT, isLost: true, once: true });
  await terms.click();
  await accept.dblclick();
  await expect.poll(versions).toEqual([
    [2, 2],
    [2, 2],
    [3, 3],
  ]);
  exchange.control.dropConnections();
  await expect(accept).toHaveCount(0);
  await expect(page.getByText('You are now a member of Zolvant FZE.')).toBeVisible();

  exchange.control.publishTerms({ entity: 'dubai' });
  await app.start({ as: account });
  await app.goTo('Menu');
  await expect(app.find('terms-to-accept')).toBeVisible();
  await app.press('menu-LegalScreen');
  await expect(accept).toBeVisible();
  await app.goTo('Home');
  expect(await route()).toBe('HomeScreen');
  expect(versions()).toHaveLength(3);

  // The terms of the company in Panama are not accepted in the app
  exchange.control.setLegalInfo({ account, entity: 'panama', eligible_entities: ['panama'] });
  exchange.control.publishTerms({ entity: 'panama' });
  await app.start({ as: account });
  await app.goTo('Menu');
  await expect(app.find('menu-LegalScreen')).toBeVisible();
  await expect(app.find('terms-to-accept')).toHaveCount(0);
});

test('of two opposite consents only one is sent, and the sheet stays open until the exchange has confirmed it', async ({
  app,
  page,
  exchange,
}) => {
  const sheet = page.getByRole('dialog', { name: 'Retail Investor Classification' });
  const choices = () => app.sent(CONSENT).map(({ params }) => (params as { value: boolean }).value);
  const decision = 'retail_investor_and_panama_migration';
  exchange.control.openClassificationRefresh({ account, decision, completed_on: 1, consent: 'needed' });
  await app.start({ as: account });
  await expect(app.find('reclassified-accept')).toBeDisabled();
  await sheet.getByRole('checkbox').click();
  exchange.control.addFault({ method: CONSENT, ...maintenance });
  await app.press('reclassified-accept');
  await expect(page.getByText('System is under maintenance.')).toBeVisible();
  await expect(sheet.getByRole('checkbox')).toBeChecked();

  exchange.control.addFault({ method: CONSENT, isHeld: true });
  await page.evaluate(() => {
    for (const choice of ['spot', 'accept']) {
      document.querySelector<HTMLElement>(`[data-testid="reclassified-${choice}"]`)?.click();
    }
  });
  await expect(app.find('reclassified-accept')).toBeDisabled();
  await expect.poll(choices).toEqual([true, false]);
  exchange.control.clearFaults();
  await expect(sheet).toHaveCount(0);
  expect(choices()).toEqual([true, false]);
  expect(exchange.control.readVerification({ account }).state.ic_refresh?.consent).toBe('rejected');
});
