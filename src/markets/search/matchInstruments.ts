/*
 * Filters candidates by a typed text and a kind, ignoring case, and shapes the result for a list.
 * A single kind gives the bare matches in their given order; "all" groups the matches under
 * translated titles.
 */
import type { InstrumentRecord } from '../../api-client/types/instruments';
import { t } from '../../i18n/translate';
import type { ComboDetailsRecord } from '../../store/inventory/InventoryState';

export type Candidate =
  { type: 'future' | 'spot'; data: InstrumentRecord } | { type: 'futureSpread'; data: ComboDetailsRecord };

export type SearchKind = 'all' | Candidate['type'];

export type SearchEntry = Candidate | { type: 'section'; title: string };

export const nameOfCandidate = (candidate: Candidate): string =>
  candidate.type === 'futureSpread' ? candidate.data.instrumentName : candidate.data.instrument_name;

/**
 * The candidates of a kind whose name, or that of one of their legs, contains the query. For "all", they are in
 * sections by kind.
 */
export function matchInstruments(candidates: readonly Candidate[], query: string, kind: SearchKind): SearchEntry[] {
  // Every name contains the empty string, so without this an empty query would match all
  // candidates of the kind.
  if (!query) return [];
  // The list shows ETH_BTC as ETH/BTC
  const text = query.toLowerCase().replace('/', '_');
  const matches = candidates.filter((candidate) => {
    // No leg after the second is searched. "perpetual" finds BTC-FS-27JUN25_PERP through its leg
    // BTC-PERPETUAL.
    const legs = candidate.type === 'futureSpread' ? candidate.data.legs.slice(0, 2) : [];
    const names = [nameOfCandidate(candidate), ...legs.map(({ instrument_name }) => instrument_name)];
    return (kind === 'all' || kind === candidate.type) && names.some((name) => name.toLowerCase().includes(text));
  });
  if (kind !== 'all') return matches;

  // This order is the order of the sections, whatever the order of the candidates; a kind without
  // matches gets no title.
  const sections = [
    { type: 'spot', title: t('FuturesScreen.Spot') },
    { type: 'future', title: t('FuturesScreen.Futures') },
    { type: 'futureSpread', title: t('FuturesScreen.Spreads') },
  ];
  return sections.flatMap(({ type, title }) => {
    const ofType = matches.filter((match) => match.type === type);
    return ofType.length ? [{ type: 'section', title } as const, ...ofType] : [];
  });
}
