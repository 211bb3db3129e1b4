import { useIsomorphicEffect } from '../../../startup/live/useIsomorphicEffect';
import { useExpectedMove } from './useExpectedMove';

/** Tells the chain the underlying price that a row has heard of, 0 while it has none. */
export function ExpectedPriceMoveHandler({ underlyingPrice }: { underlyingPrice: number }) {
  const { setUnderlyingPrice } = useExpectedMove();
  useIsomorphicEffect(() => {
    if (underlyingPrice) setUnderlyingPrice(underlyingPrice);
  }, [underlyingPrice, setUnderlyingPrice]);
  return null;
}
