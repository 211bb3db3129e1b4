/*
 * Runs the hook in a test app whose answers are a plain object. The test changes that object
 * between requests and follows the hook's result from before the keys load until their assignments
 * are complete.
 */
import { act, renderHook } from '@testing-library/react';
import { account } from '../store/testing/records';
import { userAsyncActions } from '../store/thunks/userAsyncActions';
import { createTestApp } from '../testing/createTestApp';
import { useIsMandatoryTfaCompliant } from './useIsMandatoryTfaCompliant';

test('keys count as missing only once they have loaded', async () => {
  const answers: Record<string, unknown> = {
    'private/get_account_summaries': { ...account(5), mandatory_tfa: true },
  };
  const app = createTestApp(answers);
  const { result } = renderHook(() => useIsMandatoryTfaCompliant(), app);
  // Each argument is one key, given as its list of assignments. Without arguments the list loads
  // but is empty, which is not the same as not loaded.
  const load = async (...keys: string[][]) => {
    answers['private/list_security_keys'] = keys.map((assignments, id) => ({
      id,
      timestamp: id,
      assignments: assignments.map((assignment) => ({ assignment })),
    }));
    await act(async () => void (await app.store.dispatch(userAsyncActions.fetchSecurityKeys())));
    return result.current;
  };
  await act(async () => void (await app.store.dispatch(userAsyncActions.fetchAccountSummary())));
  // The account demands the keys, but they have not been fetched yet.
  expect(result.current).toBe(true);
  expect(await load()).toBe(false);
  expect(await load(['login', 'account'])).toBe(false);
  expect(await load(['login', 'account'], ['wallet'])).toBe(true);
});
