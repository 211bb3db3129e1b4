/*
 * Runs the hook against a test store and reads the toasts from it, to show that the greeting waits
 * for the access log and isn't repeated.
 */
import { act, renderHook } from '@testing-library/react';
import { userAsyncActions } from '../../store/thunks/userAsyncActions';
import { toastsSelector } from '../../store/toasts/toastsSlice';
import { userActions } from '../../store/user/userSlice';
import { createTestApp } from '../../testing/createTestApp';
import { useWelcomeBack } from './useWelcomeBack';

test('a user who logs in is greeted once, as soon as their previous login is known', async () => {
  jest.useFakeTimers();
  const login = {
    log: 'success',
    timestamp: Date.UTC(2026, 0, 2, 3, 4, 5),
    ip: '10.0.0.1',
    city: 'Riga',
    country: 'LV',
  };
  // The greeting must describe the second entry. The first has a timestamp of 0, which the hook
  // would treat as no login at all.
  const app = createTestApp({
    'private/get_access_log': { data: [{ ...login, timestamp: 0 }, login] },
  });
  renderHook(useWelcomeBack, app);
  const { store } = app;
  const greetings = () => {
    act(() => jest.advanceTimersByTime(100));
    return toastsSelector(store.getState()).map(({ data }) => data.bottomText);
  };

  await app.logIn();
  act(() => store.dispatch(userActions.setShowWelcomeMessage(true)));
  // The welcome is awaited by now, but no previous login is known.
  expect(greetings()).toEqual([]);

  await act(() => store.dispatch(userAsyncActions.fetchLastLoginInfo()));
  // Fetching again must not add a second toast, as the first greeting has cleared the flag.
  await act(() => store.dispatch(userAsyncActions.fetchLastLoginInfo()));
  expect(greetings()).toEqual([
    expect.stringMatching(
      /^Welcome back, \w+! Your last login was on 2026-01-02 03:04 UTC from 10.0.0.1 near Riga, LV.$/,
    ),
  ]);
});
