import { order } from '../testing/records';
import { isOtoco, isOtocoEditable, isQueued, isTriggerOrder } from './orderRules';

test.each([
  ['limit', false],
  ['trailing_stop', true],
  ['one_triggers_other', true],
] as const)('%s is a trigger order: %s', (type, expected) => {
  expect(isTriggerOrder(type)).toBe(expected);
  expect(isTriggerOrder(order('1', { order_type: type }))).toBe(expected);
});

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

test('a group that triggers bit by bit cannot be edited', () => {
  expect(isOtocoEditable(order('1'))).toBe(true);
  expect(isOtocoEditable(order('1', { trigger_fill_condition: 'incremental' }))).toBe(false);
});
