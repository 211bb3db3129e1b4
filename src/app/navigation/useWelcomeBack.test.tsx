import { act, renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { createTestStore } from '../../store/testing/createTestStore';
import { account } from '../../store/testing/records';
import { userAsyncActions } from '../../store/thunks/userAsyncActions';
import { toastsSelector } from '../../store/toasts/toastsSlice';
import { userActions } from '../../store/user/userSlice';
import { useWelcomeBack } from './useWelcomeBack';

test('a user who logged in is greeted once, when the login before is known', async () => {
  jest.useFakeTimers();
  const login = {
    log: 'success',
    timestamp: Date.UTC(2026, 0, 2, 3, 4, 5),
    ip: '10.0.0.1',
    city: 'Riga',
    country: 'LV',
  };
  const { store } = createTestStore({
    'private/get_account_summaries': account(5),
    'private/get_access_log': { data: [{ ...login, timestamp: 0 }, login] },
  });
  const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;
  renderHook(useWelcomeBack, { wrapper });
  const greetings = () => {
    act(() => jest.advanceTimersByTime(100));
    return toastsSelector(store.getState()).map(({ data }) => data.bottomText);
  };

  await act(() => store.dispatch(userAsyncActions.fetchAccountSummary()));
  act(() => store.dispatch(userActions.setShowWelcomeMessage(true)));
  expect(greetings()).toEqual([]);

  await act(() => store.dispatch(userAsyncActions.fetchLastLoginInfo()));
  await act(() => store.dispatch(userAsyncActions.fetchLastLoginInfo()));
  expect(greetings()).toEqual([
    expect.stringMatching(
      /^Welcome back, \w+! Your last login was on 2026-01-02 03:04 UTC from 10.0.0.1 near Riga, LV.$/,
    ),
  ]);
});
