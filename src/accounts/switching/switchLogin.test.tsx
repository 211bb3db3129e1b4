import { act } from '@testing-library/react';
import { DEMO_API_KEYS } from '../../../local-exchange/accounts/demoLogins';
import type { RunningExchange } from '../../../local-exchange/server';
import { ZolvantClient } from '../../api-client/client/ZolvantClient';
import { MMKVStorage } from '../../api-client/storage/MMKVStorage';
import { mobileSessionsManager } from '../../api-client/storage/MobileSessionsManager';
import {
  ENV_IS_TEST,
  IS_SWITCHING_FROM_MAIN_ACCOUNT,
  IS_SWITCHING_TO_MAIN_ACCOUNT,
} from '../../api-client/storage/storageKeys';
import { readApiKey, saveApiKey } from '../../api-client/storage/storedApiKey';
import { reloadApp } from '../../platform/reload/reloadApp';
import { type StartedApp, startApp } from '../../testing/startApp';
import { startTestExchange } from '../../testing/startTestExchange';
import { until } from '../../testing/until';
import { forgetLogin } from './forgetLogin';
import { useSwitchLogin } from './useSwitchLogin';

jest.mock('../../platform/reload/reloadApp', () => ({ reloadApp: jest.fn(async () => true) }));

type SwitchLogin = ReturnType<typeof useSwitchLogin>;

let exchange: RunningExchange;
let app: StartedApp<SwitchLogin>;
let isCancelled: boolean;
let ownSession: string;

const currentSession = async () => (await mobileSessionsManager.getCurrentSessionData())?.[0];
const username = () => app.store.getState().user.username;

/** The account for which the exchange answers the app's requests. */
const answering = async () =>
  (await app.client.getAccountSummaryByCurrency({ currency: 'BTC', extended: true })).username;

/** Saves a login of another account on the device, as an earlier visit would. */
async function saveLogin(name: string, fields: { isTest?: boolean; isFromMain?: boolean; ageMs?: number } = {}) {
  const { tokens, ...owner } = exchange.control.startSession({ account: 'newcomer', name });
  const creationTimestamp = Date.now() - (fields.ageMs ?? 0);
  await mobileSessionsManager.setSessionData(name, { ...tokens, creationTimestamp });
  mobileSessionsManager.setSessionInfo({ ...owner, isTest: fields.isTest ?? false }, fields.isFromMain);
  mobileSessionsManager.selectSession(ownSession);
  return owner.userId;
}

beforeEach(async () => {
  MMKVStorage.clearAll();
  jest.mocked(reloadApp).mockClear();
  for (const method of ['info', 'error'] as const) jest.spyOn(console, method).mockImplementation(() => {});
  exchange = await startTestExchange();
  isCancelled = false;
  app = startApp(exchange, () => useSwitchLogin(() => isCancelled));
  await until(() => app.status.initialized);
  await app.logIn();
  await until(() => mobileSessionsManager.getActiveSessionsInfo().length);
  ownSession = (await currentSession()) ?? '';
});

afterEach(() => jest.restoreAllMocks());

test.each([
  ['of the same network', {}, ['false', null]],
  ['of the other network', { isTest: true }, ['true', null]],
  ['that had switched to a subaccount', { isFromMain: true }, ['false', 'true']],
])('the app restarts with a saved login %s', async (_, fields, flags) => {
  await saveLogin('other', fields);
  expect(await act(() => app.hook('other'))).toBe('reloading');
  expect(await currentSession()).toBe('other');
  expect([MMKVStorage.getItem(ENV_IS_TEST) ?? 'false', MMKVStorage.getItem(IS_SWITCHING_TO_MAIN_ACCOUNT)]).toEqual(
    flags,
  );
  expect(reloadApp).toHaveBeenCalledTimes(1);
  expect(username()).toBe('trader');
});

test('an expired login is renewed with its API key', async () => {
  const userId = await saveLogin('other', { ageMs: 3_600_000 });
  const [key] = DEMO_API_KEYS;
  saveApiKey(userId, { accessKey: key?.clientId ?? '', accessSecret: key?.clientSecret ?? '' });
  expect(await act(() => app.hook('other'))).toBe('reloading');
  expect([ownSession, 'other', undefined]).not.toContain(await currentSession());
});

type Trouble = { prepare?: () => unknown; outcome?: string; interrupt?: () => unknown };

const binding = { method: 'public/bind_access_token' };
/** Drops the answers to the second client, with a shorter timeout than usual. */
function loseAnswers() {
  const { connect } = ZolvantClient.prototype;
  jest.spyOn(ZolvantClient.prototype, 'connect').mockImplementation(function (this: ZolvantClient) {
    this.mainConnection.timings.requestTimeoutMs = 500;
    return connect.call(this) as never;
  });
  exchange.control.addFault({ ...binding, isIgnored: true });
}

const expired = { ageMs: 3_600_000 };

