/*
 * Checks which toasts `useTradingNotifications` shows for reported orders and trades, and how
 * their amounts and prices read. `start` fills the inventory, renders the hook and logs in, so
 * that the orders in `known` are loaded before a test reports anything. `report` then sends one
 * message on the user's channel and returns the toasts that it caused. A test can pass its own
 * answer for the open orders to control when they arrive.
 */
import { act, renderHook } from '@testing-library/react';
import type { OrderRecord, UserTradeRecord } from '../api-client/types/orders';
import { inventoryActions } from '../store/inventory/inventorySlice';
import { instrument, order } from '../store/testing/records';
import type { ToastData } from '../store/toasts/ToastData';
import { removeAllToasts, toastsSelector } from '../store/toasts/toastsSlice';
import { createTestApp } from '../testing/createTestApp';
import { useTradingNotifications } from './useTradingNotifications';

const instruments = [
  instrument('BTC-PERPETUAL'),
  instrument('ETH_BTC', { tick_size: 0.00001, min_trade_amount: 0.01 }),
  instrument('BTC-27JUN25-60000-C', { tick_size: 0.0001, min_trade_amount: 0.1 }),
  instrument('BTC-CS-27JUN25-60000_70000', { tick_size: 0.0001, min_trade_amount: 0.1 }),
  instrument('BTC-FS-27JUN25_PERP'),
  instrument('SOL_USDC-27JUN25-0d5-C', { tick_size: 0.01, contract_size: 0.1 }),
];

async function start(
  openOrders: unknown = ({ currency }: { currency: string }) => (currency === 'BTC' ? known : null),
) {
  const app = createTestApp({ 'private/get_open_orders_by_currency': openOrders });
  const codes = ['BTC', 'ETH'].map((currency) => ({ currency, withdrawal_fee: 0, fee_precision: 4 }));
  app.store.dispatch(
    inventoryActions.setInventory({
      instruments,
      currencies: codes,
      allCurrencies: codes,
      indexPriceNames: [],
      comboIndexNames: { futures: [], options: [] },
    }),
  );
  app.store.dispatch(inventoryActions.setConnectionState(true));
  renderHook(useTradingNotifications, app);
  await app.logIn();
  const report = async (orders: OrderRecord[] | null, trades: UserTradeRecord[] = []): Promise<ToastData[]> => {
    // Toasts of earlier reports are removed first, so the result holds those of this report alone.
    app.store.dispatch(removeAllToasts());
    app.notify('user.changes.any.any.100ms', { orders, trades, positions: [] });
    // Lets an animation frame pass inside `act`, so that the updates from the report are applied
    // before the toasts are read.
    await act(() => new Promise<void>((resolve) => requestAnimationFrame(() => resolve())));
    return toastsSelector(app.store.getState()).map(({ data }) => data);
  };
  return { app, report };
}

/**
 * What the hook knows before each report; an edit is recognised by comparing with these. Order 1
 * has 40 filled already, which the rows about a smaller amount rely on.
 */
const known = [order('1', { filled_amount: 40 }), order('stop', { order_type: 'stop_limit', trigger_price: 5 })];
/**
 * The fields of a replaced order. On their own they change nothing that counts as an edit, as the
 * row "nothing changed" shows.
 */
const edited = { replaced: true, last_update_timestamp: 2 };

// Reducing the amount to 50 with 40 filled leaves 10 open and is an edit. Reducing it to 40 leaves
// nothing open and stays silent. The cancelled state is checked before anything else, so the last
// row needs no known order.
test.each<[string, OrderRecord, ToastData['variant']]>([
  ['new', order('2'), 'submit'],
  ['new trigger order', order('2', { order_type: 'stop_market', order_state: 'untriggered' }), 'submit'],
  ['filled at once', order('2', { order_state: 'filled' }), undefined],
  ['refused', order('2', { order_state: 'rejected:amount_too_small' }), undefined],
  ['filled in part', order('1', { filled_amount: 60, last_update_timestamp: 2 }), undefined],
  ['another price', order('1', { ...edited, price: 51_000 }), 'edit'],
  ['another price by the exchange', order('1', { ...edited, auto_replaced: true, price: 51_000 }), undefined],
  ['nothing changed', order('1', edited), undefined],
  ['less', order('1', { ...edited, amount: 50, filled_amount: 40 }), 'edit'],
  ['no more than has filled', order('1', { ...edited, amount: 40, filled_amount: 40 }), undefined],
  ['another trigger price', order('stop', { ...edited, order_type: 'stop_limit', trigger_price: 6 }), 'edit'],
  ['edited, but unknown', order('2', { ...edited, price: 51_000 }), undefined],
  ['cancelled, though unknown', order('2', { ...edited, order_state: 'cancelled:user' }), 'cancel'],
])('%s', async (_, reported, variant) => {
  const { report } = await start();
  expect((await report([reported])).map((toast) => toast.variant)).toEqual(variant ? [variant] : []);
});

