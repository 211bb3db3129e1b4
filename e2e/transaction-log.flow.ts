import { expect, test } from './flow.ts';
import { readList, scrollList } from './readList.ts';

/** Has no trades of its own. */
const account = 'srp_user';
const METHOD = 'private/get_transaction_log';

test('the log loads back to its oldest entry; after a change of filter or user, no previous entries show', async ({
  app,
  page,
  exchange,
  console,
}) => {
  console.allowed.push(/^The transaction log was not loaded/);
  exchange.control.addTransactionLog({ account, count: 60 });
  exchange.control.addFault({ method: METHOD, error: { code: 10040, message: 'retry' }, once: true });
  await app.start({ as: account });
  await app.goTo('Menu');
  await app.press('menu-TransactionLog');
  await expect(page.getByText('Something went wrong when refreshing')).toBeVisible();
  await app.goTo('Home');
  await app.goTo('Menu');

  const entries = app.find(/^transaction-\d/);
  await expect(entries.first()).toContainText('Deposit');
  // Including the play money that the account started with
  await readList(entries, 61);
  await scrollList(page, -100_000);

  await entries.filter({ hasText: 'Withdrawal' }).first().click();
  const details = app.find('transaction-details');
  await expect(details).toContainText('-0.30010000');
  await page.keyboard.press('Escape');
  await expect(details).toHaveCount(0);

  const search = page.getByPlaceholder('Search transaction');
  const choose = async (coin: string) => {
    await app.find('TransactionLog').getByText('BTC', { exact: true }).last().click();
    await page.getByRole('dialog').getByText(coin, { exact: true }).click();
  };
  exchange.control.addFault({ method: METHOD, isHeld: true });
  await search.fill('Stake');
  await expect.poll(() => app.sent(METHOD).at(-1)?.params).toMatchObject({ currency: 'BTC', query: 'stake' });
  await search.fill('');
  await expect.poll(() => app.sent(METHOD).at(-1)?.params).toMatchObject({ currency: 'BTC', query: '' });
  await choose('Ethereum');
  await expect.poll(() => app.sent(METHOD).at(-1)?.params).toMatchObject({ currency: 'ETH', query: '' });
  await expect(entries).toHaveCount(0);
  exchange.control.clearFaults({ method: METHOD });
  await expect(entries).toHaveCount(1);
  await expect(entries).toContainText('50.000000');

  exchange.control.endSessions({ account, reason: 'logout' });
  await expect(entries).toHaveCount(0);
});
