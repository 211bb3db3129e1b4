/*
 * Runs actions in a started app against a local exchange, with a user who is logged in and
 * unlocked. In the table, each case performs its steps, then a common check compares how the
 * actions ended, how many orders reached the exchange, whether the key is free again and which
 * toasts are left. Faults set on the exchange refuse, hold or lose answers, and other helpers
 * break the connection or lock the app. The presses don't wait for their actions, so the steps can
 * interfere while one is pending.
 */
import { act } from '@testing-library/react';
import { DEMO_API_KEYS, DEMO_LOGINS } from '../../../local-exchange/accounts/demoLogins';
import { totpCode } from '../../../local-exchange/accounts/totp';
import type { RunningExchange } from '../../../local-exchange/server';
import { MMKVStorage } from '../../api-client/storage/MMKVStorage';
import { PIN_ENABLED_STORAGE_KEY } from '../../api-client/storage/storageKeys';
import type { JsonRpcErrorData } from '../../api-client/types/errors';
import { removeToast } from '../../store/toasts/toastsSlice';
import { type StartedApp, startApp } from '../../testing/startApp';
import { startTestExchange } from '../../testing/startTestExchange';
import { until } from '../../testing/until';
import type { Action, Outcome } from './Action';
import { useActions, useIsUnderWay } from './ActionsContext';

/**
 * Takes a login with a secret for one-time codes, because both the login and the confirmations
 * compute their codes from it.
 */
const { email = '', password = '', tfaSecret = '' } = DEMO_LOGINS.find(({ tfaSecret }) => tfaSecret) ?? {};
const [otherKey] = DEMO_API_KEYS;
const ORDER = { instrument_name: 'BTC-PERPETUAL', amount: 10, type: 'market', direction: 'buy' } as const;
const BUY = 'private/buy';
const REMOVAL = 'private/deactivate_security_key';

const NOT_CARRIED_OUT = 'Your request was not carried out. Please try again.';
const NO_CONNECTION = 'There seems to be an issue with your internet connection.';
const NO_ANSWER = 'No answer came to your request. Check whether it was carried out before you repeat it.';

let exchange: RunningExchange;
let app: StartedApp<ReturnType<typeof useScreen>>;
let outcomes: Outcome<unknown>[];
let reload: jest.Mock;

/**
 * 'order' is a group here: it is under way while 'order/BTC' or 'order/ETH' is.
 */
const useScreen = () => ({ actions: useActions(), isUnderWay: useIsUnderWay('order') });

beforeEach(async () => {
  MMKVStorage.clearAll();
  MMKVStorage.setItem(PIN_ENABLED_STORAGE_KEY, 'true');
  for (const level of ['info', 'error'] as const) jest.spyOn(console, level).mockImplementation(() => {});
  exchange = await startTestExchange();
  app = startApp(exchange, useScreen);
  await until(() => app.status.initialized);
  await act(async () => {
    const hello = await app.client.loginHello({ email });
    const authorization_data = totpCode(tfaSecret, Date.now());
    await app.client.loginAuthenticate({ ...hello, type: 'srp', password, authorization_data });
  });
  await until(() => app.status.isLoaded && !app.status.isLoggingIn);
  // A locked app sends nothing and ends each action as 'notSent', so the tests have to begin
  // unlocked.
  await unlock();
  outcomes = [];
  // A real request, wrapped in a mock so that its calls can be counted.
  reload = jest.fn(() => app.client.getOpenOrders());
});

afterEach(() => jest.restoreAllMocks());

type Options = Partial<Pick<Action<object, unknown>, 'key' | 'request' | 'longestWaitMs' | 'explainRefusal'>>;

/**
 * Outcomes are stored in the order in which actions end, not start. A second press that is ignored
 * therefore comes before the first one, which still waits for its answer.
 */
const keep = async (outcome: Promise<Outcome<unknown>>) => {
  outcomes.push(await outcome);
};
const buy = (options: Options = {}) =>
  act(async () => {
    const { actions } = app.hook;
    // The options come last, so a case can replace the key or the request.
    void keep(actions.act({ key: 'order/BTC', request: app.client.makeOrder, params: ORDER, reload, ...options }));
  });
