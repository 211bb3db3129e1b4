/*
 * Checks that `usePrevious` lags one render behind, using repeated values as well as changes.
 */
import { renderHook } from '@testing-library/react';
import { usePrevious } from './usePrevious';

test('the old value shows in the render of a change, the new one from the next render on', () => {
  const { result, rerender } = renderHook(usePrevious<string>, { initialProps: 'BTC' });
  const seen = [result.current];
  // The second 'ETH' changes nothing, yet its render is the first to return 'ETH'.
  for (const value of ['BTC', 'ETH', 'ETH', 'BTC']) {
    rerender(value);
    seen.push(result.current);
  }
  expect(seen).toEqual([undefined, 'BTC', 'BTC', 'ETH', 'ETH']);
});
