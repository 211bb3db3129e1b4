import { useMemo } from 'react';
import { useAppSelector } from '../../store/hooks';
import { positionsSelector } from '../../store/selectors/userSelectors';
import { containsExpiry } from './containsExpiry';

export type PositionFilter = {
  /** "ALL", a currency or a pair */
  currencyPair: string;
  /** An expiry code or "PERPETUAL" */
  expiry: string;
  productType: 'future' | 'option';
  optionType?: 'call' | 'put';
  /** As written in instrument names */
  strike?: number | string;
  /** Includes both futures and options */
  showAllProductTypes?: boolean;
};

/** The names of the user's long and short positions in an expiry, or in one of its strikes. */
export function usePositionsIndicator(
  currencyPair: PositionFilter['currencyPair'],
  expiry: PositionFilter['expiry'],
  optionType: PositionFilter['optionType'],
  productType: PositionFilter['productType'],
  strike?: PositionFilter['strike'],
  showAllProductTypes?: boolean,
): { positive: string[]; negative: string[] } {
  const positions = useAppSelector(positionsSelector);
  return useMemo(() => {
    const isOneExpiry = currencyPair === 'ALL' && !strike;
    const text = isOneExpiry ? expiry : [currencyPair, expiry, strike].filter(Boolean).join('-');
    const matching = Object.values(positions).filter(({ instrument_name: name, kind }) => {
      if (!containsExpiry(name, text, Boolean(strike))) return false;
      if (showAllProductTypes) return true;
      return kind === productType && (!optionType || name.endsWith(optionType === 'call' ? 'C' : 'P'));
    });
    const namesOf = (isWanted: (size: number) => boolean) =>
      matching.filter(({ size }) => isWanted(size)).map(({ instrument_name }) => instrument_name);
    return { positive: namesOf((size) => size > 0), negative: namesOf((size) => size < 0) };
  }, [positions, currencyPair, expiry, optionType, productType, strike, showAllProductTypes]);
}
