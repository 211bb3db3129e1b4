/*
 * Follows one withdrawal from the form to the mailed link: the app first asks for it, then
 * confirms it once the link is open and the button is pressed.
 */
import { expect, test } from './flow.ts';

test('money is withdrawn, and the link in the mail confirms it', async ({ phone, exchange }) => {
  await phone.start({ as: 'trader' });
  await phone.open('WithdrawScreen', { currency: 'BTC' });
  await phone.press('recipient');
  await phone.press('address.Cold storage');
  await phone.fill('amount', '0.25');
  await phone.press('withdraw.submit');
  await phone.waitFor('check-your-email');
  // Other parameters may differ, but a second request would make the list too long and fail.
  expect(phone.sent('private/withdraw').map(({ params }) => params)).toMatchObject([{ currency: 'BTC', amount: 0.25 }]);

  const mail = exchange.control.mails({ to: 'trader@zolvant.example' }).at(-1);
  await phone.followLink(mail?.link ?? '');
  await phone.press('mail.confirm');
  await phone.waitFor('withdrawal-confirmed');
  expect(phone.sent('public/confirm_withdrawal')).toHaveLength(1);
});
