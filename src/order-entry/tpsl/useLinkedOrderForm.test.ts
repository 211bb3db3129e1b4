/*
 * Runs the take profit and stop loss hooks together and checks the order specs that they derive.
 * Missing figures are filled during rendering, so they can be read right after `renderHook`. Later
 * specs have to be read from `result.current` again, while `changeSpec` and `resetState` from the
 * first render keep working.
 */
import { act, renderHook } from '@testing-library/react';
import type { TickerRecord } from '../../api-client/types/instruments';
import { createTestApp } from '../../testing/createTestApp';
import { hasUnfinishedFigure } from '../form-state/hasUnfinishedFigure';
import { useStopLoss } from './useStopLoss';
import { useTakeProfit } from './useTakeProfit';

const start = (instrumentName: string) => {
  // The two prices differ, so that an expected 100.5 proves that the mark price was used.
  const tickerData = { instrument_name: instrumentName, mark_price: 100.5, index_price: 99 } as TickerRecord;
  return renderHook(
    () => ({
      takeProfit: useTakeProfit({ instrumentName, tickerData }),
      stopLoss: useStopLoss({ instrumentName, tickerData }),
    }),
    createTestApp(),
  ).result;
};

// `toEqual` ignores keys that are undefined, so the "limit" spec passes with its unused trigger
// fields. Changing to "take_limit" keeps the entered 120 and fills the trigger price with 100.5.
// The reset sets the price to null, and the next render fills in 100.5 again.
test('prices come from the ticker, and each type fills those that it needs', () => {
  const result = start('BTC-PERPETUAL');
  const { takeProfit, stopLoss } = result.current;
  expect(takeProfit.orderSpec).toEqual({ type: 'limit', price: 100.5, trigger: 'mark_price', reduce_only: true });
  expect(stopLoss.orderSpec).toMatchObject({ type: 'stop_market', price: 0, trigger_price: 100.5 });
  act(() => takeProfit.changeSpec({ orderType: 'take_limit', orderPrice: 120 }));
  expect(result.current.takeProfit.orderSpec).toMatchObject({ price: 120, trigger_price: 100.5 });
  act(() => takeProfit.resetState());
  expect(result.current.takeProfit.orderSpec.price).toBe(100.5);
});

// `reduceOnly` starts as true for spot too; it is the derived spec that turns it into false.
test('spot pairs are triggered by their index, and have no position to reduce', () => {
  const { takeProfit, stopLoss } = start('BTC_USDC').current;
  expect(takeProfit.orderSpec).toMatchObject({ trigger: 'index_price', reduce_only: false });
  expect(stopLoss.orderSpec).toMatchObject({ trigger: 'index_price', reduce_only: false });
});

// The NaN stays in `fields` after the change to "stop_market", but the spec then has a price of 0
// instead.
test('an unfinished figure counts only while its field shows', () => {
  const result = start('BTC-PERPETUAL');
  const { changeSpec } = result.current.stopLoss;
  act(() => changeSpec({ orderType: 'stop_limit', orderPrice: Number.NaN }));
  expect(hasUnfinishedFigure(result.current.stopLoss.orderSpec)).toBe(true);
  act(() => changeSpec({ orderType: 'stop_market' }));
  expect(hasUnfinishedFigure(result.current.stopLoss.orderSpec)).toBe(false);
});

// Without a ticker nothing is filled, so null becomes NaN: in the price of the "limit", and in the
// trigger price of the "stop_market".
test('a price that waits for its first ticker counts as unfinished', () => {
  const options = { instrumentName: 'BTC-PERPETUAL', tickerData: null };
  const { result } = renderHook(() => [useTakeProfit(options), useStopLoss(options)] as const, createTestApp());
  expect(result.current.map(({ orderSpec }) => hasUnfinishedFigure(orderSpec))).toEqual([true, true]);
});
