/*
 * Runs the order rules against tables of order types and fields. Each order type is tried both
 * bare and inside a whole order, because the rules accept either.
 */
import { order } from '../testing/records';
import { isMarketOrder, isOtoco, isOtocoEditable, isQueued, isTrailingOrder, isTriggerOrder } from './orderRules';

test.each([
  ['limit', []],
  ['market_limit', [isMarketOrder]],
  ['stop_market', [isTriggerOrder, isMarketOrder]],
  ['trailing_take', [isTriggerOrder, isTrailingOrder]],
  ['one_triggers_other', [isTriggerOrder]],
] as const)('what kind of order %s is', (type, expected) => {
  // The filter keeps this sequence, so a row has to list its expected rules as trigger, market,
  // trailing.
  const tests = [isTriggerOrder, isMarketOrder, isTrailingOrder];
  expect(tests.filter((isSuch) => isSuch(type))).toEqual(expected);
  expect(tests.filter((isSuch) => isSuch(order('1', { order_type: type })))).toEqual(expected);
});

// An empty `oto_order_ids` list still makes a group, since `isOtoco` only asks whether the list is
// there.
test.each([
  [{}, false, false],
  [{ oto_order_ids: [] }, true, false],
  [{ oco_ref: 'a' }, true, false],
  [{ oco_ref: '' }, false, false],
  [{ is_secondary_oto: true }, true, true],
  [{ is_secondary_oto: true, primary_order_id: 'p' }, true, false],
])('%j belongs to a group: %s, and waits: %s', (fields, belongs, waits) => {
  expect(isOtoco(order('1', fields))).toBe(belongs);
  expect(isQueued(order('1', fields))).toBe(waits);
});

test('a group that is triggered by each partial fill cannot be edited', () => {
  expect(isOtocoEditable(order('1'))).toBe(true);
  expect(isOtocoEditable(order('1', { trigger_fill_condition: 'incremental' }))).toBe(false);
});
