/*
 * Runs `useProcessOrder` in a started app against a local exchange, and checks which orders reach
 * the exchange, what `startOrder` resolves to and which toasts appear. Each case plays the user
 * through small helpers: `fill` edits the form, `press` taps the button, `confirm` accepts the
 * open sheet. Faults set on the exchange hold, lose or refuse answers, so that a case can act
 * while a request is under way. The shared runner at the end logs in, performs the steps and
 * compares everything that was collected.
 */
import { act } from '@testing-library/react';
import { useState } from 'react';
import { DEMO_LOGINS } from '../../../local-exchange/accounts/demoLogins';
import type { RunningExchange } from '../../../local-exchange/server';
import { MMKVStorage } from '../../api-client/storage/MMKVStorage';
import { ORDER_CONFIRMATION_ENABLED_STORAGE_KEY, PIN_ENABLED_STORAGE_KEY } from '../../api-client/storage/storageKeys';
import type { OrderSpec } from '../../api-client/types/orders';
import { type StartedApp, startApp } from '../../testing/startApp';
import { startTestExchange } from '../../testing/startTestExchange';
import { until } from '../../testing/until';
import { useProcessOrder } from './useProcessOrder';

type Form = Parameters<typeof useProcessOrder>[0];

const PERPETUAL = 'BTC-PERPETUAL';
const NO_ANSWER = 'No answer came to your request. Check your orders and positions.';
const NO_CONNECTION = 'There seems to be an issue with your internet connection.';

/** Far from the market, so that it rests in the order book. */
const ORDER: OrderSpec = { instrument_name: PERPETUAL, type: 'limit', amount: 10, price: 1000 };
const FORM: Form = { orderSpec: ORDER, direction: 'buy', tickerData: null };

/**
 * Keeps the form in state, so that a change through `setForm` renders the hook again, as an edit
 * by the user would.
 */
function useForm() {
  const [form, setForm] = useState(FORM);
  return { ...useProcessOrder(form), setForm };
}

let exchange: RunningExchange;
let app: StartedApp<ReturnType<typeof useForm>>;
/**
 * What each `startOrder` call resolved to, in the order in which the calls ended, which can differ
 * from the order of the presses.
 */
let results: boolean[];

beforeEach(async () => {
  // Settings stored by the previous case, such as the order confirmation, would otherwise carry
  // over.
  MMKVStorage.clearAll();
  MMKVStorage.setItem(PIN_ENABLED_STORAGE_KEY, 'true');
  for (const level of ['info', 'error'] as const) jest.spyOn(console, level).mockImplementation(() => {});
  exchange = await startTestExchange();
  exchange.control.freeze();
  results = [];
});

afterEach(() => jest.restoreAllMocks());

/**
 * The confirmation setting is stored before the app starts. The app must then be initialized,
 * logged in and unlocked, in this order, before a case may press anything.
 */
const start = async ({ asksFirst = true } = {}) => {
  MMKVStorage.setItem(ORDER_CONFIRMATION_ENABLED_STORAGE_KEY, String(asksFirst));
  app = startApp(exchange, useForm);
  await until(() => app.status.initialized);
  await app.logIn();
  await unlock();
};
const unlock = () => act(async () => app.status.setIsAuthenticated(true));
const lock = () => act(async () => app.status.setIsAuthenticated(false));
/**
 * Merges the changes into the form; a field given as undefined is switched off.
 */
const fill = (changes: Partial<Form>) => act(async () => app.hook.setForm((form) => ({ ...form, ...changes })));

const press = () =>
  act(async () => {
    // Not awaited: `startOrder` resolves only after the sheets are answered, so waiting here would
    // block the very steps that answer them.
    void app.hook.startOrder().then((isAccepted) => results.push(isAccepted));
  });
/**
 * Accepts the step that is open now. A case that wants to test an outdated button keeps its own
 * reference to `onAccept`.
 */
const confirm = () => act(async () => app.hook.confirmation.onAccept?.());
const step = () => app.hook.confirmation.confirmationType;

/**
 * The parameters of all buys, followed by those of all sells, whatever the order in time.
 */
const sent = () =>
  ['private/buy', 'private/sell'].flatMap((method) =>
    exchange.control.requests({ method }).map(({ params }) => params),
  );
