import { DEMO_ANSWERS } from '../local-exchange/verification/demoAnswers.ts';
import { CONNECTION_LOST, expect, test } from './flow.ts';

const SUBMIT = 'private/submit_individual_form';
const account = 'srp_user';

test('answers survive a lock, a refusal and a lost answer, and a double press sends them once', async ({
  app,
  page,
  exchange,
}) => {
  const { company_owner: _, street_name, ...answers } = DEMO_ANSWERS;
  const report = (user_info: object) => exchange.control.setVerification({ account, individual: { user_info } });
  exchange.control.setVerified({ account, verified: false });
  report(answers);
  await app.start({ as: account });
  await app.setPin('1234');
  const save = app.find('questionnaire-save');
  const lastName = app.find('last_name');

  await app.open('PersonalInformation');
  // Pressing the disabled button, or rather what lies above it, shows what is missing
  await save.locator('xpath=following-sibling::*').click();
  await expect(page.getByText('Street name is required')).toBeVisible();
  await lastName.fill('Quisquater');
  await page.getByText(/^\d{4}-\d\d-\d\d$/).click();
  await expect(app.find('date-picker')).toBeVisible();
  await app.goToBackground();
  await app.comeBack(5);
  await expect(app.find('date-picker')).toHaveCount(0);
  await app.find('pin-code').fill('1234');
  await expect(app.find('pin-code')).toHaveCount(0);
  report({ ...answers, street_name });
  await expect(app.find('street_name')).toHaveValue('Keizersgracht');
  await expect(lastName).toHaveValue('Quisquater');

  exchange.control.addFault({ method: SUBMIT, error: { code: 13020, message: 'not_found' }, once: true });
  await save.click();
  await expect(page.getByText('Your request was not carried out. Please try again.')).toBeVisible();
  exchange.control.addFault({ method: SUBMIT, isLost: true, once: true });
  await save.click();
  await expect.poll(() => app.sent(SUBMIT).length).toBe(2);
  await expect(lastName).not.toBeEditable();
  exchange.control.dropConnections({ connection: 'main' });
  const notice = page.getByText(/^No answer came to your request/);
  await app.swipe(notice, { x: 40, y: 8 }, { x: 250 });
  await expect(notice).toHaveCount(0);

  exchange.control.addFault({ method: SUBMIT, isHeld: true });
  await save.dblclick();
  await expect.poll(() => app.sent(SUBMIT).length).toBe(3);
  exchange.control.clearFaults({ method: SUBMIT });
  await expect(page.getByText('You have completed step 1')).toBeVisible();
  await expect(lastName).toHaveCount(0);
  const { individual } = exchange.control.readVerification({ account });
  expect(individual?.user_info).toEqual({ ...answers, street_name, last_name: 'Quisquater' });

  // The other form sends only what has changed
  exchange.control.forgetRequests();
  await app.open('FinancialProfileScreen', { missingData: true });
  await expect(page.getByText('Company ownership info is required.')).toBeVisible();
  await app.press('CompanyDirectorSelect');
  await page.getByRole('radio', { name: 'No', exact: true }).click();
  await save.click();
  await expect(page.getByText('You have completed step 2')).toBeVisible();
  await app.open('FinancialProfileScreen');
  await save.click();
  await expect(save).toHaveCount(0);
  expect(app.sent(SUBMIT)).toEqual([expect.objectContaining({ params: { company_owner: false } })]);
});

test('a half-filled form survives a long break, but is empty for the next user', async ({
  app,
  page,
  exchange,
  console,
}) => {
  console.allowed.push(CONNECTION_LOST);
  exchange.control.setVerified({ account, verified: false });
  await app.start({ as: account });
  await app.open('PersonalInformation');
  await app.find('last_name').fill('Quisquater');
  await app.disconnect();
  await expect(page.getByText('Reconnecting')).toBeVisible();
  await app.reconnect();
  await app.isReady();
  await expect(app.find('last_name')).toHaveValue('Quisquater');

  await app.logOut();
  await app.open('LoginStack', { screen: 'LoginModal' });
  await app.logIn({ email: 'trader@zolvant.example', password: 'Trader-demo-1' });
  await app.goTo('Home');
  await app.open('PersonalInformation');
  await expect(app.find('last_name').first()).toHaveValue('Jansen');
  await expect(page.getByText('Quisquater')).toHaveCount(0);
  expect(app.sent(SUBMIT)).toEqual([]);
});
