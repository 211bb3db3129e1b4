import { type PropsWithChildren, useEffect, useMemo, useState } from 'react';
import { throttle } from '../../../live/throttle';
import { useTickers } from '../../../live/useTickers';
import { getTimestampFromExpiryString } from '../../../model/instruments/expiryCodes';
import { formatStrike } from '../../../model/instruments/strikes';
import type { ExpectedMove } from '../types';
import { calculateExpectedMoveDown, calculateExpectedMoveUp } from './calculateExpectedMove';
import { findBracketingStrikes } from './findBracketingStrikes';
import { ExpectedMoveContext } from './useExpectedMove';

type ExpectedMoveProviderProps = PropsWithChildren<{
  /** Ascending */
  strikes: readonly number[];
  /** As at the start of the options' names */
  currencyPair: string;
  /** An expiry code, empty while none is chosen */
  expiryString: string;
}>;

/** ms between two updates that re-render the whole chain */
const INTERVAL = 1000;

/**
 * Computes the expected move from the underlying price, which the rows report, and the volatilities of the strikes
 * around it.
 */
export function ExpectedMoveProvider({ strikes, currencyPair, expiryString, children }: ExpectedMoveProviderProps) {
  const chain = `${currencyPair}-${expiryString}`;
  const [reported, setReported] = useState({ chain, price: 0 });
  const price = reported.chain === chain ? reported.price : 0;
  const setUnderlyingPrice = useMemo(
    () =>
      throttle((next: number) => {
        setReported((before) => (before.chain === chain && before.price === next ? before : { chain, price: next }));
      }, INTERVAL),
    [chain],
  );
  useEffect(() => setUnderlyingPrice.cancel, [setUnderlyingPrice]);

  const { lowerStrike = 0, upperStrike = 0 } = (price && findBracketingStrikes(strikes, price)) || {};
  const nameCall = (strike: number) => `${chain}-${formatStrike(strike)}-C`;
  const tickers = useTickers(lowerStrike ? [nameCall(upperStrike), nameCall(lowerStrike)] : [], {
    updateInterval: INTERVAL,
  });
  const lowerStrikeVolatility = useLastKnown(tickers[nameCall(lowerStrike)]?.mark_iv, chain);
  const upperStrikeVolatility = useLastKnown(tickers[nameCall(upperStrike)]?.mark_iv, chain);

  const value = useMemo((): ExpectedMove => {
    if (!price || !lowerStrikeVolatility || !upperStrikeVolatility) {
      return { expectedMoveUp: 0, expectedMoveDown: 0, underlyingPrice: 0, setUnderlyingPrice };
    }
    const options = {
      lowerStrike,
      upperStrike,
      lowerStrikeVolatility,
      upperStrikeVolatility,
      expirationTimestamp: getTimestampFromExpiryString(expiryString),
      underlyingPrice: price,
    };
    return {
      expectedMoveUp: calculateExpectedMoveUp(options),
      expectedMoveDown: calculateExpectedMoveDown(options),
      underlyingPrice: price,
      setUnderlyingPrice,
    };
  }, [price, lowerStrike, upperStrike, lowerStrikeVolatility, upperStrikeVolatility, expiryString, setUnderlyingPrice]);

  return <ExpectedMoveContext value={value}>{children}</ExpectedMoveContext>;
}

/** Keeps the last value until the ticker of another strike arrives, so that the marker doesn't flicker. */
function useLastKnown(value: number | undefined, chain: string): number | undefined {
  const [known, setKnown] = useState({ chain, value });
  if (value !== undefined && (known.chain !== chain || known.value !== value)) setKnown({ chain, value });
  return value ?? (known.chain === chain ? known.value : undefined);
}
