import { weakMapMemoize } from '@reduxjs/toolkit';
import { useMemo } from 'react';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { useAppSelector } from '../../store/hooks';
import { positionsSelector } from '../../store/selectors/userSelectors';
import type { UserState } from '../../store/user/UserState';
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

/**
 * The sign of each position's size, by instrument. Margins and profits of positions change all the time, and dozens of
 * tabs would render for each change.
 */
const getSigns = weakMapMemoize((positions: UserState['positions']) =>
  Object.fromEntries(Object.values(positions).map(({ instrument_name, size }) => [instrument_name, Math.sign(size)])),
);

/** The names of the user's long and short positions in an expiry, or in one of its strikes. */
export function usePositionsIndicator(
  currencyPair: PositionFilter['currencyPair'],
  expiry: PositionFilter['expiry'],
  optionType: PositionFilter['optionType'],
  productType: PositionFilter['productType'],
  strike?: PositionFilter['strike'],
  showAllProductTypes?: boolean,
): { positive: string[]; negative: string[] } {
  const signs = useAppSelector((state) => getSigns(positionsSelector(state)));
  return useMemo(() => {
    const isOneExpiry = currencyPair === 'ALL' && !strike;
    const text = isOneExpiry ? expiry : [currencyPair, expiry, strike].filter(Boolean).join('-');
    const matching = Object.keys(signs).filter((name) => {
      if (!containsExpiry(name, text, Boolean(strike))) return false;
      if (showAllProductTypes) return true;
      const type = ZolvantTypes.splitInstrument(name)?.option_type;
      return productType === 'option' ? type && (!optionType || type === optionType) : !type;
    });
    const withSign = (sign: number) => matching.filter((name) => signs[name] === sign);
    return { positive: withSign(1), negative: withSign(-1) };
  }, [signs, currencyPair, expiry, optionType, productType, strike, showAllProductTypes]);
}
