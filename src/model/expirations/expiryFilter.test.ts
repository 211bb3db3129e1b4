/*
 * Checks how expiry filters select instruments and combos, and how codes and product kinds are
 * turned into filter values. Instruments are registered first, because the filter compares expiry
 * times that it looks up by name.
 */
import type { InstrumentRecord } from '../../api-client/types/instruments.ts';
import { InstrumentsMap } from '../instruments/InstrumentsMap.ts';
import { type ExpiryFilter, filterByExpiry, getExpiryFilterTimes, getExpiryKind } from './expiryFilter.ts';

/**
 * Months count from 0, so 11 is December.
 */
const december = Date.UTC(2024, 11, 27, 8);

test('a list is filtered by expiry, combos by their legs', () => {
  const names = ['BTC-27DEC24', 'BTC-PERPETUAL', 'BTC-28MAR25'];
  const times = [december, 32503708800000, Date.UTC(2025, 2, 28, 8)];
  InstrumentsMap.setInstruments(
    Object.fromEntries(
      names.map((name, i) => [name, { expiration_timestamp: times[i], instrument_name: name } as InstrumentRecord]),
    ),
  );
  // The last two names pass only "ALL": the XYZ combo yields no matching leg, and ETH-27DEC24
  // isn't registered.
  const all = [...names, 'BTC-FS-27DEC24_PERP', 'BTC-FS-28MAR25_27DEC24', 'BTC-XYZ-27DEC24-1_2', 'ETH-27DEC24'];
  const passing = (expiry: ExpiryFilter) =>
    all.filter((instrument_name) => filterByExpiry(expiry)({ instrument_name }));

  expect(passing('ALL')).toEqual(all);
  expect(passing('PERPETUAL')).toEqual(['BTC-PERPETUAL', 'BTC-FS-27DEC24_PERP']);
  // The second spread passes through its second leg.
  expect(passing(december)).toEqual(['BTC-27DEC24', 'BTC-FS-27DEC24_PERP', 'BTC-FS-28MAR25_27DEC24']);
});

test('expiry codes become times, without perpetuals', () => {
  expect(getExpiryFilterTimes(['27DEC24', 'PERPETUAL', '28MAR25'])).toEqual([december, Date.UTC(2025, 2, 28, 8)]);
  expect(['SPOT', 'COMBO', 'FUTURES_SPREADS', 'OPTION'].map(getExpiryKind)).toEqual(['any', 'any', 'future', 'option']);
});
