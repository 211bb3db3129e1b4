import type { Page } from '@playwright/test';
import type { RunningExchange } from '../local-exchange/server.ts';
import { DEMO_ANSWERS } from '../local-exchange/verification/demoAnswers.ts';
import { addressFor } from '../local-exchange/wallet/addresses.ts';
import type { App } from './App.ts';
import { boxAtRest } from './boxAtRest.ts';
import { chooseCountry } from './chooseCountry.ts';
import { expect, test } from './flow.ts';
import { readTraces } from './readTraces.ts';

const START = 'private/initialize_verification';
const CANCEL = 'private/cancel_verification';
const SUBMIT = 'private/submit_individual_form';
const MINUTE = 60_000;

/** The vendor's last page has the app's own origin. */
const OWN_FRAME = /allow-scripts and allow-same-origin/;

const vendorOf = (page: Page) => page.frameLocator('[data-testid="vendor-page"]');

const PICTURE = { name: 'document.png', mimeType: 'image/png', buffer: Buffer.from('picture') };

async function upload(page: Page): Promise<void> {
  const vendor = vendorOf(page);
  await vendor.getByTestId('vendor-file').setInputFiles(PICTURE);
  // A press would miss while the frame is still sliding in with its sheet
  await boxAtRest(page.getByTestId('vendor-page'));
  await vendor.getByTestId('vendor-send').click();
}

async function chooseDocument(app: App, page: Page, name: string): Promise<void> {
  await app.press('verification-residence');
  await page.getByRole('radio', { name }).click();
}

/** Answers a question of the financial profile. */
async function choose(app: App, page: Page, question: string, answer: string): Promise<void> {
  await app.press(question);
  const dialog = page.getByRole('dialog');
  const option = dialog.getByRole('radio', { name: answer }).or(dialog.getByRole('checkbox', { name: answer }));
  await option.click();
  if (await dialog.getByRole('checkbox').count()) await dialog.getByText('Apply').click();
  await expect(dialog).toHaveCount(0);
}

