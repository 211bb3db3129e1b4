/*
 * Runs the approval sheet inside a started app against a local exchange, and checks which trades
 * come up, what is sent and which toasts appear. The exchange proposes, answers and cancels
 * trades, and can be told to fail or to drop connections. The hook beside the sheet shows the
 * app's own list of trades, so a test can wait until a change has arrived before it looks at the
 * screen. Conditions are polled with until, since messages, reloads and closing sheets take time.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen } from '@testing-library/react';
import type { RunningExchange } from '../../../local-exchange/server';
import type { BrokerTradeRecord } from '../../api-client/types/brokers';
import { SheetHost } from '../../design-system/sheet/SheetHost';
import { type StartedApp, startApp } from '../../testing/startApp';
import { startLockableExchange } from '../../testing/startLockableExchange';
import { until } from '../../testing/until';
import { usePendingBrokerTrades } from '../pending/usePendingBrokerTrades';
import { BrokerTradeApproval } from './BrokerTradeApproval';

const APPROVE = 'private/approve_block_trade';
const NOT_CARRIED_OUT = 'Your request was not carried out. Please try again.';
const NO_ANSWER = 'No answer came to your request. Check your orders and positions.';

const Stack = createNativeStackNavigator();

let exchange: RunningExchange;
/** Its hook is the one that the list of pending trades uses beside the sheet. */
let app: StartedApp<ReturnType<typeof usePendingBrokerTrades>>;

beforeEach(async () => {
  exchange = await startLockableExchange();
  app = startApp(exchange, usePendingBrokerTrades, {
    content: (
      <NavigationContainer>
        <SheetHost>
          <Stack.Navigator>
            <Stack.Screen name="HomeScreen">{() => null}</Stack.Screen>
          </Stack.Navigator>
          <BrokerTradeApproval />
        </SheetHost>
      </NavigationContainer>
    ),
  });
  // The order matters: the app has to be initialized before the login, and the unlock comes after
  // it. Waiting for the request for pending trades makes sure that loading has begun before a test
  // proposes anything.
  await until(() => app.status.initialized);
  await app.logIn('demo-client');
  await unlock();
  await until(() => exchange.control.requests({ method: 'private/get_pending_block_trades' }).length);
});

afterEach(() => jest.restoreAllMocks());

/**
 * Wrapped in act so that the resulting renders and effects are done before the test goes on.
 */
const lock = () => act(async () => app.status.setIsAuthenticated(false));
const unlock = () => act(async () => app.status.setIsAuthenticated(true));

/** Proposes a trade, and waits until the app has it. Each test trade has a different amount, which identifies it. */
async function propose(amount: number, counterparty?: string): Promise<BrokerTradeRecord> {
  const legs = [{ instrument_name: 'BTC-PERPETUAL', direction: 'buy' as const, amount, price: 100_000 }];
  const trade = exchange.control.proposeBrokerTrade({ account: 'client', legs, counterparty });
  await until(() => app.hook.pendingBrokerTrades.some(({ nonce }) => nonce === trade.nonce));
  return trade;
}
/**
 * The fields that the tests expect as the parameters of a decision request.
 */
const identityOf = ({ role, timestamp, nonce }: BrokerTradeRecord) => ({ role, timestamp, nonce });
const sent = (method = APPROVE) => exchange.control.requests({ method }).map(({ params }) => params);

/** Whether the sheet of this trade is the only one: the previous one has slid away. */
const isShown = (amount: number) => {
  // textContent joins the cells without spaces, so a leg of 10 reads PERPETUAL10 followed by the
  // price. No amount in use may be the start of another: 1 would also match the sheet for 10.
  const sheets = screen.queryAllByTestId('broker-trade-approval').map(({ textContent }) => textContent ?? '');
  return sheets.length === 1 && sheets.every((text) => text.includes(`PERPETUAL${amount}`));
};
const isAnyShown = () => screen.queryByTestId('broker-trade-approval') !== null;
const button = (name: string) => screen.getByTestId(`approval.${name}`);
const isDisabled = (name: string) => button(name).getAttribute('aria-disabled') === 'true';

