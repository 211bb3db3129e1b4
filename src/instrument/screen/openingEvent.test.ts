/*
 * Sends instrument names through the real `splitInstrument` before `openingEvent`, so a change to
 * the parsing of names or to the order of the kinds shows up here.
 */
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { openingEvent } from './openingEvent';

test.each([
  ['BTC_USDC-25JUN27-90000-C', 'option_linear'],
  ['BTC-25JUN27-90000-P', 'option'],
  ['BTC_USDC-PERPETUAL', 'future_linear'],
  ['BTCZIVX_USDC-25JUN27', 'future_linear'],
  ['BTC-PERPETUAL', 'future_perpetual'],
  ['BTC-25JUN27', 'future'],
  ['BTC-FS-25JUN27_PERP', 'future_spread'],
  ['BTC_USDC', 'spot'],
  ['BTC-CS-25JUN27-90000_95000', 'option'],
])('%s counts as %s', (name, kind) => {
  // A name that can't be split fails the comparison below, not the call.
  const parts = ZolvantTypes.splitInstrument(name);
  expect(parts && openingEvent(parts)).toBe(`trade_instrument_screen_open_${kind}`);
});
