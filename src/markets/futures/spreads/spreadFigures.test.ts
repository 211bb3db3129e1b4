/*
 * Checks how a spread's ticker becomes the text of its row, from the mapping through to the
 * formatted prices and amounts.
 */
import { InstrumentsMap } from '../../../model/instruments/InstrumentsMap';
import { instrument } from '../../../store/testing/records';
import { formatComboDecimalPlaces } from '../../../trading/formatComboDecimalPlaces';
import { mapTickerToListData } from './spreadFigures';

const name = 'BTC-FS-27JUN25_PERP';

test('a spread can have a negative price; a side without offers has none', () => {
  // The formatter looks up the instrument by name, so it has to be registered first. The tick size
  // of 0.01 is what gives prices two decimals.
  InstrumentsMap.setInstruments({ [name]: instrument(name, { tick_size: 0.01, min_trade_amount: 10 }) });
  const ticker = {
    instrument_name: name,
    state: 'open',
    index_price: 1,
    mark_price: -3.25,
    best_bid_price: -12.5,
    best_bid_amount: 2000,
    best_ask_price: 0.5,
    best_ask_amount: 0,
    min_price: 0,
    max_price: 1,
    stats: { high: null, low: null, volume: 0, price_change: null },
  };
  const data = mapTickerToListData(ticker, { [name]: { long: 'BTC-27JUN25', short: 'BTC-PERPETUAL' } });
  const show = (value: number | undefined, type: 'price' | 'amount') => formatComboDecimalPlaces(name, value, type);
  expect([show(data?.best_bid_price, 'price'), show(data?.best_bid_amount, 'amount')]).toEqual(['-12.50', '2,000']);
  // The ticker still carries an ask price of 0.5, but its amount is 0, so the mapping drops the
  // price.
  expect([show(data?.best_ask_price, 'price'), show(data?.best_ask_amount, 'amount')]).toEqual(['-', '-']);
  // Zero is a real price for a spread and must not turn into the dash that stands for a missing
  // one.
  expect(show(0, 'price')).toBe('0.00');
  expect(mapTickerToListData(ticker, {})).toBeUndefined();
});
