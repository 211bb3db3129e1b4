/*
 * Checks the order in which the profile hook reports to a service, and what startAnalytics sends
 * over the network. The first test runs the hook in a started app against a local exchange and
 * records each call of a fake service as an array, with the name first. The second replaces fetch
 * and reads the bodies of the requests.
 */
import { act } from '@testing-library/react';
import { createConfig } from '../config/createConfig';
import { userIdSelector } from '../store/selectors/userSelectors';
import { userActions } from '../store/user/userSlice';
import { startApp } from '../testing/startApp';
import { startTestExchange } from '../testing/startTestExchange';
import { until } from '../testing/until';
import type { AnalyticsService } from './AnalyticsService';
import { startAnalytics } from './startAnalytics';
import { useAnalyticsProfileIdentifier } from './useAnalyticsProfileIdentifier';

test('events belong to the profile of the logged-in user', async () => {
  jest.spyOn(console, 'info').mockImplementation(() => {});
  const reports: unknown[][] = [];
  // Makes a function that records its arguments after the given name, so identifyProfile('7') adds
  // identify and 7.
  const report =
    (name: string) =>
    (...values: unknown[]) =>
      reports.push([name, ...values]);
  const service: AnalyticsService = {
    init: report('init'),
    identifyProfile: report('identify'),
    resetProfile: report('reset'),
    setProfileProperties: report('properties'),
    setMainAccountId: report('main'),
    trackEvent: report('event'),
  };
  const exchange = await startTestExchange();
  const app = startApp(exchange, useAnalyticsProfileIdentifier, { analytics: service });
  await until(() => app.status.initialized);
  // The device is read asynchronously, so its properties come last, after the two reports that the
  // effects make at once.
  await until(() => reports.length === 3);
  expect(reports).toEqual([
    ['properties', { isTestnet: false }],
    ['event', 'app_start'],
    ['properties', expect.objectContaining({ platform: 'android', deviceId: expect.any(String) })],
  ]);

  await app.logIn();
  // Three reports from the start plus four from the login: the identification, the type, the
  // account type and the main account.
  await until(() => reports.length === 7 && !app.status.isLoggingIn);
  const id = String(userIdSelector(app.store.getState()));
  const [identified, ...described] = reports.slice(3);
  expect(identified).toEqual(['identify', id]);
  // The order of these three depends on when each piece of user data arrives, so only their
  // presence is checked. The identification must still come first.
  expect(described).toEqual(
    expect.arrayContaining([
      ['properties', { type: 'main' }],
      ['properties', { accountType: 'individual' }],
      ['main', id],
    ]),
  );

  // Inside act, the effects have run before the next line looks. Without a user id the other
  // effects stay silent, so the reset is the only new report.
  act(() => void app.store.dispatch(userActions.clearUserData()));
  expect(reports.slice(7)).toEqual([['reset']]);
});

test('nothing is sent unless the build has a project token', () => {
  // It has to return a promise, because the client calls catch on the result.
  const post = jest.fn(async () => ({}));
  Object.assign(globalThis, { fetch: post });
  const { analytics } = createConfig();
  startAnalytics({ analytics }).trackEvent('app_start');
  expect(post).not.toHaveBeenCalled();

  const service = startAnalytics({ analytics: { ...analytics, projectToken: 'ours' } });
  service.identifyProfile('7');
  service.trackEvent('order', { side: 'buy' });
  // The second argument of each fetch call is the request, whose body is JSON text.
  const posted = post.mock.calls.map(([, request]: unknown[]) => JSON.parse((request as RequestInit).body as string));
  expect(posted).toMatchObject([
    { token: 'ours', kind: 'identify', profileId: '7' },
    { kind: 'event', profileId: '7', name: 'order', properties: { side: 'buy' } },
  ]);

  // With a token the real service is chosen, and its init refuses to start without a server
  // address.
  expect(() => startAnalytics({ analytics: { projectToken: 'ours', apiHost: '', debug: false } })).toThrow('Analytics');
});
