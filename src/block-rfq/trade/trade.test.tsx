/*
 * Tests trading on an RFQ from the card to the confirmation, with the real app content running
 * against a local exchange. Each test gets its own exchange, creates and quotes RFQs through its
 * control interface, then starts the app and presses what a user would. Faults that hold or lose
 * an answer make the moments between request and answer testable. Results are read from three
 * places: the screen, the app's toasts and events, and the requests that the exchange recorded.
 * The helpers share `exchange`, `app` and `calls`, so RFQs can be created only after the setup,
 * and the drawer opened only after `start`.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen, within } from '@testing-library/react';
import { DEMO_LOGINS } from '../../../local-exchange/accounts/demoLogins';
import type { RunningExchange } from '../../../local-exchange/server';
import type { BlockRfqRecord } from '../../api-client/types/blockRfq';
import type { Greeks } from '../../api-client/types/instruments';
import { SheetHost } from '../../design-system/sheet/SheetHost';
import { Decimal } from '../../model/numbers/Decimal';
import { getGreekDecimals } from '../../model/options/getGreekDecimals';
import { type StartedApp, startApp } from '../../testing/startApp';
import { startLockableExchange } from '../../testing/startLockableExchange';
import { until } from '../../testing/until';
import { BlockRFQActiveTab } from '../open/BlockRFQActiveTab';

const METHOD = 'private/accept_block_rfq';
const NO_ANSWER = 'No answer came to your request. Check your orders and positions.';

const Stack = createNativeStackNavigator();

let exchange: RunningExchange;
let app: StartedApp;
let calls: string[];

beforeEach(async () => {
  exchange = await startLockableExchange();
  const answer = await fetch(`${exchange.url}/api/v2/public/get_instruments?currency=BTC&kind=option`);
  const { result } = (await answer.json()) as { result: Record<string, string>[] };
  // Filters and maps in one pass: an instrument that doesn't match gives an empty array, which
  // `flatMap` drops. What remains are the names of monthly calls quoted in BTC.
  calls = result.flatMap(({ instrument_name = '', settlement_period, option_type, quote_currency }) =>
    settlement_period === 'month' && option_type === 'call' && quote_currency === 'BTC' ? instrument_name : [],
  );
});

afterEach(() => jest.restoreAllMocks());

/**
 * `index` picks from `calls`, so different indexes give different instruments. It is a function
 * because `calls` is filled only by the setup.
 */
const leg = (index: number, direction: 'buy' | 'sell' = 'buy') => ({
  instrument_name: calls[index] ?? '',
  amount: 25,
  direction,
});

/**
 * The default legs are evaluated at each call and so use the current test's instruments. `quotes`
 * is spread last and replaces a side as a whole: with `{ asks: [0] }`, the bids stay 0.01 and
 * 0.009. By default the best ask is 0.012.
 */
function send(legs = [leg(0), leg(1, 'sell')], quotes: { bids?: number[]; asks?: number[] } = {}): BlockRfqRecord {
  const rfq = exchange.control.createBlockRfq({ account: 'trader', legs });
  const { block_rfq_id } = rfq;
  exchange.control.setBlockRfqQuotes({ block_rfq_id, bids: [0.01, 0.009], asks: [0.012, 0.013], ...quotes });
  return rfq;
}

const press = (testID: string) => act(async () => void fireEvent.click(screen.getByTestId(testID)));
const isDisabled = (testID: string) => screen.getByTestId(testID).getAttribute('aria-disabled') === 'true';
const isShown = (testID: string) => screen.queryByTestId(testID) !== null;
/**
 * The parameters of each trade that reached the exchange, including those it refused or left
 * unanswered.
 */
const sent = () => exchange.control.requests({ method: METHOD }).map(({ params }) => params);
const field = () => screen.getByTestId<HTMLInputElement>('rfq-price');
const type = (value: string) => act(async () => void fireEvent.change(field(), { target: { value } }));

async function start() {
  app = startApp(exchange, undefined, {
    content: (
      <SheetHost>
        <NavigationContainer>
          <Stack.Navigator screenOptions={{ headerShown: false }}>
            <Stack.Screen name="BlocksScreen">{() => <BlockRFQActiveTab isBrokerageEnabled={false} />}</Stack.Screen>
          </Stack.Navigator>
        </NavigationContainer>
      </SheetHost>
    ),
  });
  // The order matters: the app must have initialized before the login, and it is unlocked only
  // once a user is logged in.
  await until(() => app.status.initialized);
  await app.logIn();
  await act(async () => app.status.setIsAuthenticated(true));
}

