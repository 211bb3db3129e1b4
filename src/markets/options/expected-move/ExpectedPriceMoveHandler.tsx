import { useEffect } from 'react';
import { useExpectedMove } from './useExpectedMove';

/** Reports to the chain the underlying price that a row has heard of, 0 while it has none. */
export function ExpectedPriceMoveHandler({ underlyingPrice }: { underlyingPrice: number }) {
  const { setUnderlyingPrice } = useExpectedMove();
  useEffect(() => {
    if (underlyingPrice) setUnderlyingPrice(underlyingPrice);
  }, [underlyingPrice, setUnderlyingPrice]);
  return null;
}
