/*
 * Covers which events are filtered out as connection noise, and the path of an uncaught rejection
 * from the window's event to the request that reports it.
 */
import { type CrashEvent, filterCrashEvent } from './filterCrashEvent';
import { reportFailure, startCrashReports } from './startCrashReports';

// Messages are compared with the noise texts by case and in full: "JSON Parse error" passes
// because it lacks the colon. Events with an error go through a separate check of network
// failures.
test.each<[CrashEvent, isSent: boolean]>([
  [{ message: 'a Stream end encountered b' }, false],
  [{ message: 'network request failed' }, true],
  [{ message: 'JSON Parse error' }, true],
  [{ message: 'JSON Parse error: <' }, false],
  [{ error: { message: 'TypeError: Network request failed' } }, false],
  [{ error: { message: 'fetch failed: timeout' } }, false],
  [{ error: { message: 'Socket is not connected' } }, true],
  [{}, true],
])('%j', (event, isSent) => {
  expect(filterCrashEvent(event)).toBe(isSent ? event : null);
});

test('a failure that nobody caught is reported to the address of the build, connection noise is not', () => {
  jest.spyOn(console, 'debug').mockImplementation(() => {});
  const post = jest.fn(async () => ({ status: 200 }));
  Object.assign(globalThis, { fetch: post });
  // A plain event with a reason attached is enough, as the watcher reads nothing else from it.
  const crash = (message: string) => {
    window.dispatchEvent(Object.assign(new Event('unhandledrejection'), { reason: new Error(message) }));
  };
  // Returns before it sets a sender or listens to the window, so neither of the next two failures
  // leaves a trace.
  startCrashReports('');
  crash('unheard');
  reportFailure({ message: 'unheard' });
  // The part before the @ becomes the bearer key, the rest the address of the request.
  startCrashReports('https://key@crashes.example/17');
  crash('Network request failed');
  crash('broken');
  // Nothing has to be awaited first, since the sender reaches `fetch` synchronously.
  expect(post.mock.calls).toEqual([
    [
      'https://crashes.example/17',
      expect.objectContaining({
        headers: expect.objectContaining({ Authorization: 'Bearer key' }),
        body: expect.stringContaining('"message":"broken"'),
      }),
    ],
  ]);
});