test('a new user verifies their identity and saves a withdrawal address; none of it stays in the browser', async ({
  app,
  page,
  exchange,
  console,
}) => {
  console.allowed.push(OWN_FRAME);
  const traces: string[] = [];
  page.on('console', (message) => traces.push(message.text()));
  const account = 'annabella';
  const email = 'annabella@zolvant.example';
  const password = 'Never-leaked-1';

  await app.start();
  await app.open('LoginStack', { screen: 'SignupModal' });
  await app.find('signup-email').fill(email);
  await chooseCountry(page, 'Country of residence', 'Iceland');
  await page.getByRole('checkbox').click();
  await app.press('signup-continue');
  await app.find('signup-username').fill(account);
  await app.find('signup-password').fill(password);
  await app.find('signup-confirm-password').fill(password);
  // Also before the password has been checked
  await app.press('signup-continue');
  await expect(page.getByText('Thank you for registering with Zolvant!')).toBeVisible();
  await page.goto(exchange.control.mails({ to: email })[0]?.link ?? '');
  await app.logIn({ email, password });
  await app.isReady();

  await app.goTo('Menu');
  await page.getByText('Verification', { exact: true }).click();
  await expect(app.find('verification-financial')).toBeDisabled();
  await app.press('verification-personal');
  await app.find('first_name').fill('Annabella');
  await app.find('last_name').fill('Quistgaard');
  await chooseCountry(page, 'Country of birth', 'Iceland');
  await chooseCountry(page, 'Nationality', 'Iceland');
  await page.getByText('YYYY-MM-DD', { exact: true }).click();
  await app.find('date-picker-year').selectOption('1990');
  await app.find('date-picker-month').selectOption('1');
  await app.find('date-picker').getByRole('button', { name: '28' }).click();
  await app.find('place_of_birth').fill('Akureyri');
  await app.find('street_name').fill('Skipagata');
  await app.find('building_number').fill('14');
  await app.find('postcode').fill('600');
  await app.find('city').fill('Akureyri');
  await chooseCountry(page, 'Country of residence', 'Iceland');
  traces.push(await readTraces(page));
  await app.find('questionnaire-save').dblclick();
  await expect(page.getByText('You have completed step 1')).toBeVisible();

  await app.press('verification-financial');
  await choose(app, page, 'AccountPurposeSelect', 'Trading');
  await choose(app, page, 'SourceOfFundsSelect', 'Savings');
  await choose(app, page, 'NetWorthSelect', 'Less than 10,000 USD');
  await choose(app, page, 'SourceOfWealthSelect', 'Inheritance');
  await choose(app, page, 'AnnualIncomeSelect', 'Less than 15,000 USD');
  await app.find('intended_number_of_trades').fill('12');
  await choose(app, page, 'DepositAmountSelect', '< 5,000 USD');
  await choose(app, page, 'EmploymentStatusSelect', 'Student');
  await choose(app, page, 'JobIndustrySelect', 'Education');
  await app.find('questionnaire-save').dblclick();
  await expect(page.getByText('You have completed step 2')).toBeVisible();
  expect(app.sent(SUBMIT).map(({ params }) => params)).toEqual([
    {
      ...{ first_name: 'Annabella', last_name: 'Quistgaard', date_of_birth: Date.UTC(1990, 1, 28) },
      ...{ country: 'ISL', nationality: 'ISL', country_of_birth: 'ISL', place_of_birth: 'Akureyri' },
      ...{ street_name: 'Skipagata', building_number: '14', postcode: '600', city: 'Akureyri', state: '' },
    },
    {
      ...{ purpose_of_account: 2, source_of_funds: [2], estimated_net_worth: 1, source_of_income: [8] },
      ...{ estimated_annual_income: 1, intended_number_of_trades: 12, intended_deposit_amount: 1 },
      ...{ employment_status: 4, job_industry: 11 },
    },
  ]);

  await app.press('verification-id');
  await app.press('id-file');
  await upload(page);
  await expect(page.getByText('You have successfully uploaded your ID.')).toBeVisible();
  await expect(app.find('vendor-page')).toHaveCount(0);
  exchange.control.moveClock({ ms: MINUTE });
  await expect(app.find('verification-id')).toContainText('Completed');
  await chooseDocument(app, page, 'Utility bill');
  await upload(page);
  await expect(vendorOf(page).getByText('Thank you.')).toBeVisible();
  await app.press('sheet-close');
  exchange.control.moveClock({ ms: MINUTE });
  await expect(page.getByText('Your account has been verified!')).toBeVisible();

  traces.push(await readTraces(page));
  expect(traces.join()).not.toMatch(/quistgaard|skipagata|akureyri|id-check\.localhost/i);

  await app.open('AddAddressScreen', { currency: 'BTC', addressType: 'withdrawal' });
  await app.find('address-form.label').fill('Savings');
  await app.find('address-form.address').fill(addressFor('BTC', 'savings'));
  await app.press('address-form.personal.true');
  await app.press('address-form.consent');
  await app.press('address-form.submit');
  await expect(page.getByText('Address has been successfully added to the address book')).toBeVisible();
});

/** Opens the verification for a user who has answered all questions, so that the identity checks are next. */
async function openChecks(app: App, exchange: RunningExchange, pin?: string): Promise<void> {
  const account = 'srp_user';
  exchange.control.setVerified({ account, verified: false });
  exchange.control.setVerification({
    account,
    level: { type: 'individual', level: 0 },
    state: { status: 'pending', status_info: 300 },
    individual: { user_info: DEMO_ANSWERS },
  });
  await app.start({ as: account });
  if (pin) await app.setPin(pin);
  await app.open('VerificationScreen');
}