/**
 * Has no key, so `isUnderWay` stays false while it is pending.
 */
const removeKey = (key_id: number) =>
  act(async () => {
    void keep(app.hook.actions.act({ request: app.client.deactivateSecurityKey, params: { key_id } }));
  });

const shownConfirmation = () => {
  const shown = app.hook.actions.confirmations.getShown();
  return shown?.isOpen ? shown : undefined;
};
const confirm = async () => {
  const { accept, requirement } = await until(shownConfirmation);
  const authorization_data = totpCode(tfaSecret, Date.now());
  await act(() => accept({ challenge: requirement.challenge, authorization_data }));
};

/**
 * Counts orders unless told otherwise, which is why the cases that only remove a security key
 * expect 0 requests.
 */
const sent = (method = BUY) => exchange.control.requests({ method }).length;
const statuses = () => outcomes.map(({ status }) => status);
const refuse = (code: number, data?: JsonRpcErrorData, method = BUY) =>
  exchange.control.addFault({ method, error: { code, message: 'refused', data } });

/** Breaks the connection and refuses new ones until `connect`. */
const disconnect = async () => {
  // Refusing comes first, so that the client can't reconnect between the two calls.
  exchange.control.refuseConnections();
  exchange.control.dropConnections();
  await until(() => !app.client.mainConnection.isOpen);
};
const connect = async () => {
  exchange.control.clearFaults();
  // An open connection is not enough: a request for a logged-in user is held until the session is
  // back too.
  await until(() => app.client.getAuthData());
};
const lock = async () => {
  await act(async () => app.status.setIsAuthenticated(false));
};
const unlock = async () => {
  await act(async () => app.status.setIsAuthenticated(true));
};

/** Sends an order whose answer gets lost together with the connection. */
const loseAnswer = async () => {
  exchange.control.addFault({ method: BUY, isLost: true });
  await buy();
  // The order must have arrived before the connection breaks. Otherwise it might never be sent,
  // and end as 'notSent' instead of 'unanswered'.
  await until(() => sent() === 1);
  await disconnect();
};

/**
 * Without `says`, a case expects no toast at all; without `requests`, exactly one order.
 */
type Case = {
  what: string;
  steps: () => Promise<unknown>;
  ends: Outcome<unknown>['status'][];
  says?: string[];
  /** How many orders were sent. */
  requests?: number;
};

