import { NavigationContext } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { TimeCounter } from './TimeCounter';

type Navigation = NonNullable<ComponentProps<typeof NavigationContext>['value']>;

const NOW = 1_800_000_000_000;
const SECOND = 1000;

const listeners: Record<string, () => void> = {};
const navigation = {
  isFocused: () => true,
  addListener: (event: string, listener: () => void) => {
    listeners[event] = listener;
    return () => {};
  },
} as unknown as Navigation;

const counter = (secondsLeft: number, props: Partial<ComponentProps<typeof TimeCounter>> = {}) => (
  <NavigationContext value={navigation}>
    <TimeCounter testID="counter" expirationTimestamp={NOW + secondsLeft * SECOND} {...props} />
  </NavigationContext>
);
const shown = () => screen.getByTestId('counter').textContent;
const pass = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * SECOND));

beforeEach(() => {
  jest.useFakeTimers({ now: NOW });
});

test.each([
  [30, {}, '00:00:30'],
  [3660.5, {}, '01:01:00'],
  [3900, { hideHours: true }, '05:00'],
  [100 * 3600, {}, '100:00:00'],
  [-5, {}, '00:00:00'],
])('%d seconds with %j show as %s', (secondsLeft, props, text) => {
  render(counter(secondsLeft, props));
  expect(shown()).toBe(text);
});

test('an expiry that changes shows at once, however often it changes', () => {
  const { rerender } = render(counter(30));
  for (const secondsLeft of [40, 50, 60]) {
    pass(0.9);
    rerender(counter(secondsLeft));
  }
  expect(shown()).toBe('00:00:57');
  pass(2);
  expect(shown()).toBe('00:00:56');
});

test('a screen that gets the focus back shows the current time', () => {
  render(counter(30));
  act(() => listeners.blur?.());
  pass(10);
  expect(shown()).toBe('00:00:30');
  act(() => listeners.focus?.());
  expect(shown()).toBe('00:00:20');
});

test('the expiry is reported when it comes and once a second from then on', () => {
  const onExpired = jest.fn();
  const { rerender } = render(counter(2, { onExpired }));
  pass(1);
  expect(onExpired).not.toHaveBeenCalled();
  for (const second of [1, 1, 1]) pass(second);
  expect(onExpired).toHaveBeenCalledTimes(3);
  rerender(counter(2, { onExpired: () => onExpired() }));
  expect(onExpired).toHaveBeenCalledTimes(3);

  rerender(counter(30, { onExpired }));
  pass(3);
  expect(onExpired).toHaveBeenCalledTimes(3);
});
