import { callExchange } from './callExchange.ts';
import { expect, test } from './flow.ts';

const refusal = { code: 11051, message: 'maintenance' };

test('delay, limit and secondary e-mail address apply once they are set, and a refused change is reported', async ({
  app,
  page,
  exchange,
}) => {
  const field = { days: app.find('withdrawal-delay.days'), limit: app.find('withdrawal-limit') };
  const email = app.find('secondary-email.address');
  const submit = app.find('setting.submit');
  const openLimit = async () => {
    await app.press('withdrawal-limits');
    await page.getByText('Bitcoin', { exact: true }).last().click();
  };
  await app.start({ as: 'trader' });
  await app.open('WalletSettings');

  await app.press('withdrawal-delay');
  await field.days.fill('61');
  await submit.click();
  await expect(page.getByText('The value must be between 0 and 60 days.')).toBeVisible();
  await field.days.fill('07');
  await submit.dblclick();
  await expect(app.find('withdrawal-delay')).toContainText('7 Days');
  await field.days.fill('2');
  await submit.click();
  await expect(
    page.getByText(/^The first withdrawals delay setting will change from 7 to 2 days .* GMT$/),
  ).toBeVisible();
  await expect(submit).toBeDisabled();
  await app.press('setting.cancel');
  expect(app.sent('private/set_withdrawal_delay').map(({ params }) => params)).toEqual(
    [61, 7, 2].map((delay) => ({ delay })),
  );

  const setLimit = { method: 'private/set_daily_withdrawal_limit' };
  await openLimit();
  await field.limit.fill('11');
  await expect(field.limit).toHaveValue('10');
  await field.limit.fill('');
  await expect(submit).toBeDisabled();
  await field.limit.fill('2,5');
  exchange.control.addFault({ ...setLimit, error: refusal, once: true });
  await submit.click();
  await expect(page.getByText('Something went wrong while changing your daily withdrawal limit.')).toBeVisible();
  await submit.click();
  await expect(page.getByText('Your daily withdrawal limit has been changed.')).toBeVisible();
  expect(app.sent(setLimit.method).map(({ params }) => params)).toEqual(Array(2).fill({ currency: 'BTC', limit: 2.5 }));

  await app.press('secondary-email');
  await email.fill('trader+1@zolvant.example');
  await submit.click();
  await expect(page.getByText('Invalid email address.')).toBeVisible();
  await email.fill('second@zolvant.example');
  await submit.click();
  await expect(page.getByText('To complete setting your secondary email second@zolvant.example')).toBeVisible();
  for (const { code } of exchange.control.mails({}).slice(-2))
    await callExchange(exchange, 'set_secondary_email_confirm', { code });

  await app.start();
  await app.open('WalletSettings');
  await expect(app.find('withdrawal-delay')).toContainText('7 Days');
  await openLimit();
  await expect(field.limit).toHaveValue('2.5');
  // May have been meant as 1000
  for (const text of ['1,000', '1,000.00']) {
    await field.limit.selectText();
    await page.keyboard.type(text);
    await submit.dblclick();
    await expect(field.limit).toHaveValue('1');
  }
  await app.press('setting.cancel');
  await app.press('secondary-email');
  await expect(email).toHaveValue('second@zolvant.example');
  await expect(submit).toHaveText('Remove');
  expect(app.sent(setLimit.method)).toHaveLength(2);
});
