import { renderHook } from '@testing-library/react';
import type { LayoutChangeEvent } from 'react-native';
import { StripContext } from './StripContext';
import { useFullView } from './useFullView';

test('a chosen item comes into view where it ends up, but a neighbour that grows a little scrolls nothing', () => {
  const reveal = jest.fn();
  const { result, rerender } = renderHook(({ isChosen }) => useFullView(isChosen), {
    initialProps: { isChosen: false },
    wrapper: ({ children }) => <StripContext value={reveal}>{children}</StripContext>,
  });
  const place = (x: number) => result.current({ nativeEvent: { layout: { x, width: 60 } } } as LayoutChangeEvent);
  place(150);
  expect(reveal).not.toHaveBeenCalled();
  rerender({ isChosen: true });
  // The items before it have gone
  place(0);
  expect(reveal).toHaveBeenLastCalledWith({ x: 0, width: 60 });

  reveal.mockClear();
  place(6);
  expect(reveal).not.toHaveBeenCalled();
});