/** Double-taps a button as soon as this trade's sheet accepts presses. */
async function press(name: 'confirm' | 'reject', amount: number) {
  // While one sheet replaces another there can be two, and the buttons of a new one start out
  // disabled, so both conditions have to hold.
  await until(() => isShown(amount) && !isDisabled(name));
  await act(async () => {
    // The second click comes before anything has been awaited, so a decision that isn't guarded
    // against repeats would be sent twice.
    fireEvent.click(button(name));
    fireEvent.click(button(name));
  });
}

test('a trade is decided once, in a sheet that ignores early presses, and a later trade waits its turn', async () => {
  // The second proposal is made only after the app has the first, so 10 opens the sheet and 20
  // queues behind it.
  const [first, second] = [await propose(10), await propose(20)];
  await until(() => isShown(10));
  expect(screen.getByRole('img', { name: 'Buy' })).toBeTruthy();
  expect([isDisabled('confirm'), isDisabled('reject')]).toEqual([true, true]);
  await press('confirm', 10);
  await until(() => isShown(20));
  expect(isDisabled('confirm')).toBe(true);
  await press('reject', 20);
  await until(() => !isAnyShown());
  // One request each, although every button was clicked twice.
  expect([sent(), sent('private/reject_block_trade')]).toEqual([[identityOf(first)], [identityOf(second)]]);
  // The user's own successful decisions bring no toast.
  expect(app.toasts).toEqual([]);
});

test('a refusal leaves the sheet open', async () => {
  const trade = await propose(10);
  // The fault applies once, so the second press on the same sheet goes through. That is why two
  // equal requests are expected at the end.
  exchange.control.addFault({ method: APPROVE, error: { code: -32602, message: 'Invalid params' }, once: true });
  await press('confirm', 10);
  await until(() => app.toasts.length);
  expect(app.toasts).toEqual([NOT_CARRIED_OUT]);
  await press('confirm', 10);
  await until(() => !isAnyShown());
  expect(sent()).toEqual([identityOf(trade), identityOf(trade)]);
});

// With isLost the exchange carries out the decision but its answer never arrives; with isIgnored
// it does nothing. The expected toasts also serve as a count of the trades still pending
// afterwards: 0 in the first case, 1 in the second.
test.each([
  ['carried out', { isLost: true }, []],
  ['not carried out', { isIgnored: true }, [NO_ANSWER]],
])('after a lost answer, the reloaded trades tell whether the decision was %s', async (_, fault, toasts) => {
  await propose(10);
  exchange.control.addFault({ method: APPROVE, ...fault });
  await press('confirm', 10);
  await until(() => sent().length);
  // Clears the record, so that the checks below see only what is sent from here on: the reloads,
  // but no repeated approval.
  exchange.control.forgetRequests();
  exchange.control.dropConnections();
  exchange.control.clearFaults();
  await until(() => !isAnyShown() && sent('private/get_pending_block_trades').length > 1);
  await until(() => toasts.length === app.toasts.length);
  // The sheet can close before the trades have reloaded, and a trade that just replaces another doesn't open a sheet
  await until(() => app.hook.pendingBrokerTrades.length === toasts.length);
  await act(() => app.client.test());
  // By the time the next trade shows, everything sent before it has arrived
  await propose(20);
  await until(() => isShown(20));
  // The empty list shows that the decision wasn't sent again after reconnecting, in either case.
  expect([app.toasts, sent()]).toEqual([toasts, []]);
});

