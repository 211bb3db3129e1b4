/*
 * Tests the hook for a vendor's check with the answer to the request and the check's record under
 * separate control. `startCheck` renders the hook, starts a check and leaves its request pending.
 * Each test then delivers records through `receive` and may settle `answer`, and so decides the
 * order in which address, answer and user actions arrive.
 */
import { act, renderHook } from '@testing-library/react';
import type { VerificationCheckRecord } from '../../api-client/types/verification';
import { createTestApp } from '../../testing/createTestApp';
import { useVendorCheck } from './useVendorCheck';

const START = 'private/initialize_verification';
const pageOf = (url: string): VerificationCheckRecord => ({ status: 'pending', url });

/** Starts a check whose answer is still pending. `receive` delivers the check's records meanwhile. */
async function startCheck(before: VerificationCheckRecord | null = null) {
  const answer = Promise.withResolvers<string>();
  const app = createTestApp({ [START]: () => answer.promise });
  await app.logIn();
  const check = renderHook(({ record }) => useVendorCheck('id', record), {
    ...app,
    initialProps: { record: before },
  });
  const start = () => act(async () => void check.result.current.start({ type: 'id', workflow: 201 }));
  await start();
  return {
    ...app,
    start,
    answer,
    receive: (record: VerificationCheckRecord) => act(async () => check.rerender({ record })),
    // A getter, because each render returns a new object and a stored one would show outdated
    // state.
    get check() {
      return check.result.current;
    },
  };
}

// The address 'old' was there before the start, so it doesn't open the page, but 'new' does. The
// request is never answered here: `isBusy` turns false because the new address settles the race in
// `start`. The second start is ignored while the first is under way, hence one request.
test('the page opens when its address arrives, even before the answer to the start', async () => {
  const app = await startCheck(pageOf('old'));
  await app.start();
  await app.receive({ status: 'pending' });
  expect(app.check).toMatchObject({ isJumioOpen: false, isStarting: true, isUploaded: false });
  await app.receive(pageOf('new'));
  expect(app.check).toMatchObject({ isJumioOpen: true, pageUrl: 'new', isStarting: false, isBusy: false });
  expect(app.sent.filter((method) => method === START)).toHaveLength(1);

  // Once it has been uploaded, closing the page doesn't cancel the check
  await app.receive({ status: 'pending', url: '' });
  // The page stays open although the record has lost its address, as the hook keeps `isJumioOpen`
  // apart from the record.
  expect(app.check).toMatchObject({ isJumioOpen: true, isUploaded: true });
  act(() => expect(app.check.closePage()).toBe(false));
});

// `isOwn` tells whether closing the late page counts as giving up the user's own check. After
// `stopWaiting` the hook still waits, with `opensPage` off, and takes 'late' as its own. A refusal
// or a lost focus ends the wait, so 'late' belongs to nobody here.
test.each<[string, (app: Awaited<ReturnType<typeof startCheck>>) => unknown, isOwn: boolean]>([
  ['the user has stopped waiting', ({ check }) => act(() => check.stopWaiting()), true],
  [
    'the exchange has refused',
    ({ answer }) => act(async () => answer.reject({ code: 11051, message: 'refused' })),
    false,
  ],
  ['the user has opened another screen', ({ setFocus }) => setFocus(false), false],
])('no page opens by itself after %s', async (_, happen, isOwn) => {
  const app = await startCheck();
  jest.spyOn(console, 'info').mockImplementation(() => {});
  await happen(app);
  await app.receive(pageOf('late'));
  // Without the focus `closePage` returns false for any check, so the screen has to be in view
  // again before ownership is tested.
  app.setFocus(true);
  expect(app.check).toMatchObject({ isJumioOpen: false, jumioUrl: 'late' });

  act(() => void app.check.openPage());
  expect(app.check.isJumioOpen).toBe(true);
  act(() => expect(app.check.closePage()).toBe(isOwn));
});
