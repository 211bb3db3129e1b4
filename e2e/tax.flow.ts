import { chooseCountry } from './chooseCountry.ts';
import { expect, test } from './flow.ts';
import { readTraces } from './readTraces.ts';

const SUBMIT = 'private/submit_individual_form';
const account = 'srp_user';

test('tax residences are signed; contradictions that the exchange finds are explained and signed again', async ({
  app,
  page,
  exchange,
}) => {
  const traces: string[] = [];
  page.on('console', (message) => traces.push(message.text()));
  const save = app.find('questionnaire-save');
  const name = app.find('tax-signature');
  const issue = app.find('tax-issue');
  const signatory = 'Wilhelmina Quackernack';
  await app.start({ as: account });
  await app.open('VerificationScreen');
  await app.open('TaxInformationScreen');

  await app.find('tin').fill('948-kvx-11');
  await app.press('tax-add');
  await chooseCountry(page, 'Country', 'Japan');
  await app.find('no-tin').last().click();
  await app.press('no-tin-reason');
  await page.getByRole('radio').last().click();
  await name.fill(signatory);
  await expect(app.find('tax-declaration')).toBeChecked();
  exchange.control.addFault({ method: SUBMIT, error: { code: 11051, message: 'maintenance' }, once: true });
  await save.click();
  await expect(page.getByText('System is under maintenance.')).toBeVisible();
  exchange.control.addFault({ method: SUBMIT, isHeld: true });
  await save.dblclick();
  await expect.poll(() => app.sent(SUBMIT).length).toBe(2);
  await expect(name).not.toBeEditable();
  exchange.control.clearFaults({ method: SUBMIT });

  await expect(issue).toContainText('You have indicated that you are a tax resident of Japan');
  await expect(page.getByText('Last signed on')).toBeVisible();
  await save.click();
  await expect(issue).toContainText('Please provide an explanation for this discrepancy');
  expect(app.sent(SUBMIT)).toHaveLength(2);

  await app.press('tax-explanation');
  await page.getByRole('radio', { name: 'I am an expat.' }).click();
  await save.click();
  await expect(page.getByText('Signatory name is required')).toBeVisible();
  await name.fill(signatory);
  traces.push(await readTraces(page));
  await save.click();
  await expect(save).toHaveCount(0);
  await expect(app.find('VerificationScreen')).toBeVisible();
  expect(app.sent(SUBMIT)).toHaveLength(3);
  expect(exchange.control.readVerification({ account }).individual?.user_info).toMatchObject({
    carf_crs_tins: [
      { country: 'NLD', tin: '948-kvx-11' },
      { country: 'JPN', tin: '', no_tin_reason: 4 },
    ],
    carf_crs_tin_indicia: [{ country: 'JPN', reason: 1, explanation: 'I am an expat.' }],
    carf_crs_signature: { name: signatory, date: expect.any(Number) },
  });

  traces.push(await readTraces(page));
  expect(traces.join()).not.toMatch(/quackernack|948-kvx/i);
});
