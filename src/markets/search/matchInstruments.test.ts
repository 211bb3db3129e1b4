/*
 * Runs matchInstruments over four candidates and compares the section titles and names, in order,
 * with what each query and kind should give.
 */
import { instrument } from '../../store/testing/records';
import { transformComboDetails } from '../../store/thunks/comboDetails';
import { type Candidate, matchInstruments, nameOfCandidate, type SearchKind } from './matchInstruments';

const legs = [
  { instrument_name: 'BTC-27JUN25', amount: 1 },
  { instrument_name: 'BTC-PERPETUAL', amount: -1 },
];
const details = { state: 'active', creation_timestamp: 1, state_timestamp: 1, legs };
const candidates: Candidate[] = [
  { type: 'future', data: instrument('BTC-PERPETUAL') },
  { type: 'future', data: instrument('ETH-27JUN25') },
  { type: 'spot', data: instrument('ETH_BTC') },
  { type: 'futureSpread', data: transformComboDetails({ id: 'BTC-FS-27JUN25_PERP', ...details }) },
];

// "eth/b" finds ETH_BTC because the slash is turned into an underscore. "perpetual" isn't part of
// the spread's own name and matches through its second leg. The blank in "btc " isn't trimmed, so
// no name contains it.
test.each<[string, SearchKind, string[]]>([
  ['btc', 'all', ['Spot', 'ETH_BTC', 'Futures', 'BTC-PERPETUAL', 'Spreads', 'BTC-FS-27JUN25_PERP']],
  ['eth', 'all', ['Spot', 'ETH_BTC', 'Futures', 'ETH-27JUN25']],
  ['eth/b', 'spot', ['ETH_BTC']],
  ['perpetual', 'futureSpread', ['BTC-FS-27JUN25_PERP']],
  ['btc', 'future', ['BTC-PERPETUAL']],
  ['btc ', 'all', []],
  ['', 'all', []],
])('"%s" among %s', (query, kind, expected) => {
  const entries = matchInstruments(candidates, query, kind);
  expect(entries.map((entry) => (entry.type === 'section' ? entry.title : nameOfCandidate(entry)))).toEqual(expected);
});