test.each<Case>([
  {
    what: 'a double press, and an action with another key meanwhile',
    // While answers are held, the second press finds 'order/BTC' taken and ends at once.
    // 'order/ETH' is a different key and goes out, which makes two orders for three presses.
    steps: async () => {
      exchange.control.addFault({ method: BUY, isHeld: true });
      await buy();
      await buy();
      await buy({ key: 'order/ETH' });
      await until(() => sent() === 2);
      exchange.control.clearFaults({ method: BUY });
    },
    ends: ['notSent', 'done', 'done'],
    requests: 2,
  },
  {
    what: 'a refusal that the app has a text for',
    steps: async () => {
      refuse(10009);
      await buy();
    },
    ends: ['refused'],
    says: ['Account has not enough funds for the operation.'],
  },
  {
    what: 'a refusal that the caller has a text for',
    steps: async () => {
      refuse(10009);
      // Same code as in the case before, but the caller's text takes precedence over the app's.
      await buy({ explainRefusal: () => 'Too poor' });
    },
    ends: ['refused'],
    says: ['Too poor'],
  },
  {
    what: 'a refusal that nobody has a text for',
    steps: async () => {
      refuse(13020, undefined, REMOVAL);
      await removeKey(1);
    },
    ends: ['refused'],
    says: [NOT_CARRIED_OUT],
    requests: 0,
  },
  {
    what: 'a request that the login may not send',
    steps: async () => {
      refuse(13021, undefined, REMOVAL);
      await removeKey(1);
    },
    ends: ['refused'],
    says: ['Not enough permissions to execute the request, forbidden.'],
    requests: 0,
  },
  {
    what: 'a session that was lost and comes back',
    steps: async () => {
      refuse(13009, { reason: 'session_not_found' });
      await buy();
    },
    ends: ['refused'],
    says: [NOT_CARRIED_OUT],
  },
  {
    what: 'a confirmed request for which the exchange asks for a second factor again',
    steps: async () => {
      // The wrapper asks the user only once and passes on the second demand as the answer. The
      // action then ends as refused, since nothing was carried out.
      exchange.control.askSecondFactorTwice({ account: 'secure_user' });
      await removeKey(1);
      await confirm();
    },
    ends: ['refused'],
    says: [NOT_CARRIED_OUT],
    requests: 0,
  },
  {
    what: 'a second factor that the user does not give',
    steps: async () => {
      await removeKey(1);
      const { cancel } = await until(shownConfirmation);
      await act(async () => cancel());
    },
    ends: ['cancelled'],
    requests: 0,
  },
  {
    what: 'a second factor that is given again, since there was no connection',
    steps: async () => {
      await removeKey(1);
      await until(shownConfirmation);
      await disconnect();
      // The confirmed request finds no connection. As it was not sent, the confirmation stays open
      // instead of ending the action.
      await confirm();
      expect(shownConfirmation()).toMatchObject({ isSending: false });
      await until(() => app.toasts.includes(NO_CONNECTION));
      await connect();
      // Now the request can go out, which also hides the toast about the connection. That is why
      // this case expects none.
      await confirm();
    },
    ends: ['done'],
    requests: 0,
  },
  {
    what: 'no connection, which is reported once for all presses',
    steps: async () => {
      await disconnect();
      await buy();
      // The first press must have ended and freed its key. Otherwise the second would be ignored
      // as a duplicate and not test the connection.
      await until(() => outcomes.length === 1);
      await buy();
      await until(() => outcomes.length === 2);
      // The check after the steps sends a request of its own, so the connection has to be back.
      await connect();
    },
    ends: ['notSent', 'notSent'],
    says: [NO_CONNECTION],
    requests: 0,
  },
  {
    what: 'a connection that comes in time',
    steps: async () => {
      await disconnect();
      await buy({ longestWaitMs: 60_000 });
      await connect();
    },
    ends: ['done'],
  },
  {
    what: 'a connection that comes too late',
    steps: async () => {
      await disconnect();
      await buy({ longestWaitMs: 50 });
      await until(() => outcomes.length === 1);
      await connect();
    },
    ends: ['notSent'],
    says: [NO_CONNECTION],
    requests: 0,
  },
  {
    what: 'a lock while it waits for a connection',
    steps: async () => {
      await disconnect();
      await buy({ longestWaitMs: 60_000 });
      // The lock drops the waiting order for good, even though the connection returns within the
      // 60 seconds. The outcome is held back until the app is unlocked.
      await lock();
      await connect();
      await unlock();
    },
    ends: ['notSent'],
    requests: 0,
  },
  {
    what: 'a lock while it waits for the answer',
    steps: async () => {
      exchange.control.addFault({ method: BUY, error: { code: 10009, message: 'not_enough_funds' }, isHeld: true });
      await buy();
      await until(() => sent() === 1);
      await lock();
      exchange.control.clearFaults({ method: BUY });
      // The key is freed as soon as the answer comes, while the outcome and its toast wait for the
      // unlock.
      await until(() => !app.hook.isUnderWay);
      expect([statuses(), app.toasts]).toEqual([[], []]);
      await unlock();
    },
    ends: ['refused'],
    says: ['Account has not enough funds for the operation.'],
  },
  {
    what: 'another user while it waits for the answer',
    steps: async () => {
      exchange.control.addFault({ method: BUY, error: { code: 10009, message: 'not_enough_funds' }, isHeld: true });
      await buy();
      await until(() => sent() === 1);
      const { clientId: client_id = '', clientSecret: client_secret = '' } = otherKey ?? {};
      await act(() => app.client.loginByApiKey({ client_id, client_secret }));
      await until(() => app.store.getState().user.username === 'trader');
      // The change of user frees the key although the first user's order is still held.
      expect(app.hook.isUnderWay).toBe(false);
      // The refusal arrives for a user who has gone, so it ends as 'unanswered' and shows no
      // toast.
      exchange.control.clearFaults({ method: BUY });
    },
    ends: ['unanswered'],
  },
  {
    what: 'another user while the second factor is asked for',
    steps: async () => {
      await removeKey(1);
      await until(shownConfirmation);
      const { clientId: client_id = '', clientSecret: client_secret = '' } = otherKey ?? {};
      // The change of user cancels the confirmation, but the action reports 'unanswered' rather
      // than 'cancelled', because its user is no longer current.
      await act(() => app.client.loginByApiKey({ client_id, client_secret }));
      await until(() => !shownConfirmation());
    },
    ends: ['unanswered'],
    requests: 0,
  },
  {
    what: 'a lost answer',
    steps: async () => {
      await loseAnswer();
      await buy();
      // Without a connection, the reload can't start yet, and the lost order keeps its key. The
      // second press has therefore been ignored.
      expect([app.hook.isUnderWay, reload.mock.calls]).toEqual([true, []]);
      await connect();
      await until(() => outcomes.length === 2);
      expect(reload).toHaveBeenCalledTimes(1);
    },
    ends: ['notSent', 'unanswered'],
    says: [NO_ANSWER],
  },
  {
    what: 'an answer that never comes, on a connection that stays',
    steps: async () => {
      exchange.control.addFault({ method: BUY, isLost: true });
      // Shortened so that the request soon gives up by itself, with the connection still open.
      app.client.mainConnection.timings.requestTimeoutMs = 200;
      await buy();
    },
    ends: ['unanswered'],
    says: [NO_ANSWER],
  },
  {
    what: 'an empty answer, which confirms nothing',
    steps: async () => {
      exchange.control.addFault({ method: BUY, result: null });
      await buy();
      await until(() => outcomes.length);
      expect(reload).toHaveBeenCalledTimes(1);
    },
    ends: ['unanswered'],
    says: [NO_ANSWER],
  },
  {
    what: 'an answer on which the caller throws',
    steps: () =>
      buy({
        // The order is carried out before the error is thrown. Reporting a refusal would invite
        // the user to place it again, so the action counts as unanswered.
        request: async () => {
          await app.client.makeOrder(ORDER);
          throw new TypeError('null has no order');
        },
      }),
    ends: ['unanswered'],
    says: [NO_ANSWER],
  },
])('$what', async ({ steps, ends, says = [], requests = 1 }) => {
  await steps();
  await until(() => outcomes.length === ends.length);
  expect(statuses()).toEqual(ends);
  expect([sent(), app.hook.isUnderWay]).toEqual([requests, false]);

  // Once the toast of a later failure shows, no earlier one can still be missing
  await act(() => app.client.getTicker({ instrument_name: 'NO-SUCH' }).catch(() => {}));
  await until(() => app.toasts[0]?.startsWith('Instrument'));
  // Toasts are listed newest first, so index 0 holds the one from the ticker request and the rest
  // belong to the case.
  expect(app.toasts.slice(1)).toEqual(says);
});

test('a lost answer is reported once, until its toast is dismissed', async () => {
  const lose = async (key: string) => {
    exchange.control.addFault({ method: BUY, isLost: true });
    await buy({ key });
    await until(() => sent() > 0);
    // Resets the count, so that the next call waits for its own order instead of finding the
    // previous one.
    exchange.control.forgetRequests();
  };
  await lose('a');
  // A different key, since 'a' is still pending and would block a second order.
  await lose('b');
  // Both answers are outstanding at this point. Breaking the connection ends both waits, and
  // connecting lets both actions reload and report with the same text.
  await disconnect();
  await connect();
  await until(() => outcomes.length === 2 && app.toasts.length > 0);
  expect(app.toasts).toEqual([NO_ANSWER]);
  const [toast] = app.store.getState().toasts.toasts;
  app.store.dispatch(removeToast(toast?.id ?? ''));
  await lose('a');
  await disconnect();
  await connect();
  // The text was dismissed, so it may show again; had it been remembered as already shown, this
  // would wait in vain.
  await until(() => app.toasts.length === 1);
});
