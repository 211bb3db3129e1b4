import { renderHook } from '@testing-library/react';
import { reportUnlessClaimed } from '../errors/failureReports';
import { createTestApp } from '../testing/createTestApp';
import { passTime } from '../testing/passTime';
import { useIsomorphicEffect } from './useIsomorphicEffect';
import { useLoaded } from './useLoaded';
import { useRetry } from './useRetry';

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'error').mockImplementation(() => {});
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('a load that fails is repeated until it succeeds, and the user reads of it once', async () => {
  const toasts: string[] = [];
  const answers = [11051, 11051, 11051, 'here'];
  const load = async () => {
    const answer = answers.shift();
    if (typeof answer !== 'number') return answer;
    const error = { code: answer, message: 'maintenance' };
    reportUnlessClaimed(error, 'System is under maintenance.', (text) => toasts.push(text));
    throw error;
  };
  const { result } = renderHook(
    () => {
      const loaded = useLoaded(load, [], { failure: 'Not loaded' });
      useIsomorphicEffect(() => void loaded.reload(), [loaded.reload]);
      useRetry(loaded);
      return loaded.value;
    },
    { wrapper: createTestApp().wrapper },
  );
  await passTime(34_000);
  expect(result.current).toBeUndefined();
  await passTime(2_000);
  expect(result.current).toBe('here');
  expect(toasts).toEqual(['System is under maintenance.']);
});
