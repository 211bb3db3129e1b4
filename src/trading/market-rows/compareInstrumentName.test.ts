/*
 * Checks the order of instrument names in both directions.
 */
import { compareInstrumentName } from './compareInstrumentName';

test('a perpetual comes before its dated futures, which are sorted by expiry', () => {
  const names = ['ETH-27JUN25', 'BTC-27MAR26', 'BTC-PERPETUAL', 'BTC-3OCT25', 'ETH-PERPETUAL', 'BTC-27JUN25'];
  // Plain text order would put 27MAR26 before 3OCT25, so this list passes only if expiries are
  // compared as dates.
  const sorted = ['BTC-PERPETUAL', 'BTC-27JUN25', 'BTC-3OCT25', 'BTC-27MAR26', 'ETH-PERPETUAL', 'ETH-27JUN25'];
  expect([...names].sort((a, b) => compareInstrumentName(a, b, 'asc'))).toEqual(sorted);
  expect([...names].sort((a, b) => compareInstrumentName(a, b, 'desc'))).toEqual(sorted.reverse());
});
