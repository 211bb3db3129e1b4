import { expect, test } from './flow.ts';

const account = 'trader';

test('a history loads back to its oldest record; notes are saved, and a withdrawal can be cancelled', async ({
  app,
  page,
  exchange,
  console,
}) => {
  console.allowed.push(/^The withdrawals were not loaded/);
  exchange.control.addWalletHistory({ account, deposits: 21, withdrawals: 3 });
  await app.start({ as: account });
  await app.open('DepositHistoryScreen', { currency: 'BTC' });
  const rows = app.find('wallet-history').getByRole('button');
  await expect(rows.first()).toContainText('0.00100000');
  await rows.first().hover();
  const oldest = rows.filter({ hasText: '2.00000000' });
  await expect
    .poll(async () => {
      await page.mouse.wheel(0, 400);
      return oldest.count();
    })
    .toBe(1);

  await oldest.click();
  for (const [button, before, note] of [
    ['add-note', '', 'From the old laptop'],
    ['edit-note', 'From the old laptop', 'Mine'],
  ] as const) {
    await app.press(button);
    await expect(app.find('note-editor')).toHaveValue(before);
    await app.find('note-editor').fill(note);
    await app.press('save-note');
    await expect(page.getByRole('dialog')).toHaveCount(0);
    await oldest.click();
    await expect(app.find('note')).toHaveValue(note);
  }
  expect(app.sent('private/edit_note')).toHaveLength(2);
  await page.keyboard.press('Escape');
  await app.goBack();

  exchange.control.addFault({ method: 'private/get_withdrawals', error: { code: 11051, message: 'x' }, once: true });
  await app.open('WithdrawHistoryScreen', { currency: 'BTC' });
  await expect(page.getByText('Something went wrong when refreshing')).toBeVisible();
  await app.goBack();
  exchange.control.changeWithdrawal({ account, id: 2, state: 'confirmed' });
  await app.open('WithdrawHistoryScreen', { currency: 'BTC' });
  await expect(rows).toHaveCount(4);
  await page.setViewportSize({ width: 320, height: 568 });
  await rows.filter({ hasText: 'Pending' }).click();
  await app.find('add-note').hover();
  await expect(async () => {
    await page.mouse.wheel(0, 200);
    await expect(app.find('cancel-withdrawal')).toBeInViewport({ ratio: 1, timeout: 500 });
  }).toPass();
  await app.find('cancel-withdrawal').dblclick();
  await app.press('withdrawal-cancelled.button');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(rows.filter({ hasText: 'Pending' })).toHaveCount(0);
  expect(app.sent('private/cancel_withdrawal').map(({ params }) => params)).toEqual([{ currency: 'BTC', id: 2 }]);
});
