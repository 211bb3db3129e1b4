/*
 * Follows a spare sheet frame through `SheetHost` with fake timers, from its preparation to its
 * removal.
 */
import { act, render, screen } from '@testing-library/react';
import { SheetHost } from './SheetHost';

test('a prepared frame is out of reach, and is discarded when the height of the window changes', () => {
  jest.useFakeTimers();
  render(<SheetHost preparesSheets />);
  // Longer than the host's 2000 ms wait before it prepares a frame.
  act(() => jest.advanceTimersByTime(3000));
  expect(screen.queryAllByRole('dialog')).toHaveLength(0);
  expect(screen.queryAllByRole('dialog', { hidden: true })).toHaveLength(1);

  Object.defineProperty(document.documentElement, 'clientHeight', { value: 400 });
  act(() => void window.dispatchEvent(new Event('resize')));
  // The wait starts again after the resize, so no new frame exists yet.
  expect(screen.queryAllByRole('dialog', { hidden: true })).toHaveLength(0);
  jest.useRealTimers();
});
