import { act, renderHook } from '@testing-library/react';
import { getCalendars } from 'expo-localization';
import { useLocalFormat } from './useLocalFormat';

jest.mock('expo-localization', () => ({ getCalendars: jest.fn() }));

const returnIn = (timeZone: string) => {
  jest.mocked(getCalendars).mockReturnValue([{ timeZone } as never]);
  act(() => void document.dispatchEvent(new Event('visibilitychange')));
};

const WINTER = '2024-12-31T16:05:09.007Z';
const SUMMER = '2024-06-30T23:59:59.999Z';

test.each([
  ['Asia/Tokyo', WINTER, '2025-01-01 01:05:09.007'],
  ['Asia/Kathmandu', WINTER, '2024-12-31 21:50:09.007'],
  ['America/New_York', WINTER, '2024-12-31 11:05:09.007'],
  ['America/New_York', SUMMER, '2024-06-30 19:59:59.999'],
  ['Europe/London', SUMMER, '2024-07-01 00:59:59.999'],
  ['Asia/Tokyo', 'no date', 'Invalid Date'],
])('in %s, %s is %s', (timeZone, time, expected) => {
  returnIn(timeZone);
  const { result } = renderHook(useLocalFormat);
  expect(result.current(time, 'YYYY-MM-DD HH:mm:ss.SSS')).toBe(expected);
});

test('follows the phone to another time zone, known to the engine or not', () => {
  returnIn('Asia/Tokyo');
  const { result } = renderHook(() => useLocalFormat()(WINTER, 'HH:mm'));
  returnIn('Pacific/Honolulu');
  expect(result.current).toBe('06:05');
  returnIn('Moon/Tranquility');
  expect(result.current).toBe(new Date(WINTER).toTimeString().slice(0, 5));
});
