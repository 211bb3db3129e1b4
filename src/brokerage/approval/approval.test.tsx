import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen } from '@testing-library/react';
import type { RunningExchange } from '../../../local-exchange/server.ts';
import type { BrokerTradeRecord } from '../../api-client/types/brokers.ts';
import { SheetHost } from '../../design-system/sheet/SheetHost';
import { type StartedApp, startApp } from '../../testing/startApp';
import { startLockableExchange } from '../../testing/startLockableExchange.ts';
import { until } from '../../testing/until.ts';
import { usePendingBrokerTrades } from '../pending/usePendingBrokerTrades';
import { BrokerTradeApproval } from './BrokerTradeApproval';

const APPROVE = 'private/approve_block_trade';
const NOT_CARRIED_OUT = 'Your request was not carried out. Please try again.';
const NO_ANSWER = 'No answer came to your request. Check your orders and positions.';

const Stack = createNativeStackNavigator();

let exchange: RunningExchange;
/** With what the list of trades has beside the sheet. */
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
  await until(() => app.status.initialized);
  await app.logIn('demo-client');
  await unlock();
  await until(() => exchange.control.requests({ method: 'private/get_pending_block_trades' }).length);
});

afterEach(() => jest.restoreAllMocks());

const lock = () => act(async () => app.status.setIsAuthenticated(false));
const unlock = () => act(async () => app.status.setIsAuthenticated(true));

/** Each trade has an amount of its own, to be told by, and comes by itself. */
async function propose(amount: number, counterparty?: string): Promise<BrokerTradeRecord> {
  const legs = [{ instrument_name: 'BTC-PERPETUAL', direction: 'buy' as const, amount, price: 100_000 }];
  const trade = exchange.control.proposeBrokerTrade({ account: 'client', legs, counterparty });
  await until(() => app.hook.pendingBrokerTrades.some(({ nonce }) => nonce === trade.nonce));
  return trade;
}
const identityOf = ({ role, timestamp, nonce }: BrokerTradeRecord) => ({ role, timestamp, nonce });
const sent = (method = APPROVE) => exchange.control.requests({ method }).map(({ params }) => params);

/** Whether this trade's sheet is there, and the one before has gone. */
const isShown = (amount: number) => {
  const sheets = screen.queryAllByTestId('broker-trade-approval').map(({ textContent }) => textContent ?? '');
  return sheets.length === 1 && sheets.every((text) => text.includes(`PERPETUAL${amount}`));
};
const isAnyShown = () => screen.queryByTestId('broker-trade-approval') !== null;
const button = (name: string) => screen.getByTestId(`approval.${name}`);
const isOff = (name: string) => button(name).getAttribute('aria-disabled') === 'true';

/** Presses twice, once the sheet of this trade takes presses. */
async function press(name: 'confirm' | 'reject', amount: number) {
  await until(() => isShown(amount) && !isOff(name));
  await act(async () => {
    fireEvent.click(button(name));
    fireEvent.click(button(name));
  });
}

test('a trade is decided once, in a sheet that takes no press at first, and a later one waits for its turn', async () => {
  const [first, second] = [await propose(10), await propose(20)];
  await until(() => isShown(10));
  expect([isOff('confirm'), isOff('reject')]).toEqual([true, true]);
  await press('confirm', 10);
  await until(() => isShown(20));
  expect(isOff('confirm')).toBe(true);
  await press('reject', 20);
  await until(() => !isAnyShown());
  expect([sent(), sent('private/reject_block_trade')]).toEqual([[identityOf(first)], [identityOf(second)]]);
  expect(app.toasts).toEqual([]);
});

test('a refusal leaves the sheet open', async () => {
  const trade = await propose(10);
  exchange.control.addFault({ method: APPROVE, error: { code: -32602, message: 'Invalid params' }, once: true });
  await press('confirm', 10);
  await until(() => app.toasts.length);
  expect(app.toasts).toEqual([NOT_CARRIED_OUT]);
  await press('confirm', 10);
  await until(() => !isAnyShown());
  expect(sent()).toEqual([identityOf(trade), identityOf(trade)]);
});

