import { renderHook } from '@testing-library/react';
import { usePrevious } from './usePrevious';

test('the old value shows in the drawing of a change, the new one from the next drawing on', () => {
  const { result, rerender } = renderHook(usePrevious<string>, { initialProps: 'BTC' });
  const seen = [result.current];
  for (const value of ['BTC', 'ETH', 'ETH', 'BTC']) {
    rerender(value);
    seen.push(result.current);
  }
  expect(seen).toEqual([undefined, 'BTC', 'BTC', 'ETH', 'ETH']);
});
