import type { BrokerTradeRecord } from '../src/api-client/types/brokers.ts';
import { expect, test } from './flow.ts';
import { readList } from './readList.ts';

/** Has no brokers of its own. */
const account = 'srp_user';

test("a client rejects a broker's trade by a swipe and reads all past ones, until their last broker is disconnected", async ({
  app,
  page,
  exchange: { control },
}) => {
  // Former brokers would count, too
  control.addFault({ method: 'private/get_brokers_history', result: { history: [] } });
  control.inviteByBroker({ account, state: 'connected' });
  for (const broker_code of ['BROKER1', undefined, 'BROKER1']) {
    control.addBrokerTradeHistory({ account, broker_code, count: broker_code ? 12 : 25 });
  }
  const minute = 60_000;
  const [newest, middle] = [0, minute, 2 * minute].map((ageMs) => control.proposeBrokerTrade({ account, ageMs }));
  /** Proposes a trade in a future. The amount tells the trades apart. */
  const propose = (amount: number) =>
    control.proposeBrokerTrade({
      account,
      legs: [{ instrument_name: 'BTC-PERPETUAL', direction: 'buy', amount, price: 100_000 }],
    });
  const cardOf = (trade?: BrokerTradeRecord) =>
    app.find('pending-broker-trades').getByTestId(`broker-trade-${trade?.nonce}-${trade?.timestamp}-${trade?.role}`);
  const slideAside = (trade?: BrokerTradeRecord) => app.swipe(cardOf(trade), { x: 250, y: 20 }, { x: -150 });
  const closeSheet = async () => {
    await expect(app.find('broker-trade-approval')).toBeVisible();
    await expect(async () => {
      await page.keyboard.press('Escape');
      await expect(page.getByRole('dialog')).toHaveCount(0, { timeout: 1000 });
    }).toPass();
  };

  await app.start({ as: account });
  await closeSheet();
  await app.goTo('Blocks');
  await app.press('blocks-brokerage');

  await test.step('a card that was swiped open stays with its trade', async () => {
    await expect(app.find('broker-trades-pending')).toHaveText('Pending3');
    await slideAside(middle);
    control.cancelBrokerTrade(newest as BrokerTradeRecord);
    await expect(cardOf(newest)).toHaveCount(0);
    await cardOf(middle).getByTestId('reject-broker-trade').dblclick();
    await expect(cardOf(middle)).toHaveCount(0);

    const gone = propose(100);
    await closeSheet();
    await slideAside(gone);
    await expect(cardOf(gone).getByTestId('reject-broker-trade')).toBeInViewport();
    // Another trade replaces it at once, also in its row of the list
    control.dropConnections();
    control.cancelBrokerTrade(gone);
    const next = cardOf(propose(110));
    await closeSheet();
    await expect(next).toBeInViewport();
    await expect(next.getByTestId('reject-broker-trade')).not.toBeInViewport();
    const { role, timestamp, nonce } = middle as BrokerTradeRecord;
    expect(app.sent('private/reject_block_trade').map(({ params }) => params)).toEqual([{ role, timestamp, nonce }]);
  });

  await test.step('a new trade opens its sheet only after the user has closed the current one', async () => {
    const sheet = app.find('broker-trade-approval');
    await app.find('pending-broker-trades').getByText('110', { exact: true }).click();
    await expect(sheet).toContainText('PERPETUAL110');
    propose(120);
    await expect(app.find('broker-trades-pending')).toHaveText('Pending3');
    await expect(sheet).toContainText('PERPETUAL110');
    await page.keyboard.press('Escape');
    await expect(sheet).toContainText('PERPETUAL120');
    await closeSheet();
  });

  await test.step('past trades load back to the oldest, each once', async () => {
    const screen = app.find('BlocksScreen');
    await screen.getByText('History', { exact: true }).click();
    await readList(app.find('broker-trade-history').getByTestId(/^broker-trade-/), 24);
    await screen.getByText('Recent Trades', { exact: true }).click();
    const recent = app.find('broker-recent-trades').getByTestId(/^broker-trade-/);
    await expect(recent.filter({ hasText: 'Rejected' })).toHaveCount(1);
    await readList(recent, 27);
  });

  await test.step('without a broker, only the RFQ page remains', async () => {
    control.addFault({ method: 'private/get_broker_links', result: { links: [] } });
    await app.goTo('Home');
    await app.goTo('Blocks');
    await expect(app.find('rfqs-active')).toBeVisible();
    await expect(app.find('blocks-brokerage')).toHaveCount(0);
  });
});
