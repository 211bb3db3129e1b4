import { useEffect } from 'react';
import { useExpectedMove } from './useExpectedMove';

/** Reports the underlying price in a row's ticker to the chain; 0 while there is none. */
export function ExpectedPriceMoveHandler({ underlyingPrice }: { underlyingPrice: number }) {
  const { setUnderlyingPrice } = useExpectedMove();
  useEffect(() => {
    if (underlyingPrice) setUnderlyingPrice(underlyingPrice);
  }, [underlyingPrice, setUnderlyingPrice]);
  return null;
}
