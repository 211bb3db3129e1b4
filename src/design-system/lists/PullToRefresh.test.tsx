/*
 * Pulls the list by calling the handler that a mocked RefreshControl has captured, then checks how
 * long the spinner stays, how often the screen's own load ran, and whether a haptic or an error
 * toast followed. The cases vary the server's answers, the `onRefresh` handler and the login.
 * `control` links the two sides: rendering writes the props into it, and the test reads them from
 * there.
 */
import { act, render } from '@testing-library/react';
import { t } from '../../i18n/translate';
import { playSuccessHaptic } from '../../platform/haptics/haptics';
import { createTestApp } from '../../testing/createTestApp';
import { passTime } from '../../testing/passTime';
import { PullToRefresh } from './PullToRefresh';

jest.mock('../../platform/haptics/haptics', () => ({ playSuccessHaptic: jest.fn(async () => {}) }));

/**
 * Each render of the mock copies its props into this same object, so `control.refreshing` follows
 * the component's state.
 */
const control: { refreshing?: boolean; onRefresh?: () => void } = {};
jest.mock('../../platform/refresh/RefreshControl', () => ({
  RefreshControl: (props: typeof control) => {
    Object.assign(control, props);
    return null;
  },
}));

const later = (ms: number) => new Promise((done) => setTimeout(done, ms));

const loaded = {
  'private/get_open_orders': [],
  'private/get_positions': [],
};
/**
 * Returns a function that throws, so that building the table of cases doesn't throw by itself.
 */
const refusal = (code: number) => () => {
  throw { code, message: 'refused' };
};

test.each([
  { name: 'quick work', onRefresh: () => later(300), endsAfter: 1500 },
  { name: 'long work', onRefresh: () => later(4000), endsAfter: 4000 },
  {
    name: 'a screen that could not load its own data',
    // A rejection ends the pull without waiting for the 1500 ms minimum, hence the 0 below.
    onRefresh: () => Promise.reject(new Error()),
    endsAfter: 0,
    fails: true,
  },
  { name: 'a list that kept its old rows', onRefresh: async () => false, endsAfter: 0, fails: true },
  {
    name: 'positions that did not load',
    answers: { 'private/get_positions': refusal(10028) },
    endsAfter: 0,
    fails: true,
  },
  {
    name: 'positions that the login may not read',
    answers: { 'private/get_positions': refusal(13021) },
    endsAfter: 1500,
  },
  { name: 'nobody logged in', isLoggedOut: true, endsAfter: 0 },
])('a pull with $name', async ({ answers, onRefresh = async () => {}, isLoggedOut, endsAfter, fails }) => {
  jest.useFakeTimers();
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const app = createTestApp({ ...loaded, ...answers });
  const load = jest.fn(onRefresh);
  if (!isLoggedOut) await app.logIn();
  render(<PullToRefresh onRefresh={load} />, app);
  // Forgets whatever was counted before the pull, earlier cases included.
  jest.mocked(playSuccessHaptic).mockClear();

  await act(async () => {
    control.onRefresh?.();
  });
  // With 1500, the checks fall at 1490 ms, still refreshing, and at 1520 ms, finished. With 0 this
  // block is skipped, and the spinner must be gone within 30 ms.
  if (endsAfter) {
    await passTime(endsAfter - 10);
    expect(control.refreshing).toBe(true);
  }
  await passTime(30);
  expect(control.refreshing).toBe(false);
  // Lets timers that are still pending run out, so that a late haptic or toast would show up in
  // the checks below.
  await passTime(5000);

  // With nobody logged in, the load is skipped but the pull still counts as a success, so one
  // haptic is expected.
  expect(load).toHaveBeenCalledTimes(isLoggedOut ? 0 : 1);
  expect(playSuccessHaptic).toHaveBeenCalledTimes(fails ? 0 : 1);
  expect(app.store.getState().toasts.toasts.map(({ data }) => data)).toEqual(
    fails ? [{ variant: 'error', topText: t('PullToRefresh.error') }] : [],
  );
});
