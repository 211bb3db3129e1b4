import { expect, test } from './flow.ts';

const SUBMIT = 'private/submit_individual_form';
const account = 'srp_user';

test('investors are classified by their answers; of two consents that are pressed at once, one is sent', async ({
  app,
  page,
  exchange,
}) => {
  const below = { annual_income_above_threshold: false, net_assets_above_threshold: false };
  const save = app.find('questionnaire-save');
  const documents = page.getByText('Additional documents are required');
  const [spot, panama] = [app.find('consent-spot'), app.find('consent-panama')];
  exchange.control.openClassificationRefresh({ account });
  await app.start({ as: account });
  await app.open('VerificationScreen');
  await app.press('verification-classification');

  // Users above a threshold need documents, even where those below are asked for consent
  await expect(save).toBeDisabled();
  await app.press('annual-income.true');
  await save.click();
  await expect(documents).toBeVisible();
  await app.press('sheet-close');
  await app.press('annual-income.false');
  await expect(save).toBeDisabled();
  await app.press('net-assets.true');
  await save.click();
  await expect(documents).toBeVisible();
  await app.press('sheet-close');
  expect(app.sent(SUBMIT)).toEqual([]);

  await app.press('net-assets.false');
  await save.click();
  await expect(panama).toBeDisabled();
  await app.press('consent-read');
  await expect(panama).toBeEnabled();
  exchange.control.addFault({ method: SUBMIT, error: { code: 13028, message: 'refused' }, isHeld: true, once: true });
  await page.evaluate(() => {
    for (const choice of ['spot', 'panama']) {
      document.querySelector<HTMLElement>(`[data-testid="consent-${choice}"]`)?.click();
    }
  });
  await expect(spot).toBeDisabled();
  await expect(panama).toBeDisabled();
  exchange.control.clearFaults({ method: SUBMIT });
  await expect(page.getByText('Something went wrong. Please try again later or contact support.')).toBeVisible();

  // The exchange has stored the consent although its answer was lost, so the user isn't asked again
  exchange.control.addFault({ method: SUBMIT, isLost: true, once: true });
  await panama.click();
  await expect.poll(() => app.sent(SUBMIT).length).toBe(2);
  exchange.control.dropConnections({ connection: 'main' });
  await expect(page.getByText(/^No answer came to your request/)).toBeVisible();
  await expect(panama).toHaveCount(0);

  exchange.control.addFault({ method: SUBMIT, isHeld: true });
  await save.dblclick();
  await expect.poll(() => app.sent(SUBMIT).length).toBe(3);
  exchange.control.clearFaults({ method: SUBMIT });
  await expect(page.getByText('You have completed step 3')).toBeVisible();
  await expect(app.find('verification-classification')).toContainText('Completed');
  expect(app.sent(SUBMIT).map(({ params }) => params)).toEqual([
    { ...below, investor_classification_refresh_consent: false },
    { ...below, investor_classification_refresh_consent: true },
    below,
  ]);
});