const trade = (fields: Partial<UserTradeRecord>): UserTradeRecord => ({
  trade_id: '1',
  instrument_name: 'BTC-PERPETUAL',
  direction: 'buy',
  price: 950.5,
  amount: 1000,
  index_price: 0,
  fee: 0,
  timestamp: 1,
  liquidity: 'T',
  state: 'filled',
  ...fields,
});

// The amounts differ only in the last row. The contract size of 0.1 gives the order one decimal,
// "12.0", while the trade takes the decimals of its own count, "12".
test.each<[Partial<UserTradeRecord>, amounts: [order: string, trade: string], price: string, coin: string | undefined]>(
  [
    [{}, ['1,000', '1,000'], '$950.5', undefined],
    [{ instrument_name: 'BTC-FS-27JUN25_PERP', price: -2 }, ['1,000', '1,000'], '$ -2.0', undefined],
    [{ instrument_name: 'ETH_BTC', price: 0.0312, amount: 2 }, ['2.00', '2.00'], '0.03120', 'btc'],
    [{ instrument_name: 'BTC-27JUN25-60000-C', price: 0.05, amount: 1 }, ['1.0', '1.0'], '0.0500', 'btc'],
    [{ instrument_name: 'BTC-CS-27JUN25-60000_70000', price: 0.01, amount: 1 }, ['1.0', '1.0'], '0.0100', 'btc'],
    [{ instrument_name: 'SOL_USDC-27JUN25-0d5-C', amount: 1.2, contracts: 12 }, ['12.0', '12'], '950.50', 'usdc'],
  ],
)('amounts and prices have the units of their instrument: %o', async (fields, amounts, price, currency) => {
  const { report } = await start();
  const entry = trade(fields);
  const { instrument_name, amount, contracts } = entry;
  // Id 2 isn't among the known orders and the record isn't a replacement, so it counts as
  // submitted.
  const toasts = await report([order('2', { instrument_name, amount, contracts, price: entry.price })], [entry]);
  const shown = { price, currency };
  // The store has the newest toast first, and the hook shows orders before trades. Reversing puts
  // the order's toast first again.
  expect(toasts.reverse()).toMatchObject([
    { ...shown, variant: 'submit', amount: amounts[0] },
    { ...shown, variant: 'confirm', amount: amounts[1], isOrderFilled: true },
  ]);
});

test('a trade is announced although the list of orders beside it is missing', async () => {
  const { report } = await start();
  expect(await report(null, [trade({})])).toMatchObject([{ variant: 'confirm' }]);
});

test('a report that arrives while the open orders load is newer than their answer', async () => {
  // Replaced at once by the promise's `resolve`, so the test decides when the open orders arrive.
  let answer = (_orders: OrderRecord[]) => {};
  const answers = new Promise<OrderRecord[]>((resolve) => {
    answer = resolve;
  });
  const { report } = await start(() => answers);
  // The report comes before the answer, so no earlier record exists to compare it with.
  await report([order('1', { ...edited, price: 51_000 })]);
  await act(async () => answer(known));
  // Had the late answer overwritten the report, the old price would be known, and the same 51,000
  // would be announced as an edit.
  expect(await report([order('1', { ...edited, price: 51_000 })])).toEqual([]);
  // A price that really differs from the last report is still announced.
  expect(await report([order('1', { ...edited, price: 52_000 })])).toHaveLength(1);
});

test('the toasts of a user are gone before the next user logs in', async () => {
  const { app, report } = await start();
  expect(await report([order('2')])).toHaveLength(1);
  // Nothing in the test removes the toast from here on, so the logout itself must clear it and end
  // the subscriptions.
  await app.logOut();
  expect(toastsSelector(app.store.getState())).toEqual([]);
  expect(app.subscribed()).toEqual([]);
});
