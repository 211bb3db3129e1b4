/*
 * Feeds prepared answers to two small hooks, one around useLoaded and one around usePages, and
 * checks when a failed load goes out again. Both hooks call load, which takes the next answer and
 * either returns it or throws it, while the tests move a fake clock through the pauses. The
 * answers, the request count and the toasts are shared by the module, so a test must set its
 * answers before it renders a hook.
 */
import { act, renderHook } from '@testing-library/react';
import { reportUnlessClaimed } from '../errors/failureReports';
import { inventoryActions } from '../store/inventory/inventorySlice';
import { createTestApp } from '../testing/createTestApp';
import { passTime } from '../testing/passTime';
import { useIsomorphicEffect } from './useIsomorphicEffect';
import { useLoaded } from './useLoaded';
import { usePages } from './usePages';

const MAINTENANCE = { code: 11051, message: 'maintenance' };
const LOST = { code: 2, message: 'no_answer', data: { reason: 'connection_lost' } };
const NOT_SENT = { code: 1, message: 'not_connected' };
const FORBIDDEN = { code: 13021, message: 'forbidden' };

let toasts: string[];
let answers: unknown[];
let requests: number;

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'error').mockImplementation(() => {});
  toasts = [];
  requests = 0;
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

/**
 * An object in answers is thrown as an error, and anything else is returned as text. An exhausted
 * list therefore counts as a success with the value 'undefined'.
 */
async function load() {
  requests++;
  const answer = answers.shift();
  if (typeof answer !== 'object') return String(answer);
  // A copy, so that repeated failures are separate error objects even where a test lists the same
  // constant three times.
  const error = { ...answer };
  reportUnlessClaimed(error as typeof MAINTENANCE, 'System is under maintenance.', (text) => toasts.push(text));
  throw error;
}

function useValue() {
  const { value, status, reload } = useLoaded(load, [], { failure: 'Not loaded' });
  useIsomorphicEffect(() => void reload(), [reload]);
  return { value, status };
}

/**
 * Wraps the same load in a page of one row and returns that row as the value, so that both hooks
 * can share the expectations below.
 */
function useList() {
  const options = { failure: 'Not loaded', keyOf: (row: string) => row };
  const { rows, status, refresh } = usePages(async () => ({ rows: [await load()] }), [], options);
  useIsomorphicEffect(() => void refresh(), [refresh]);
  return { value: rows[0], status };
}

test.each([
  ['value', useValue],
  ['list', useList],
])('a %s that fails to load is retried until it succeeds, and the failure is reported once', async (_, useLoad) => {
  answers = [MAINTENANCE, MAINTENANCE, MAINTENANCE, 'here'];
  const { result } = renderHook(useLoad, createTestApp());
  expect(result.current.status).toBe('loading');
  // The pauses are 5, 10 and 20 s, so retries go out at 5, 15 and 35 s. At 34 s the third failure
  // still stands, and the fourth load succeeds before 36 s.
  await passTime(34_000);
  expect(result.current).toEqual({ value: undefined, status: 'failed' });
  await passTime(2_000);
  expect(result.current).toEqual({ value: 'here', status: 'loaded' });
  expect(toasts).toEqual(['System is under maintenance.']);
});

test('a load cut off by a break is retried at once, and waits for the connection', async () => {
  answers = [LOST, 'here'];
  const { result } = renderHook(useValue, createTestApp());
  await passTime(10);
  expect(result.current.value).toBe('here');
});

test('what could not be loaded during a long break is there as soon as the connection is', async () => {
  const app = createTestApp();
  const setConnected = (isConnected: boolean) =>
    act(() => void app.store.dispatch(inventoryActions.setConnectionState(isConnected)));
  setConnected(false);
  answers = [NOT_SENT, NOT_SENT, NOT_SENT, NOT_SENT, 'here'];
  const { result } = renderHook(useValue, app);
  // Loads go out at 0, 5, 15 and 35 s, which makes four. The next would be due 40 s later, so the
  // fifth can come this early just because the connection returned.
  await passTime(36_000);
  expect([requests, result.current.status]).toEqual([4, 'failed']);
  setConnected(true);
  await passTime(10);
  expect(result.current.value).toBe('here');
  // The retry stopped following the store before it loaded, so another break after a success must
  // not cause a sixth request.
  setConnected(false);
  setConnected(true);
  await passTime(300_000);
  expect(requests).toBe(5);
});

test('a load that was refused with the old session goes out again with the renewed one', async () => {
  answers = [{ code: 13009, message: 'unauthorized', data: { reason: 'invalid_token' } }, 'here'];
  const { result } = renderHook(useValue, createTestApp());
  await passTime(6_000);
  expect(result.current.value).toBe('here');
});

test('nothing is repeated that is refused for good, or while another screen has the focus', async () => {
  const app = createTestApp();
  answers = [FORBIDDEN, MAINTENANCE, 'here'];
  const { unmount } = renderHook(useValue, app);
  await passTime(300_000);
  expect(requests).toBe(1);
  unmount();

  const { result } = renderHook(useValue, app);
  await passTime(1_000);
  app.setFocus(false);
  // The retry due after 5 s finds the screen without focus and puts itself off by another 5 s,
  // again and again, without sending anything.
  await passTime(300_000);
  expect(requests).toBe(2);
  app.setFocus(true);
  await passTime(1_000);
  expect(result.current.value).toBe('here');
});