/**
 * Switches the form from fill or kill, which it starts with, to an order that can wait at its
 * price.
 */
const chooseTrigger = () => act(async () => void fireEvent.click(screen.getByText('Trigger')));

async function openDrawer({ block_rfq_id }: BlockRfqRecord) {
  const card = await screen.findByTestId(`rfq-card-${block_rfq_id}`);
  await act(async () => void fireEvent.click(within(card).getByText('Mark Price')));
  // A drawer that was open before slides away first
  const shownIds = () => screen.queryAllByTestId('rfq-id').map(({ textContent }) => textContent);
  // The joined text equals one id only when a single drawer is left. With two on screen it would
  // read like "7,8" and the wait would go on.
  await until(() => shownIds().join() === String(block_rfq_id));
}

/** Opens the sheet that confirms a trade. */
async function pressSide(side: 'buy' | 'sell') {
  await press(`rfq-${side}`);
  await until(() => isShown('trade-confirmation'));
}

/**
 * Logs in another demo account through the client of the running app, so that the screens have to
 * notice the change while they are mounted.
 */
async function changeUser() {
  const { email = '', password = '' } = DEMO_LOGINS.find(({ username }) => username === 'broker') ?? {};
  await act(async () => {
    const hello = await app.client.loginHello({ email });
    await app.client.loginAuthenticate({ ...hello, type: hello.type, password });
  });
}

/**
 * Requests of the same method that don't name this RFQ's id are left out, so that reloading a list
 * doesn't count as looking up the trade.
 */
const lookUps = ({ block_rfq_id }: BlockRfqRecord) =>
  exchange.control
    .requests({ method: 'private/get_block_rfqs' })
    .filter(({ params }) => (params as BlockRfqRecord).block_rfq_id === block_rfq_id);

test('a trade is sent once, and looked up even if its RFQ ended and closed both sheets before the answer', async () => {
  // A structure may trade at zero or below
  const rfq = send(undefined, { bids: [-0.002], asks: [0] });
  await start();
  await openDrawer(rfq);
  // The exchange holds its answer back until the fault is cleared, which leaves time to check what
  // happens in between.
  exchange.control.addFault({ method: METHOD, isHeld: true });
  await pressSide('buy');
  expect(screen.getByTestId('trade-confirmation').textContent).toMatch(/StrategyBuyCall Spread.*0\.0000$/);
  // Both clicks fall into one `act`, so the second can't depend on a new render having disabled
  // the button.
  await act(async () => {
    const button = screen.getByTestId('confirm-trade');
    fireEvent.click(button);
    fireEvent.click(button);
  });
  await until(() => !isShown('trade-drawer') && !isShown('trade-confirmation'));
  // The look-up belongs to the reload after the request, so there must be none while the answer is
  // held.
  expect(lookUps(rfq)).toEqual([]);
  exchange.control.clearFaults({ method: METHOD });
  await until(() => lookUps(rfq).length);
  const { block_rfq_id, amount, legs } = rfq;
  const trade = { direction: 'buy', price: 0, time_in_force: 'fill_or_kill' };
  // One entry proves that the second click sent nothing. The price of 0 comes from the best ask
  // and must not be taken for a missing one.
  expect(sent()).toEqual([{ block_rfq_id, amount, legs, ...trade }]);
  expect(app.events).toContain('block_rfq_taker_trade_executed');
  await until(() => isShown('rfq-history-drawer'));
  await changeUser();
  await until(() => !isShown('rfq-history-drawer'));
});

test('on a phone whose clock is fast, an RFQ can be traded until it expires at the exchange', async () => {
  // The exchange now runs six minutes behind the phone. An RFQ that lasts about five minutes there
  // has already ended by the phone's clock, yet the counter must show four to five minutes left.
  exchange.control.moveClock({ ms: -6 * 60_000 });
  const rfq = send();
  await start();
  await openDrawer(rfq);
  expect(screen.getByTestId('trade-drawer').textContent).toMatch(/Time till expiry00:0[45]:/);
});