const refuse = (method: string) =>
  exchange.control.addFault({ method, error: { code: 10009, message: 'not_enough_funds' } });

/** Breaks the connection until `connect`. */
const disconnect = async () => {
  // New connections are refused first, so that a client which reconnects right after the drop does
  // not get through.
  exchange.control.refuseConnections();
  exchange.control.dropConnections();
  await until(() => !app.client.mainConnection.isOpen);
};
const connect = async () => {
  exchange.control.clearFaults();
  await until(() => app.client.getAuthData());
};
/**
 * Waits until the store shows the new margin model, because the margin check works with the store.
 */
const usePortfolioMargin = async () => {
  exchange.control.setMarginModel({ account: 'trader', margin_model: 'segregated_pm' });
  await until(() => app.store.getState().user.portfolio?.BTC?.portfolio_margining_enabled);
};

type Case = {
  what: string;
  /** Whether orders need a confirmation; true by default. */
  asksFirst?: boolean;
  steps: () => Promise<unknown>;
  /**
   * Also tells the runner how many presses to wait for before it compares anything.
   */
  accepted: boolean[];
  /** All orders that were sent. */
  orders?: object[];
  says?: string[];
};

const BUY = { ...ORDER, direction: 'buy' };

test.each<Case>([
  {
    what: 'is sent as it was when the button was pressed, with its linked orders',
    // The form changes completely while the sheet is open. Sheet and request must both keep the
    // order from the time of the press, stop loss included.
    steps: async () => {
      const stopLossOrderSpec = { type: 'stop_market', trigger_price: 900, trigger: 'mark_price', price: 0 } as const;
      await fill({ stopLossOrderSpec });
      await press();
      await fill({
        orderSpec: { ...ORDER, amount: 5000, price: 99_000 },
        direction: 'sell',
        stopLossOrderSpec: undefined,
      });
      // Read before confirming, since the sheet has no order any more once it is closed.
      const { orderSpec } = app.hook.confirmation;
      await confirm();
      await until(() => results.length);
      expect(sent()).toEqual([orderSpec]);
    },
    accepted: [true],
    orders: [
      {
        ...BUY,
        trigger_fill_condition: 'incremental',
        linked_order_type: 'one_triggers_other',
        otoco_config: [
          { type: 'stop_market', trigger_price: 900, trigger: 'mark_price', price: 0, direction: 'sell', amount: 10 },
        ],
      },
    ],
  },
  {
    what: 'is sent with prices that the exchange accepts, and never with one that the user has not seen',
    asksFirst: false,
    // Rounding turns 1000.3 into 1000.5 and 900.2 into 900. The order then differs from what was
    // entered, so the sheet opens although confirmations are switched off.
    steps: async () => {
      const stopLossOrderSpec = { type: 'stop_market', trigger_price: 900.2, trigger: 'mark_price', price: 0 } as const;
      await fill({ orderSpec: { ...ORDER, price: 1000.3 }, stopLossOrderSpec });
      await press();
      expect(app.hook.confirmation.orderSpec).toMatchObject({ price: 1000.5, otoco_config: [{ trigger_price: 900 }] });
      await confirm();
      await until(() => results.length);
      expect(sent()).toMatchObject([{ price: 1000.5, otoco_config: [{ trigger_price: 900 }] }]);
      // The order has just been checked, and the runner expects none to be left for a case without
      // `orders`.
      exchange.control.forgetRequests();
    },
    accepted: [true],
  },
  {
    what: 'is sent once, whichever button is pressed twice',
    // The second and the third press resolve to false at once, as an order is pending, even though
    // the third is for a sell. Both calls of `onAccept` settle the same promise, so the second has
    // no effect.
    steps: async () => {
      exchange.control.addFault({ method: 'private/buy', isHeld: true });
      await press();
      await press();
      await fill({ direction: 'sell' });
      expect(app.hook.isBlocked).toBe(true);
      await press();
      const { onAccept } = app.hook.confirmation;
      await act(async () => {
        onAccept?.();
        onAccept?.();
      });
      await until(() => sent().length);
      // The held answer keeps the order in this state: the sheet stays open, but can no longer be
      // accepted.
      expect(app.hook.confirmation).toMatchObject({ isSending: true, onAccept: undefined });
      exchange.control.clearFaults({ method: 'private/buy' });
    },
    accepted: [false, false, true],
    orders: [BUY],
  },
  {
    what: 'blocks the next buy until it is answered, but no sell',
    asksFirst: false,
    // Without a sheet the pending order is cleared as soon as it is sent. From then on the block
    // comes from the action's key, which contains the direction, so a sell is free to go.
    steps: async () => {
      exchange.control.addFault({ method: 'private/buy', isHeld: true });
      await press();
      await until(() => sent().length);
      expect([step(), app.hook.isBlocked]).toEqual([null, true]);
      await press();
      await fill({ orderSpec: { ...ORDER, price: 999_999 }, direction: 'sell' });
      expect(app.hook.isBlocked).toBe(false);
      await press();
      // The blocked press and the sell have both ended while the first buy is still held, which
      // explains the order false, true, true.
      await until(() => results.length === 2);
      exchange.control.clearFaults({ method: 'private/buy' });
    },
    accepted: [false, true, true],
    orders: [BUY, { ...BUY, price: 999_999, direction: 'sell' }],
  },
  {
    what: 'needs a second confirmation, with a press of its own, when its price is deep into the market',
    // Twice the mark price is deep for a buy. The first `onAccept` belongs to the step that it has
    // already ended, so calling it again must not accept the second warning.
    steps: async () => {
      const { ticker } = exchange.control.readInstrument({ name: PERPETUAL });
      await fill({ tickerData: ticker, orderSpec: { ...ORDER, price: 2 * ticker.mark_price } });
      await press();
      const { onAccept } = app.hook.confirmation;
      await act(async () => onAccept?.());
      expect(step()).toBe('deep_into_market');
      await act(async () => onAccept?.());
      expect(step()).toBe('deep_into_market');
      await act(async () => app.hook.confirmation.onDrawerClose());
      expect([step(), app.hook.isBlocked]).toEqual([null, false]);
    },
    accepted: [false],
  },
  {
    what: 'is dropped when the instrument changes',
    // The promise of the press has to resolve to false instead of staying open, and the button of
    // the closed sheet must not send anything.
    steps: async () => {
      await press();
      const { onAccept } = app.hook.confirmation;
      await fill({ orderSpec: { ...ORDER, instrument_name: 'ETH-PERPETUAL' } });
      expect([step(), app.hook.isBlocked]).toEqual([null, false]);
      await act(async () => onAccept?.());
    },
    accepted: [false],
  },
  {
    what: 'is dropped when the account changes',
    // Logs in to another account while the sheet is open. Accepting afterwards must not send the
    // first user's order from the second account.
    steps: async () => {
      await press();
      const { onAccept } = app.hook.confirmation;
      const { email = '', password = '' } = DEMO_LOGINS.find(({ srp }) => srp) ?? {};
      await act(async () => {
        const hello = await app.client.loginHello({ email });
        await app.client.loginAuthenticate({ ...hello, type: 'srp', password });
      });
      await until(() => app.store.getState().user.username === 'srp_user');
      await act(async () => onAccept?.());
      expect(step()).toBeNull();
    },
    accepted: [false],
  },
  {
    what: 'is dropped when the phone is locked, also while its margins are estimated',
    // Locking is tried twice: with an open sheet, which is answered with false, and during the
    // estimate, when there is no sheet to answer. In the second case the order is stopped by the
    // check that follows the estimate, so the faults are cleared only after unlocking.
    steps: async () => {
      await usePortfolioMargin();
      await press();
      await lock();
      await unlock();
      expect(step()).toBeNull();
      exchange.control.addFault({ method: 'private/simulate_portfolio', isHeld: true });
      await press();
      await confirm();
      await lock();
      await unlock();
      exchange.control.clearFaults();
    },
    accepted: [false, false],
  },
  {
    what: 'needs a confirmation when its margins exceed the balance',
    asksFirst: false,
    // Other confirmations are off, so the sheet that appears is due to the size of the order
    // alone.
    steps: async () => {
      await usePortfolioMargin();
      await fill({ orderSpec: { ...ORDER, amount: 50_000_000 } });
      await press();
      await until(() => step() === 'margins_confirmation');
      expect(app.hook.confirmation.estimatedMargins?.initial).toBeGreaterThan(1);
      await act(async () => app.hook.confirmation.onDrawerClose());
    },
    accepted: [false],
  },
  {
    what: 'does not wait for an estimate that fails or never comes',
    asksFirst: false,
    // First the estimate is refused, then it is held. Both times the sheet opens without waiting
    // for figures, and the order can still be confirmed and sent.
    steps: async () => {
      await usePortfolioMargin();
      refuse('private/simulate_portfolio');
      await press();
      await until(() => step() === 'margins_confirmation');
      expect(app.hook.confirmation.estimatedMargins).toBeUndefined();
      await confirm();
      // The first order must have ended, or the second press would be blocked.
      await until(() => results.length);
      exchange.control.clearFaults();
      exchange.control.addFault({ method: 'private/simulate_portfolio', isHeld: true });
      await press();
      await until(() => step() === 'margins_confirmation');
      await confirm();
    },
    accepted: [true, true],
    orders: [BUY, BUY],
  },
  {
    what: 'is refused by the exchange, and can be sent again',
    // The refused request still counts as sent; only its result is false.
    steps: async () => {
      refuse('private/buy');
      await press();
      await confirm();
      await until(() => results.length);
      expect([step(), app.hook.isBlocked]).toEqual([null, false]);
    },
    accepted: [false],
    orders: [BUY],
    says: ['Account has not enough funds for the operation.'],
  },
  {
    what: 'is refused at once without a connection, and never sent',
    // Without a connection the margin check is skipped, so a single confirmation is enough to
    // reach the refusal, even with portfolio margin.
    steps: async () => {
      await usePortfolioMargin();
      await disconnect();
      expect(app.hook.isBlocked).toBe(false);
      await press();
      await confirm();
      await until(() => results.length);
      // Shows that nothing is sent late, and the runner needs the connection for its last request.
      await connect();
    },
    accepted: [false],
    says: [NO_CONNECTION],
  },
  {
    what: 'stays pending without its sheet after a lost answer, until orders and positions are loaded',
    // The exchange receives the order, but its answer is lost. The sheet closes after a few
    // seconds at most, while the button stays blocked until the outcome is settled.
    steps: async () => {
      exchange.control.addFault({ method: 'private/buy', isLost: true });
      await press();
      await confirm();
      await until(() => sent().length);
      await disconnect();
      await until(() => step() === null);
      // Requests from here on belong to the time after the loss: the lists must be loaded again,
      // and the order must not be sent again.
      exchange.control.forgetRequests();
      expect([app.hook.isBlocked, app.toasts]).toEqual([true, []]);
      await connect();
      await until(() => results.length);
      for (const method of ['private/get_open_orders', 'private/get_positions']) {
        expect(exchange.control.requests({ method })).not.toEqual([]);
      }
      expect([sent(), app.hook.isBlocked]).toEqual([[], false]);
      // The order did reach the book, so a false result does not prove that there is no order.
      expect(app.store.getState().user.openOrders[PERPETUAL]).toBeDefined();
    },
    accepted: [false],
    says: [NO_ANSWER],
  },
  {
    what: 'is never sent with an empty field',
    // NaN stands for an amount that is not filled in; the press ends before any sheet opens.
    steps: async () => {
      await fill({ orderSpec: { ...ORDER, amount: Number.NaN } });
      expect(app.hook.isBlocked).toBe(true);
      await press();
    },
    accepted: [false],
  },
])('an order $what', async ({ asksFirst, steps, accepted, orders = [], says = [] }) => {
  await start({ asksFirst });
  await steps();
  await until(() => results.length === accepted.length);
  expect(results).toEqual(accepted);
  expect(sent()).toEqual(orders);

  // Once this last toast is there, no other one can still be on its way
  await act(() => app.client.getTicker({ instrument_name: 'NO-SUCH' }).catch(() => {}));
  // The newest toast comes first, so those of the case itself start at index 1.
  await until(() => app.toasts[0]?.startsWith('Instrument'));
  expect(app.toasts.slice(1)).toEqual(says);
});
