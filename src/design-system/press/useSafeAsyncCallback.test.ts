/*
 * Takes one hook instance through a running call, its failure and a later call. The promise is
 * settled by hand, so the test decides how long the first call runs.
 */
import { act, renderHook } from '@testing-library/react';
import { useSafeAsyncCallback } from './useSafeAsyncCallback';

test('calls during a running one are ignored, and a failure is not thrown', async () => {
  const refusal = { code: 10009, message: 'not_enough_funds' };
  const { promise, reject } = Promise.withResolvers<string>();
  const send = jest.fn((_: string) => promise);
  const { result } = renderHook(() => useSafeAsyncCallback(send, []));
  const [call] = result.current;

  let first: Promise<string | undefined> | undefined;
  await act(async () => {
    first = call('first');
    expect(await call('second')).toBeUndefined();
  });
  // The ignored call never reached `send`, and the returned function is still the same one.
  expect([send.mock.calls, result.current]).toEqual([[['first']], [call, true, undefined]]);

  await act(async () => reject(refusal));
  expect(await first).toBeUndefined();
  expect(result.current).toEqual([call, false, refusal]);
  // The lock must be released after a failure too, or this call would be dropped.
  await act(async () => void call('third'));
  expect(send).toHaveBeenCalledTimes(2);
});
