/*
 * Runs the notes hook in a test app whose key-value store is the variable `stored`. Reads go
 * through a fake reply to the get request, and writes through a replaced client method. Two flags
 * make either of them fail, so each test sets its flags before it calls `start`.
 */
import { act, renderHook } from '@testing-library/react';
import { createTestApp } from '../../testing/createTestApp';
import { until } from '../../testing/until';
import { useBlockRfqUserInfoNotes } from './useBlockRfqUserInfoNotes';

const NOT_CARRIED_OUT = 'Your request was not carried out. Please try again.';

let stored: Record<string, string>;
let isReadable: boolean;
let isWritable: boolean;

/**
 * Logs in before the hook is rendered, so its first load already has a user.
 */
async function start() {
  const refuse = () => {
    throw { code: 10028, message: 'too_many_requests' };
  };
  const app = createTestApp({ '/private/kv/get': () => (isReadable ? JSON.stringify(stored) : refuse()) });
  // Takes the whole value as the new store without merging, so notes that the hook leaves out are
  // lost here too.
  app.client.saveToKeyValueStore = async (_, value) => {
    if (!isWritable) refuse();
    stored = value as typeof stored;
  };
  await app.logIn();
  const { result } = renderHook(useBlockRfqUserInfoNotes, app);
  const toasts = () => app.store.getState().toasts.toasts.map(({ data }) => data.bottomText);
  return { result, toasts, save: (id: number, note: string) => act(() => result.current.saveUserNote(id, note)) };
}

// Each test gets a fresh record, since the tests replace `stored`.
beforeEach(() => {
  stored = { 1: 'desk', 2: 'trader' };
  [isReadable, isWritable] = [true, true];
  for (const level of ['info', 'error'] as const) jest.spyOn(console, level).mockImplementation(() => {});
});
afterEach(() => jest.restoreAllMocks());

test('saving a note keeps those that were added since the notes were loaded', async () => {
  const { result, save } = await start();
  await until(() => result.current.notes[1]);
  // Changes the store behind the hook's back. The hook's own copy still lacks note 3, so a save
  // built on that copy would drop it.
  stored = { ...stored, 3: 'from another phone' };
  expect(await save(2, 'new')).toBe(true);
  expect(stored).toEqual({ 1: 'desk', 2: 'new', 3: 'from another phone' });
  expect(result.current.notes).toEqual(stored);
});

test.each([
  ['read', false, true],
  ['saved', true, false],
])('when the notes can not be %s, all of them stay, and the user is told', async (_, canRead, canWrite) => {
  [isReadable, isWritable] = [canRead, canWrite];
  const { save, toasts } = await start();
  expect(await save(2, 'new')).toBe(false);
  expect(stored).toEqual({ 1: 'desk', 2: 'trader' });
  await until(() => toasts().length);
  // Exactly one toast is expected, even where the hook's first load fails as well as the save.
  expect(toasts()).toEqual([NOT_CARRIED_OUT]);
});