test.each<[string, Trouble]>([
  ['has expired', { prepare: () => saveLogin('other', expired), outcome: 'refused' }],
  ['is refused', { prepare: () => exchange.control.endSessions({ account: 'newcomer' }), outcome: 'refused' }],
  [
    'is refused with its key',
    {
      prepare: async () => saveApiKey(await saveLogin('other', expired), { accessKey: 'a', accessSecret: 'b' }),
      outcome: 'refused',
    },
  ],
  [
    'is refused during maintenance',
    { prepare: () => exchange.control.addFault({ ...binding, error: { code: 11051, message: 'maintenance' } }) },
  ],
  ['gets no answer', { prepare: loseAnswers }],
  ['is interrupted by a disconnect', { interrupt: () => exchange.control.dropConnections({}) }],
  [
    'is cancelled',
    {
      interrupt: () => {
        isCancelled = true;
        exchange.control.clearFaults({});
      },
    },
  ],
  ['finds no space on the device', { prepare: () => jest.spyOn(MMKVStorage, 'hasRoom').mockReturnValue(false) }],
  ['can not restart the app', { prepare: () => jest.mocked(reloadApp).mockResolvedValueOnce(false) }],
])('the app keeps its account if the other login %s', async (_, { prepare, outcome, interrupt }) => {
  await saveLogin('other', { isTest: true, isFromMain: true });
  await prepare?.();
  if (interrupt) exchange.control.addFault({ ...binding, isHeld: true });
  exchange.control.forgetRequests();
  const switching = app.hook('other');
  if (interrupt) {
    await until(() => exchange.control.requests(binding).length);
    interrupt();
  }
  expect(await act(() => switching)).toBe(outcome ?? 'failed');
  exchange.control.clearFaults({});
  expect(await currentSession()).toBe(ownSession);
  expect(MMKVStorage.getItem(ENV_IS_TEST)).not.toBe('true');
  expect(MMKVStorage.getItem(IS_SWITCHING_TO_MAIN_ACCOUNT)).not.toBe('true');

  // Not even after a reconnect
  exchange.control.dropConnections({});
  await until(() => !app.status.connected);
  await until(() => app.status.connected && app.client.getAuthData());
  expect([await answering(), username()]).toEqual(['trader', 'trader']);
});

test.each([
  ['the exchange refuses', 'public/exchange_token', { error: { code: 13021, message: 'forbidden' } }],
  ['the connection breaks before the new tokens', 'public/exchange_token', { isHeld: true }],
  ['the connection breaks before their use', 'public/bind_access_token', { isHeld: true }],
  ['the connection breaks instead of the last answer', 'public/bind_access_token', { isLost: true }],
])('orders go to the account on screen if, during a switch to a subaccount, %s', async (_, method, fault) => {
  const accounts = await app.client.getSubaccounts();
  const accountId = accounts.find(({ type }) => type === 'subaccount')?.id ?? 0;
  exchange.control.forgetRequests();
  exchange.control.addFault({ method, ...fault, once: true });
  const switching = app.client.loginToSubaccount({ accountId });
  await until(() => exchange.control.requests({ method }).length);
  if (!('error' in fault)) exchange.control.dropConnections({});
  expect(await act(() => switching)).toBe(false);
  exchange.control.clearFaults({});
  await until(() => app.status.connected && app.client.getAuthData());
  expect([await answering(), username()]).toEqual(['trader', 'trader']);
  expect(reloadApp).not.toHaveBeenCalled();
});

test('removing a login removes its API key, unless another login of the account needs it', async () => {
  const userId = await saveLogin('other');
  await saveLogin('test', { isTest: true });
  saveApiKey(userId, { accessKey: 'a', accessSecret: 'b' });
  forgetLogin('other');
  expect(readApiKey(userId)).not.toBeNull();
  forgetLogin('test');
  expect(readApiKey(userId)).toBeNull();
  expect(mobileSessionsManager.getActiveSessionsInfo()).toMatchObject([{ username: 'trader', isCurrent: true }]);
});

test('the saved login stays that of the main account while the app uses a subaccount', async () => {
  const [main, subaccount] = await app.client.getSubaccounts();
  if (!main || !subaccount) throw new Error('The demo user has subaccounts');
  MMKVStorage.setItem(IS_SWITCHING_FROM_MAIN_ACCOUNT, 'true');
  await act(() => app.client.loginToSubaccount({ accountId: subaccount.id }));
  app.stop();
  // A login that was saved earlier has overwritten the flag
  MMKVStorage.setItem(IS_SWITCHING_FROM_MAIN_ACCOUNT, 'false');
  app = startApp(exchange, () => useSwitchLogin(() => isCancelled));
  const saved = () => mobileSessionsManager.getActiveSessionsInfo()[0];
  await until(() => saved()?.userId === subaccount.id);
  expect(saved()).toMatchObject({ username: 'trader', mainUserId: main.id, isSwitchingFromMainAccount: true });

  saveApiKey(main.id, { accessKey: 'a', accessSecret: 'b' });
  forgetLogin(ownSession);
  expect(readApiKey(main.id)).toBeNull();
});
