import type { Page } from '@playwright/test';
import type { App } from './App.ts';
import { expect, test } from './flow.ts';

const SUBMIT = 'private/submit_individual_form';
const account = 'srp_user';

const TYPED = {
  first_name: 'Maria Annabel',
  last_name: 'Quisquater',
  place_of_birth: 'Arequipa',
  street_name: 'Jiron Huancavelica',
  building_number: '1277',
  postcode: '15081',
  city: 'Callao',
};

async function chooseCountry(page: Page, field: string, name: string) {
  await page.getByText(field, { exact: true }).locator('..').getByRole('button').click();
  await page.getByTestId('country-search').fill(name);
  await page.getByRole('radio', { name, exact: true }).click();
  await expect(page.getByTestId('country-search')).toHaveCount(0);
}

async function chooseDate(page: Page) {
  await page.getByText('Date of birth', { exact: true }).locator('..').getByRole('button').click();
  await page.getByTestId('date-picker-year').selectOption('1991');
  await page.getByTestId('date-picker-month').selectOption('1');
  await page.getByTestId('date-picker').getByRole('button', { name: 'February 28, 1991' }).click();
  await expect(page.getByText('1991-02-28')).toBeVisible();
}

async function choose(app: App, page: Page, select: string, ...answers: string[]) {
  await app.press(select);
  for (const name of answers) await page.getByRole(/Source/.test(select) ? 'checkbox' : 'radio', { name }).click();
  if (/Source/.test(select)) await page.getByText('Apply', { exact: true }).click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
}

/** All that the browser would keep, and what the page has said. */
const readKept = (page: Page) =>
  page.evaluate(async () => {
    const names = (await indexedDB.databases()).map(({ name }) => name);
    return JSON.stringify([{ ...localStorage }, { ...sessionStorage }, history.state, location.href, names]);
  });

test('a new user fills in both forms, over a lock, a refusal, a lost answer and a double press', async ({
  app,
  page,
  exchange,
}) => {
  const said: string[] = [];
  page.on('console', (message) => said.push(message.text()));
  exchange.control.setVerified({ account, verified: false });
  await app.start({ as: account });
  await app.setPin('1234');
  await app.open('PersonalInformation');
  const save = app.find('questionnaire-save');

  // A button that is off says why
  await save.click({ force: true });
  await expect(page.getByText('Nationality is required.')).toBeVisible();
  for (const [name, text] of Object.entries(TYPED)) await app.find(name).fill(text);
  await chooseCountry(page, 'Country of birth', 'Peru');
  await chooseCountry(page, 'Nationality', 'Peru');
  await chooseDate(page);

  await app.goToBackground();
  await app.comeBack(5);
  await app.find('pin-code').fill('1234');
  await expect(app.find('pin-code')).toHaveCount(0);
  // What the exchange learns elsewhere fills only the empty fields
  const user_info = { country: 'PE', first_name: 'Mary' };
  exchange.control.setVerification({ account, individual: { user_info } });
  await expect(page.getByText('Country of residence', { exact: true }).locator('..')).toContainText('Peru');
  await expect(app.find('first_name')).toHaveValue(TYPED.first_name);

  exchange.control.addFault({ method: SUBMIT, error: { code: 13020, message: 'not_found' }, once: true });
  await save.click();
  await expect(page.getByText('Your request was not carried out. Please try again.')).toBeVisible();
  exchange.control.addFault({ method: SUBMIT, isLost: true, once: true });
  await save.click();
  await expect.poll(() => app.sent(SUBMIT).length).toBe(2);
  await expect(app.find('city')).not.toBeEditable();
  exchange.control.drop({ connection: 'main' });
  const notice = page.getByText(/^No answer came to your request/);
  await app.swipe(notice, { x: 40, y: 8 }, { x: 250 });
  await expect(notice).toHaveCount(0);

  exchange.control.addFault({ method: SUBMIT, isHeld: true });
  await save.dblclick();
  await expect.poll(() => app.sent(SUBMIT).length).toBe(3);
  exchange.control.lift({ method: SUBMIT });
  await expect(page.getByText('You have completed step 1')).toBeVisible();
  await expect(app.find('PersonalInformation')).toHaveCount(0);
  expect(app.sent(SUBMIT)).toHaveLength(3);
  expect(exchange.control.readVerification({ account }).individual?.user_info).toMatchObject({
    ...TYPED,
    country: 'PER',
    nationality: 'PER',
    country_of_birth: 'PER',
    date_of_birth: Date.UTC(1991, 1, 28),
  });

  await app.open('FinancialProfileScreen', { missingData: true });
  await choose(app, page, 'AccountPurposeSelect', 'Trading');
  await choose(app, page, 'SourceOfFundsSelect', 'Savings', 'Other sources');
  await app.find('source_of_funds_details').fill('Treasure hunting');
  await choose(app, page, 'NetWorthSelect', 'More than 150,000 USD');
  await choose(app, page, 'SourceOfWealthSelect', 'Employment');
  await choose(app, page, 'AnnualIncomeSelect', 'Less than 15,000 USD');
  await app.find('intended_number_of_trades').fill('250');
  await choose(app, page, 'DepositAmountSelect', '< 5,000 USD');
  await choose(app, page, 'EmploymentStatusSelect', 'Employed (full-time)');
  await app.find('employer_name').fill('Delta Shipyard');
  await app.find('employer_address').fill('Harbour 12');
  await choose(app, page, 'JobIndustrySelect', 'Banking');
  await expect(page.getByText('Company ownership info is required.')).toBeVisible();
  await choose(app, page, 'CompanyDirectorSelect', 'No');
  await save.click();
  await expect(page.getByText('You have completed step 2')).toBeVisible();
  await expect(app.find('FinancialProfileScreen')).toHaveCount(0);
  const { individual } = exchange.control.readVerification({ account });
  expect(individual?.user_info).toMatchObject({
    company_owner: false,
    source_of_funds_details: 'Treasure hunting',
    intended_number_of_trades: 250,
    employer_name: 'Delta Shipyard',
  });

  const kept = `${await readKept(page)} ${said.join()}`;
  for (const text of [...Object.values(TYPED), 'Treasure', 'Delta Shipyard']) expect(kept).not.toContain(text);
});

test('a half-filled form is there again after a long break, but not for whoever logs in next', async ({
  app,
  page,
  exchange,
  console,
}) => {
  console.allowed.push(/WebSocket/);
  exchange.control.setVerified({ account, verified: false });
  await app.start({ as: account });
  await app.open('PersonalInformation');
  await app.find('last_name').fill(TYPED.last_name);
  await app.disconnect();
  await expect(app.find('PersonalInformation')).toHaveCount(0);
  await app.reconnect();
  await app.isReady();
  await app.open('PersonalInformation');
  await expect(app.find('last_name')).toHaveValue(TYPED.last_name);

  await app.logOut();
  await app.open('LoginStack', { screen: 'LoginModal' });
  await app.logIn({ email: 'trader@zolvant.example', password: 'Trader-demo-1' });
  await app.goTo('Home');
  await app.open('PersonalInformation');
  await expect(app.find('last_name').first()).toHaveValue('Jansen');
  await expect(page.getByText(TYPED.last_name)).toHaveCount(0);
  expect(app.sent(SUBMIT)).toEqual([]);
});
