/*
 * Checks which figures an order offers for editing and which values count as valid, mainly for
 * combos, whose prices may be zero or negative.
 */
import type { OrderRecord } from '../../api-client/types/orders';
import { areValid, getOrderFigures } from './orderFigures';

const SPREAD = 'BTC-FS-27DEC24_PERP';
const stop = { instrument_name: SPREAD, order_type: 'stop_limit', amount: 10 } as OrderRecord;

test('a stop order of a combo can be edited whatever the sign of its prices', () => {
  for (const prices of [
    { price: 0, trigger_price: 5 },
    { price: -12.5, trigger_price: -10 },
  ]) {
    const figures = getOrderFigures({ ...stop, ...prices });
    expect(figures).toEqual({ amount: 10, ...prices });
    expect(areValid(figures, SPREAD)).toBe(true);
  }
  // A market price isn't a figure, so the price key is absent.
  expect(getOrderFigures({ ...stop, price: 'market_price', trigger_price: 5 })).toEqual({
    amount: 10,
    trigger_price: 5,
  });
  expect(areValid({ amount: 10, trigger_price: -10 }, 'BTC-PERPETUAL')).toBe(false);
  // Only prices may be negative or zero, so the amount of 0 fails here, not the price.
  expect(areValid({ amount: 0, price: -10 }, SPREAD)).toBe(false);
});