// The pending state hangs on the RFQ's id and not on the drawer, so it must survive closing and
// opening, and must not spread to another RFQ.
test('while a trade is pending, its RFQ accepts no other one, not even in a new drawer', async () => {
  const [rfq, other] = [send(), send([leg(2), leg(3, 'sell')])];
  await start();
  await openDrawer(rfq);
  await chooseTrigger();
  await type('0.011');
  exchange.control.addFault({ method: METHOD, isHeld: true });
  await pressSide('buy');
  await press('confirm-trade');
  await until(() => !isShown('trade-confirmation'));
  expect([isDisabled('rfq-buy'), isDisabled('rfq-sell')]).toEqual([true, true]);
  await openDrawer(other);
  expect(isDisabled('rfq-buy')).toBe(false);
  await openDrawer(rfq);
  // The field shows the best ask of 0.012 and not the 0.011 typed before, which proves that this
  // is a new drawer. Its buttons are disabled all the same.
  expect([field().value, isDisabled('rfq-buy')]).toEqual(['0.012', true]);
  exchange.control.clearFaults({ method: METHOD });
  await until(() => !isDisabled('rfq-buy'));
  // A late success leaves the new drawer alone
  expect(isShown('rfq-open-order')).toBe(true);
  expect(sent()).toHaveLength(1);
});

// Buying at the default 0.012 meets the best ask and fills, so the look-up finds the trade and no
// toast is needed. A trigger order at 0.011 stays below the ask and isn't filled, so the user is
// told to check.
test.each([
  ['fill_or_kill', []],
  ['good_til_cancelled', [NO_ANSWER]],
])('without an answer, a trade with "%s" is looked up before the user reads %j', async (timeInForce, toasts) => {
  const rfq = send();
  await start();
  await openDrawer(rfq);
  if (timeInForce !== 'fill_or_kill') {
    await chooseTrigger();
    await type('0.011');
  }
  await pressSide('buy');
  exchange.control.addFault({ method: METHOD, isLost: true });
  await press('confirm-trade');
  // The connections are dropped only after the request has arrived. Otherwise the test would cover
  // a trade that was never received.
  await until(() => sent().length);
  exchange.control.dropConnections();
  await until(() => lookUps(rfq).length && !isShown('trade-confirmation'));
  // With no toasts expected this is true at once, so it is the request below that gives an
  // unwanted toast time to appear.
  await until(() => app.toasts.length >= toasts.length);
  // Answered after the reload's requests, so their answers have arrived by then
  await act(async () => void (await app.client.getBlockRfqs({ state: 'open' })));
  expect([sent().length, app.toasts]).toEqual([1, toasts]);
});

// The bid stays at 0.01 while the ask rises to 0.02 or disappears. A purchase at the pressed price
// of 0.012 then finds no match and is refused.
test.each([
  ['gets worse', { asks: [0.02] }],
  ['expires', { asks: [] }],
])('a quote that %s does not change the trade to confirm; a refusal leaves the sheet open', async (_, quotes) => {
  const rfq = send();
  await start();
  await openDrawer(rfq);
  await pressSide('buy');
  exchange.control.setBlockRfqQuotes({ block_rfq_id: rfq.block_rfq_id, bids: [0.01], ...quotes });
  // Confirming must wait until the new quotes have reached the screen, or the test wouldn't show
  // that the pressed trade ignores them.
  await until(() => !screen.getByTestId('quote-ask').textContent?.includes('0.0120'));
  await press('confirm-trade');
  await until(() => app.toasts.length);
  expect(app.toasts).toEqual(['Your request was not carried out. Please try again.']);
  expect(sent()).toMatchObject([{ price: 0.012 }]);
  // The button has to be enabled again, since the same trade may be retried from the open sheet.
  expect([isShown('trade-confirmation'), isDisabled('confirm-trade')]).toEqual([true, false]);
  expect(screen.getByTestId('trade-confirmation').textContent).toContain('0.0120');
});