test.each([
  ['carried out', { isLost: true }, []],
  ['not carried out', { isIgnored: true }, [NO_ANSWER]],
])('after a lost answer the trades say whether it was %s', async (_, fault, toasts) => {
  await propose(10);
  exchange.control.addFault({ method: APPROVE, ...fault });
  await press('confirm', 10);
  await until(() => sent().length);
  exchange.control.forgetRequests();
  exchange.control.dropConnections();
  exchange.control.clearFaults();
  await until(() => !isAnyShown() && sent('private/get_pending_block_trades').length > 1);
  await until(() => toasts.length === app.toasts.length);
  // The sheet can go before the trades have come, and a trade that takes the place of another one is not offered
  await until(() => app.hook.pendingBrokerTrades.length === toasts.length);
  await act(() => app.client.test());
  // Whatever else was on its way is there with the next trade
  await propose(20);
  await until(() => isShown(20));
  expect([app.toasts, sent()]).toEqual([toasts, []]);
});

test('a locked phone shows neither sheets nor toasts; both come after the unlock, if they still matter', async () => {
  const [first, second, third] = [await propose(10), await propose(20), await propose(30)];
  await until(() => isShown(10));
  await lock();
  await until(() => !isAnyShown());
  exchange.control.answerBrokerTrade({ ...first, decision: 'approved' });
  exchange.control.answerBrokerTrade({ ...second, decision: 'rejected' });
  await until(() => app.hook.pendingBrokerTrades.length === 2);
  await propose(40);
  expect([isAnyShown(), app.toasts]).toEqual([false, []]);

  await unlock();
  await press('confirm', 10);
  await until(() => isShown(30));
  expect(app.toasts.sort()).toEqual(['Block trade approved by counterparty', 'Block trade rejected by counterparty']);
  exchange.control.cancelBrokerTrade(third);
  await until(() => isShown(40));
});

test('after a sheet was closed, the next trade comes up, whatever was reported of the others meanwhile', async () => {
  const first = await propose(10);
  await until(() => isShown(10));
  await act(async () => void fireEvent.keyDown(document, { key: 'Escape' }));
  await until(() => !isAnyShown());
  exchange.control.answerBrokerTrade({ ...first, decision: 'approved' });
  await until(() => app.toasts.length);
  exchange.control.dropConnections();
  exchange.control.cancelBrokerTrade(first);
  await propose(20);
  await until(() => isShown(20));
});

test('another user finds nothing of the one before', async () => {
  await propose(10);
  await until(() => isShown(10));
  await app.logIn('demo-full');
  await until(() => !isAnyShown());
});

test('both sides of a trade can be the user’s, and are decided one by one', async () => {
  const maker = await propose(10, 'client_options');
  const roles = () => app.hook.pendingBrokerTrades.map(({ role }) => role).sort();
  await until(() => roles().length === 2);
  expect(roles()).toEqual(['maker', 'taker']);
  await act(async () => void app.hook.confirmTrade(maker));
  await until(() => roles().length === 1);
  expect([roles(), app.hook.activeBrokerTrades]).toMatchObject([['taker'], [{ role: 'maker' }]]);
});

test('what could not be loaded for a moment is loaded again: the trades from before, and their broker', async () => {
  const [trades, brokers] = ['private/get_pending_block_trades', 'private/get_broker_links'];
  for (const method of [trades, brokers]) {
    exchange.control.addFault({ method, error: { code: 11051, message: 'maintenance' } });
  }
  exchange.control.forgetRequests();
  exchange.control.dropConnections();
  const legs = [{ instrument_name: 'BTC-PERPETUAL', direction: 'buy' as const, amount: 10, price: 100_000 }];
  exchange.control.proposeBrokerTrade({ account: 'client', legs });
  await until(() => sent(trades).length > 1);
  exchange.control.clearFaults({ method: trades });
  await until(() => sent(brokers).length);
  expect(isShown(10)).toBe(false);
  exchange.control.clearFaults({ method: brokers });
  await until(() => isShown(10));
}, 30_000);
