/*
 * Builds an app around a store with prepared answers, and returns the controls with which a test
 * plays the exchange and the user. Subscriptions are kept in local maps instead of going to a
 * server, and `notify`, `lose` and `regain` call the listeners found there. The controls that can
 * make components render do so inside `act`, so the screen is up to date when they're done.
 * `regain` and `logIn` are asynchronous and have to be awaited.
 */
import { NavigationContext } from '@react-navigation/native';
import { act } from '@testing-library/react';
import type { ContextType, PropsWithChildren } from 'react';
import type { SubscribeOptions } from '../api-client/connection/SubscriptionManagers';
import type { TokenSetRecord } from '../api-client/types/tokens';
import { createConfig } from '../config/createConfig';
import { type Answers, createTestStore } from '../store/testing/createTestStore';
import { account } from '../store/testing/records';
import { userAsyncActions } from '../store/thunks/userAsyncActions';
import { userActions } from '../store/user/userSlice';
import { TestProviders } from './TestProviders';

const SESSION: TokenSetRecord = { access_token: 'token', refresh_token: '', expires_in: 900, scope: '' };

type Listener = (notification: { channel: string; data: unknown }) => void;

/**
 * The app's providers, with an exchange whose responses and notifications come from the test. Pass it as the second
 * argument of `render` or `renderHook`. For a real connection, see `startApp`.
 */
export function createTestApp(answers: Answers = {}) {
  // `logIn` later writes into this same `answers` object, so a test shouldn't share one between
  // apps.
  const { store, zolvantClient: client, sent } = createTestStore(answers);
  const config = createConfig();

  const listeners = new Map<string, Map<Listener, SubscribeOptions>>();
  const reported = new Map<string, unknown>();
  const unsubscribe = (channel: string, listener: Listener) => {
    listeners.get(channel)?.delete(listener);
    // With the last listener gone, the channel is forgotten together with its data, so `latest`
    // gives undefined until it's subscribed and reported again.
    if (listeners.get(channel)?.size) return;
    listeners.delete(channel);
    reported.delete(channel);
  };
  const subscribe = (channel: string, listener: Listener, options: SubscribeOptions = {}) => {
    // A listener that subscribes twice to a channel has one entry, with the later options, and a
    // single `unsubscribe` removes it.
    listeners.set(channel, (listeners.get(channel) ?? new Map()).set(listener, options));
    return () => unsubscribe(channel, listener);
  };
  // Replaces the methods on this one client object, so other clients aren't affected.
  Object.assign(client, { subscribe, unsubscribe, latest: (channel: string) => reported.get(channel) });

  const focus = new EventTarget();
  let isFocused = true;
  const goBack = jest.fn();
  const navigation = {
    goBack,
    isFocused: () => isFocused,
    addListener: (event: string, listener: () => void) => {
      focus.addEventListener(event, listener);
      return () => focus.removeEventListener(event, listener);
    },
  } as unknown as ContextType<typeof NavigationContext>;

  return {
    client,
    store,
    config,
    /** The methods that were called, in order. */
    sent,
    /** The channels with at least one listener. */
    subscribed: () => [...listeners.keys()],
    notify: (channel: string, data: unknown) =>
      act(() => {
        // Stored before the listeners run, so that one which reads `latest` finds the new data.
        // Nothing is stored for a channel without listeners.
        if (listeners.has(channel)) reported.set(channel, data);
        for (const listener of listeners.get(channel)?.keys() ?? []) listener({ channel, data });
      }),
    /** The exchange stops sending a channel. */
    lose: (channel: string) =>
      act(() => {
        // The listeners stay subscribed, so `regain` can still reach them.
        reported.delete(channel);
        for (const { onLost } of listeners.get(channel)?.values() ?? []) onLost?.();
      }),
    /** The exchange resumes a channel, without what it would have sent meanwhile. */
    regain: (channel: string) =>
      act(async () => {
        for (const { onResumed } of listeners.get(channel)?.values() ?? []) onResumed?.();
      }),
    /** Leaves the screen. */
    goBack,
    /** Gives the screen the focus or takes it away. */
    setFocus: (next: boolean) =>
      act(() => {
        // Set before the event, because a listener may ask `isFocused` while it runs.
        isFocused = next;
        focus.dispatchEvent(new Event(next ? 'focus' : 'blur'));
      }),
    logIn: (userId = 5) =>
      act(async () => {
        // The session and the answer have to be in place before the request for the account is
        // dispatched.
        Object.assign(client.mainConnection, { user: {}, authData: SESSION });
        answers['private/get_account_summaries'] = account(userId);
        await store.dispatch(userAsyncActions.fetchAccountSummary());
      }),
    logOut: () =>
      act(() => {
        // The connection loses its user before the store is cleared, so whatever responds to the
        // cleared store already finds no session.
        Object.assign(client.mainConnection, { user: null, authData: null });
        store.dispatch(userActions.clearUserData());
      }),
    wrapper: ({ children }: PropsWithChildren) => (
      <TestProviders client={client} store={store} config={config}>
        <NavigationContext value={navigation}>{children}</NavigationContext>
      </TestProviders>
    ),
  };
}