test('a locked phone shows neither sheets nor toasts; both come after the unlock, if they still matter', async () => {
  const [first, second, third] = [await propose(10), await propose(20), await propose(30)];
  await until(() => isShown(10));
  await lock();
  await until(() => !isAnyShown());
  // An approval by the other side leaves the trade open for the user, while a rejection removes
  // it. So two of the three remain, and 40 joins the queue behind 30.
  exchange.control.answerBrokerTrade({ ...first, decision: 'approved' });
  exchange.control.answerBrokerTrade({ ...second, decision: 'rejected' });
  await until(() => app.hook.pendingBrokerTrades.length === 2);
  await propose(40);
  expect([isAnyShown(), app.toasts]).toEqual([false, []]);

  await unlock();
  await press('confirm', 10);
  // 20 is skipped, since a queued trade that can no longer be decided drops out.
  await until(() => isShown(30));
  // Sorted because the order of the two toasts doesn't matter here.
  expect(app.toasts.sort()).toEqual(['Block trade approved by counterparty', 'Block trade rejected by counterparty']);
  exchange.control.cancelBrokerTrade(third);
  // Cancelling the trade on screen makes room for the next one without a decision.
  await until(() => isShown(40));
});

test('after a sheet was closed, the next trade opens one, whatever happened to the others meanwhile', async () => {
  const first = await propose(10);
  await until(() => isShown(10));
  // Closes the sheet without deciding, so 10 stays in the list but doesn't come up again.
  await act(async () => void fireEvent.keyDown(document, { key: 'Escape' }));
  await until(() => !isAnyShown());
  exchange.control.answerBrokerTrade({ ...first, decision: 'approved' });
  await until(() => app.toasts.length);
  // After the reconnect, 20 may simply have taken the place of 10. Closing the sheet had set the
  // queue's count to 0, so one waiting trade is more than before and 20 opens. With the count
  // still at 1 it would stay in the list only.
  exchange.control.dropConnections();
  exchange.control.cancelBrokerTrade(first);
  await propose(20);
  await until(() => isShown(20));
});

test("another user doesn't see the previous user's trades", async () => {
  await propose(10);
  await until(() => isShown(10));
  // The new user id changes the key of the approval component, which is mounted afresh with an
  // empty queue.
  await app.logIn('demo-full');
  await until(() => !isAnyShown());
});

test('both sides of a trade can be the user’s, and are decided one by one', async () => {
  // The counterparty is another account of the same user, so one proposal appears twice in the
  // list, once per role.
  const maker = await propose(10, 'client_options');
  const roles = () => app.hook.pendingBrokerTrades.map(({ role }) => role).sort();
  await until(() => roles().length === 2);
  expect(roles()).toEqual(['maker', 'taker']);
  await act(async () => void app.hook.confirmTrade(maker));
  await until(() => roles().length === 1);
  // Confirming as maker moves only that entry to the active trades; the taker's entry still waits
  // for its own decision.
  expect([roles(), app.hook.activeBrokerTrades]).toMatchObject([['taker'], [{ role: 'maker' }]]);
});

test('pending trades and brokers that failed to load are loaded again', async () => {
  const [trades, brokers] = ['private/get_pending_block_trades', 'private/get_broker_links'];
  // Without once, these faults last until they are cleared, so each repeated attempt fails too.
  for (const method of [trades, brokers]) {
    exchange.control.addFault({ method, error: { code: 11051, message: 'maintenance' } });
  }
  exchange.control.forgetRequests();
  exchange.control.dropConnections();
  const legs = [{ instrument_name: 'BTC-PERPETUAL', direction: 'buy' as const, amount: 10, price: 100_000 }];
  exchange.control.proposeBrokerTrade({ account: 'client', legs });
  // A second request while the fault is still in place proves that loading is retried.
  await until(() => sent(trades).length > 1);
  exchange.control.clearFaults({ method: trades });
  await until(() => sent(brokers).length);
  // The trade may have arrived by now, but the sheet's content stays empty until its broker is
  // known.
  expect(isShown(10)).toBe(false);
  exchange.control.clearFaults({ method: brokers });
  await until(() => isShown(10));
}, 30_000);
