/*
 * Checks the rules for block trades: their default expiry, when they count as pending, how a list
 * takes them in and how a broker's trade is split into legs and hedge.
 */
import type { BrokerTradeLeg } from '../../api-client/types/brokers';
import { blockTrade } from '../testing/records';
import { getTransformedBrokerTrade, isBlockTradePending, setExpiryTimestamp, updateTradeList } from './blockTrades';

const leg = (instrument_name: string, combo_id?: string): BrokerTradeLeg => ({
  instrument_name,
  direction: 'buy',
  amount: 1,
  price: 1,
  combo_id,
});

test('a trade without an expiry is valid for five minutes', () => {
  // The default is the timestamp of 1,000 plus 300,000 ms. An expiry of its own stays, even one
  // before the timestamp.
  expect(setExpiryTimestamp(blockTrade(1)).expires_at).toBe(301_000);
  expect(setExpiryTimestamp(blockTrade(1, { expires_at: 5 })).expires_at).toBe(5);
});

// Only a rejection by the other side ends a trade, and not while the own state is "initial". A
// missing counterparty state counts as pending.
test.each([
  ['initial', 'rejected', true],
  ['approved', undefined, true],
  ['approved', 'initial', true],
  ['approved', 'rejected', false],
])('own state %s with %s on the other side is pending: %s', (own, other, expected) => {
  const counterparty_state = other === undefined ? undefined : { value: other };
  expect(isBlockTradePending({ state: { value: own }, counterparty_state })).toBe(expected);
});

test('a list takes new trades only while they are pending', () => {
  const done = { state: { value: 'approved' }, counterparty_state: { value: 'rejected' } };
  const held = [blockTrade(1), blockTrade(2)];
  expect(updateTradeList(held, blockTrade(3, done))).toEqual(held);
  expect(updateTradeList(held, blockTrade(3))).toEqual([blockTrade(3), ...held]);
  // A held trade is replaced in its place even when it is no longer pending.
  expect(updateTradeList(held, blockTrade(2, done))).toEqual([blockTrade(1), blockTrade(2, done)]);
});

/**
 * The only leg with a `combo_id`. It has to come first in its case, as the name is read from the
 * first trade.
 */
const call = leg('BTC-27JUN25-50000-C', 'BTC-CS-27JUN25-50000_60000');
const put = leg('BTC-27JUN25-50000-P');
const future = leg('BTC-27JUN25');
const perpetual = leg('BTC-PERPETUAL');

test.each([
  ['a single future hedges the others', [call, future, put], [call, put], future, call.combo_id],
  ['two futures are legs like all', [put, future, perpetual], [put, future, perpetual], undefined, ''],
  ['a single trade names the whole', [future], [future], undefined, 'BTC-27JUN25'],
])('%s', (_, trades, legs, hedgeLeg, comboId) => {
  const transformed = getTransformedBrokerTrade(blockTrade(1, { trades }));
  // `toEqual` treats undefined fields as absent, so `trades` must be gone, and `hedgeLeg` may be
  // missing where none is expected.
  expect(transformed).toEqual({
    ...blockTrade(1),
    expires_at: 301_000,
    combo_id: comboId,
    legs,
    hedgeLeg,
    trades: undefined,
  });
});
