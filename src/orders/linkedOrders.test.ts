/*
 * Checks which cards the open orders end up on, by passing the output of `filterOpenOrders` to
 * `getOpenOrdersWithTpsl`. `cards` writes each card as its order id followed by the nested ids, so
 * one string shows the grouping.
 */
import { order } from '../store/testing/records';
import { filterOpenOrders, getOpenOrdersWithTpsl } from './linkedOrders';

const waiting = { order_state: 'untriggered' };
const plain = order('plain', { creation_timestamp: 1 });
const stop = order('stop', { creation_timestamp: 2, order_type: 'stop_limit', ...waiting });
/**
 * `gone` matches no order and must be skipped; the nested ones follow this array's order, so `sl`
 * precedes `tp`.
 */
const primary = order('primary', { creation_timestamp: 3, oto_order_ids: ['sl', 'gone', 'tp'] });
const takeProfit = order('tp', { creation_timestamp: 3, is_secondary_oto: true, order_type: 'take_limit', ...waiting });
const stopLoss = order('sl', { creation_timestamp: 3, is_secondary_oto: true, order_type: 'stop_market', ...waiting });

const cards = (orders: Parameters<typeof getOpenOrdersWithTpsl>[0]) =>
  getOpenOrdersWithTpsl(orders).map(({ order_id, nestedOrders = [] }) =>
    [order_id, ...nestedOrders.map((nested) => nested.order_id)].join(' '),
  );

test.each([
  ['all', [primary], ['primary sl tp', 'stop', 'plain'], ['tp', 'sl', 'stop', 'plain']],
  ['limitAndMarket', [primary], ['primary sl tp', 'plain'], ['plain']],
  ['trigger', [primary], ['primary sl tp', 'stop'], ['tp', 'sl', 'stop']],
] as const)(
  '%s: attached orders are listed with their primary one, and on their own once it has filled',
  (type, open, before, after) => {
    const triggers = [stop, takeProfit, stopLoss];
    expect(cards(filterOpenOrders([plain, ...open], triggers, type))).toEqual(before);
    // Without the primary order, `tp` and `sl` share timestamp 3, and the stable sort keeps them
    // as they stand in `triggers`.
    expect(cards(filterOpenOrders([plain], triggers, type))).toEqual(after);
  },
);

test('an attached order that is over has no card', () => {
  const over = { ...takeProfit, order_state: 'triggered' };
  expect(cards(filterOpenOrders([plain], [over], 'all'))).toEqual(['plain']);
});
