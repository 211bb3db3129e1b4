import { useMemo } from 'react';
import type { InstrumentRecord } from '../../api-client/types/instruments';
import { type InstrumentNameParts, ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { useAppSelector } from '../../store/hooks';
import { futuresForCurrencyPairSelector } from '../../store/selectors/inventorySelectors';

const isFutureKind = ({ isOption, isSpot, isCombo }: InstrumentNameParts) => !isOption && !isSpot && !isCombo;

/** All expiries of a future, itself included, in the order of the inventory. Other instruments have none. */
export function useSiblingFutures(instrumentName: string): InstrumentRecord[] {
  const parts = ZolvantTypes.splitInstrument(instrumentName);
  const futures = useAppSelector((state) => futuresForCurrencyPairSelector(state, parts?.currency ?? ''));
  const { base_currency: base, quote_currency: quote } = parts && isFutureKind(parts) ? parts : {};
  // Siblings get the same array, so that a switch between them doesn't re-render their list
  return useMemo(
    () =>
      Object.values(futures).filter(
        ({ base_currency, quote_currency }) => base && base_currency === base && quote_currency === quote,
      ),
    [futures, base, quote],
  );
}