test('an ID check starts once, survives a lock and a restart, and only its user can end it early', async ({
  app,
  page,
  exchange,
  console,
}) => {
  console.allowed.push(OWN_FRAME);
  const card = app.find('verification-id');
  const vendor = app.find('vendor-page');
  const start = app.find('id-file');
  const pin = app.find('pin-code');
  const vendorFile = vendorOf(page).getByTestId('vendor-file');
  const isReady = () => expect(vendorFile).toBeVisible();
  await openChecks(app, exchange, '1234');

  await card.click();
  exchange.control.addFault({ method: START, error: { code: 4711, message: 'odd' }, once: true });
  await start.dblclick();
  await expect(page.getByText(/^Verification failed\. Please try again\. .* contact compliance@/)).toBeVisible();
  expect(app.sent(START).map(({ params }) => params)).toEqual([{ type: 'id', workflow: 202, locale: 'en' }]);

  // The answer gets lost, but not the page's address. A second press finds the page that the first one opened.
  exchange.control.addFault({ method: START, isLost: true, once: true });
  await start.dblclick();
  await isReady();
  expect(app.sent(START)).toHaveLength(2);
  await app.press('sheet-close');
  await expect(vendor).toHaveCount(0);
  await expect.poll(() => app.sent(CANCEL).length).toBe(1);

  await expect(card).toBeEnabled();
  await card.click();
  await start.click();
  await isReady();
  await vendorFile.setInputFiles(PICTURE);
  await app.goToBackground();
  await app.comeBack(6);
  await pin.fill('1234');
  await expect(pin).toHaveCount(0);
  await expect(vendorFile).toHaveValue(/document\.png$/);

  await page.reload();
  await pin.fill('1234');
  await expect(pin).toHaveCount(0);
  await app.isReady();
  await app.open('VerificationScreen');
  await expect(card).toContainText('Verify your identity');
  await expect(page.getByText('You have successfully uploaded your ID.')).toHaveCount(0);
  await card.click();
  await upload(page);
  await expect(page.getByText('You have successfully uploaded your ID.')).toBeVisible();
  await expect(card).toBeDisabled();
  exchange.control.setVerification({ account: 'srp_user', id: { status: 'error', error_code: 2004 } });
  await expect(page.getByText(/^Verification failed because part of the document is not visible\./)).toBeVisible();
  expect(app.sent(START)).toHaveLength(3);
  expect(app.sent(CANCEL)).toHaveLength(1);
});

test('an uploaded proof of residence is only discarded for another document', async ({ app, page, exchange }) => {
  const card = app.find('verification-residence');
  const starts = () => app.sent(START).map(({ params }) => (params as { document_type: string }).document_type);
  const sendDocument = async () => {
    await upload(page);
    await expect(vendorOf(page).getByText('Thank you.')).toBeVisible();
    await app.press('sheet-close');
  };
  await openChecks(app, exchange);
  exchange.control.setVerification({ account: 'srp_user', id: { status: 'success' } });
  await chooseDocument(app, page, 'Bank statement');
  await sendDocument();

  await card.click();
  await page.getByRole('dialog').getByText('Cancel').click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  expect(app.sent(CANCEL)).toEqual([]);

  exchange.control.addFault({ method: CANCEL, error: { code: 11051, message: 'maintenance' }, once: true });
  await chooseDocument(app, page, 'Tax return');
  await expect(page.getByText('System is under maintenance.')).toBeVisible();
  expect(starts()).toEqual(['BS']);

  await chooseDocument(app, page, 'Tax return');
  await sendDocument();
  expect(starts()).toEqual(['BS', 'TR']);
  expect(app.sent(CANCEL)).toHaveLength(2);
  exchange.control.moveClock({ ms: 5000 });
  await expect(page.getByText('We will verify the proof of residence within two business days.')).toBeVisible();
  await expect(card).toBeDisabled();
});

test("the vendor's page closes when another user logs in, who sees nothing of the check", async ({
  app,
  page,
  exchange,
}) => {
  await openChecks(app, exchange);
  await app.press('verification-id');
  await app.press('id-file');
  await expect(vendorOf(page).getByTestId('vendor-file')).toBeVisible();
  exchange.control.endSessions({ account: 'srp_user', reason: 'logout' });
  await expect(app.find('vendor-page')).toHaveCount(0);
  await app.open('LoginStack');
  await app.logIn({ email: 'newcomer@zolvant.example', password: 'Newcomer-demo-1' });
  await app.open('VerificationScreen');
  await expect(page.getByText('Your account has been verified!')).toBeVisible();
  expect(app.sent(CANCEL)).toEqual([]);
});