test('a lock discards an unconfirmed trade; the end of the RFQ or another user closes both sheets', async () => {
  const [rfq, other] = [send(), send([leg(2), leg(3, 'sell')])];
  await start();
  await openDrawer(rfq);
  await type('0.01255');
  await pressSide('buy');
  expect(screen.getByTestId('trade-confirmation').textContent).toContain('0.01255');
  // Locks and unlocks the app. The confirmation must be gone afterwards, while the drawer below
  // stays and accepts a new press.
  await act(async () => app.status.setIsAuthenticated(false));
  await act(async () => app.status.setIsAuthenticated(true));
  await until(() => !isShown('trade-confirmation'));
  expect(isShown('trade-drawer')).toBe(true);
  await pressSide('buy');
  exchange.control.fillBlockRfq({ block_rfq_id: rfq.block_rfq_id });
  await until(() => !isShown('trade-confirmation') && !isShown('trade-drawer'));

  await openDrawer(other);
  await pressSide('buy');
  await changeUser();
  await until(() => !isShown('trade-confirmation') && !isShown('trade-drawer'));
  // Three confirmations were opened and none was confirmed, so nothing may have been sent, and
  // closing them needs no message.
  expect([sent(), app.toasts]).toEqual([[], []]);
});

// Rounded to four decimals, 0.99985 and 0.99994 could both read 0.9999, and so could the order at
// 0.99988 between them.
test('quotes and trigger orders show all decimals, so that close prices can be told apart', async () => {
  const rfq = exchange.control.createBlockRfq({
    account: 'trader',
    legs: [{ instrument_name: 'USDC_USDT', amount: 100_000, direction: 'buy' }],
  });
  exchange.control.setBlockRfqQuotes({ block_rfq_id: rfq.block_rfq_id, bids: [0.99985], asks: [0.99994] });
  await start();
  await openDrawer(rfq);
  const textOf = (testID: string) => screen.getByTestId(testID).textContent;
  expect([textOf('quote-bid'), textOf('quote-ask')]).toEqual([
    expect.stringContaining('0.99985'),
    expect.stringContaining('0.99994'),
  ]);
  expect(textOf(`rfq-card-${rfq.block_rfq_id}`)).toMatch(/0\.99985.*0\.99994/);
  await chooseTrigger();
  await type('0.99988');
  await pressSide('buy');
  await press('confirm-trade');
  await until(() => !isShown('trade-drawer'));
  await openDrawer(rfq);
  await until(() => isShown('rfq-open-order'));
  expect(textOf('rfq-open-order')).toContain('0.99988');
});

// The first leg is bought and the second sold, so each figure of the spread is the first leg's
// minus the second's.
test('figures of a spread are those of its legs at the exchange', async () => {
  const rfq = send();
  await start();
  await openDrawer(rfq);
  const tickerOf = (name = '') => exchange.control.readInstrument({ name }).ticker;
  const bought = tickerOf(calls[0]);
  const sold = tickerOf(calls[1]);
  const mark = new Decimal(bought.mark_price).minus(sold.mark_price);
  // Greeks are scaled by the leg amount of 25, while the mark price above is for one unit. A
  // missing greek counts as 0.
  const of = (name: keyof Greeks) => new Decimal(bought.greeks?.[name] ?? 0).minus(sold.greeks?.[name] ?? 0).times(25);
  // The second entry is the delta less the price of all 25 units, which is why the mark price is
  // multiplied here.
  const greeks = [
    of('delta').toFormat(2),
    of('delta').minus(mark.times(25)).toFormat(2),
    of('gamma').toFormat(6),
    ...(['vega', 'theta', 'rho'] as const).map((name) => of(name).toFormat(getGreekDecimals(of(name).toNumber()))),
  ];
  // Selling the spread sells the first leg at its bid and buys the second at its ask. Buying it
  // does the reverse, so each implied price mixes a bid with an ask.
  const implied = [
    new Decimal(bought.best_bid_price).minus(sold.best_ask_price),
    new Decimal(bought.best_ask_price).minus(sold.best_bid_price),
  ];

  await until(() => screen.getByTestId('quote-mark').textContent?.includes(mark.toFormat(4)));
  const card = screen.getByTestId(`rfq-card-${rfq.block_rfq_id}`).textContent;
  for (const text of greeks) {
    expect(screen.getByTestId('rfq-greeks').textContent).toContain(text);
    expect(card).toContain(text);
  }
  for (const price of [mark, ...implied]) expect(card).toContain(price.toFormat(4));
});
