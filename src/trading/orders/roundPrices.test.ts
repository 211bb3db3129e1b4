import type { InstrumentRecord } from '../../api-client/types/instruments';
import { InstrumentsMap } from '../../model/instruments/InstrumentsMap';
import { roundPrices } from './roundPrices';

const STRADDLE = 'BTC-STRD-28JUN24-70000';

test('the limit price of a straddle is never 0, and a market order keeps its 0', () => {
  InstrumentsMap.setInstruments({
    [STRADDLE]: { instrument_name: STRADDLE, kind: 'option_combo', tick_size: 0.0001 } as InstrumentRecord,
  });
  expect(roundPrices({ type: 'limit', price: 0 }, STRADDLE).price).toBe(0.0002);
  expect(roundPrices({ type: 'market_limit', price: 0 }, STRADDLE).price).toBe(0);
  expect(roundPrices({}, STRADDLE)).toEqual({});
});
