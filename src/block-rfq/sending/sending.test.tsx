/*
 * Runs the screens that choose takers and makers, and the sheet that sends an RFQ, against a local
 * exchange. A test logs in, unlocks the app, opens a screen with an RFQ and confirms it, then
 * compares what the exchange received with what the screens and toasts show. Faults set on the
 * exchange hold, ignore or lose the answer, and must be in place before the press that sends. The
 * helpers share the exchange, app and navigation variables, which are set anew for each test.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { DEMO_LOGINS } from '../../../local-exchange/accounts/demoLogins';
import type { RunningExchange } from '../../../local-exchange/server';
import { MMKVStorage } from '../../api-client/storage/MMKVStorage';
import { SheetHost } from '../../design-system/sheet/SheetHost';
import type { BlockRfqToSend } from '../../model/block-rfq/builderRecords';
import { type RouteParams, Screens, useAppNavigation } from '../../navigation/routes';
import { userAsyncActions } from '../../store/thunks/userAsyncActions';
import { type StartedApp, startApp } from '../../testing/startApp';
import { startLockableExchange } from '../../testing/startLockableExchange';
import { until } from '../../testing/until';
import { BlockRFQSelectMakersScreen } from './BlockRFQSelectMakersScreen';
import { BlockRFQSelectTakersScreen } from './BlockRFQSelectTakersScreen';

// It follows the keyboard by native code
jest.mock('../../design-system/inputs/KeyboardAwareScrollView', () => ({
  KeyboardAwareScrollView: jest.requireActual('react-native').View,
}));

const PERPETUAL = 'BTC-PERPETUAL';
const METHOD = 'private/create_block_rfq';
const NO_ANSWER = 'No answer came to your request. Check whether it was carried out before you repeat it.';
const NO_CONNECTION = 'There seems to be an issue with your internet connection.';

const Stack = createNativeStackNavigator<RouteParams>();
let navigation: ReturnType<typeof useAppNavigation>;

function Home() {
  // Hands the navigation object to the tests, which open screens with it from outside the
  // components.
  navigation = useAppNavigation();
  return <Text>home</Text>;
}

let exchange: RunningExchange;
let app: StartedApp;

beforeEach(async () => {
  exchange = await startLockableExchange();
});

afterEach(() => jest.restoreAllMocks());

/**
 * The lock state is set directly, without going through a lock screen.
 */
const unlock = () => act(async () => app.status.setIsAuthenticated(true));
const lock = () => act(async () => app.status.setIsAuthenticated(false));
const press = (testID: string) => act(async () => void fireEvent.click(screen.getByTestId(testID)));
const isDisabled = (testID: string) => screen.getByTestId(testID).getAttribute('aria-disabled') === 'true';
/**
 * Queries return null for a missing element where getByTestId would throw, so until can poll these
 * two.
 */
const isSheetOpen = () => screen.queryByTestId('rfq-confirmation') !== null;
const isFlowOpen = () => screen.queryByTestId('submit-rfq') !== null;
/**
 * Reads the parameters from the exchange's own record, so a request counts only if it really
 * arrived there.
 */
const sent = () => exchange.control.requests({ method: METHOD }).map(({ params }) => params);

/**
 * Also switches accounts when somebody is logged in already. Waiting for the new name as well as
 * for loaded data keeps the wait from ending on the previous user's data.
 */
const logInAs = async (name: string) => {
  const { email = '', password = '' } = DEMO_LOGINS.find(({ username }) => username === name) ?? {};
  await act(async () => {
    const hello = await app.client.loginHello({ email });
    await app.client.loginAuthenticate({ ...hello, type: hello.type, password });
  });
  await until(() => app.store.getState().user.username === name && app.status.isLoaded);
};

const RFQ: BlockRfqToSend = {
  currency: 'BTC',
  legs: [{ instrument_name: PERPETUAL, direction: 'buy', amount: 200_000, price: 0 }],
  strategy: 'Single Leg',
  formattedStrategyName: 'Future',
  isBasisTrade: false,
  isDiscloseIdentity: false,
};

/** Logs in, unless that comes later, and opens the create screen, from which the next ones open. */
async function start(username?: string) {
  app = startApp(exchange, undefined, {
    content: (
      <SheetHost>
        <NavigationContainer>
          <Stack.Navigator screenOptions={{ headerShown: false }}>
            <Stack.Screen name="HomeScreen" component={Home} />
            <Stack.Screen name="CreateBlockRFQScreen">{() => <Text>create</Text>}</Stack.Screen>
            <Stack.Screen name="BlockRFQSelectTakersScreen" component={BlockRFQSelectTakersScreen} />
            <Stack.Screen name="BlockRFQSelectMakersScreen" component={BlockRFQSelectMakersScreen} />
          </Stack.Navigator>
        </NavigationContainer>
      </SheetHost>
    ),
  });
  await until(() => app.status.initialized);
  if (username) await logInAs(username);
  await unlock();
  // Puts the create screen beneath the flow, so that a flow that closes has a screen to fall back
  // to.
  await act(async () => navigation.navigate(Screens.CreateBlockRFQScreen));
}

async function openSheet() {
  await until(() => isFlowOpen() && !isDisabled('submit-rfq'));
  await press('submit-rfq');
  await until(isSheetOpen);
  // The second tap of a double tap
  await press('confirm-rfq');
  // The sheet ignores that second tap by keeping its button disabled at first. A test that
  // confirmed before this wait ended would send nothing.
  await until(() => !isDisabled('confirm-rfq'));
}

/** Opens the choice of makers with an RFQ, and then the sheet that sends it. */
async function submit(changes: Partial<BlockRfqToSend> = {}) {
  await start('trader');
  await act(async () => navigation.navigate(Screens.BlockRFQSelectMakersScreen, { ...RFQ, ...changes }));
  await openSheet();
}

test('an RFQ is sent once, as the sheet shows it, and its screens close', async () => {
  await submit();
  // The request arrives but stays unanswered until clearFaults, which leaves time to look at the
  // sheet while it is sending.
  exchange.control.addFault({ method: METHOD, isHeld: true });
  await act(async () => {
    // Both clicks hit the same element within one act, before a render could disable the button.
    // Only a guard outside the rendered state can stop the second.
    const button = screen.getByTestId('confirm-rfq');
    fireEvent.click(button);
    fireEvent.click(button);
  });
  await until(() => sent().length);
  expect([isDisabled('confirm-rfq'), isDisabled('edit-rfq')]).toEqual([true, true]);
  exchange.control.clearFaults({ method: METHOD });
  await until(() => !isFlowOpen());
  const leg = { instrument_name: PERPETUAL, direction: 'buy', amount: 200_000 };
  // The leg goes out without its price of 0, and an empty list of makers stands for all of them. A
  // single entry proves that the second click sent nothing.
  expect(sent()).toEqual([{ makers: [], legs: [leg], disclosed: false }]);
  expect(app.events).toContain('block_rfq_create_rfq_succeeded');
});

test('without an answer the sheet closes, sending stays blocked, and open RFQs reload before the toast', async () => {
  await submit();
  exchange.control.addFault({ method: METHOD, isIgnored: true });
  await press('confirm-rfq');
  await until(() => !isSheetOpen());
  // Nobody knows yet whether the RFQ was created. Sending therefore stays blocked, and no toast
  // claims a result.
  expect([isFlowOpen(), isDisabled('submit-rfq'), app.toasts]).toEqual([true, true, []]);
  // Counted before the connection drops, so that a higher number afterwards proves a new load. As
  // the toast is awaited first, that load must have been requested before it appeared.
  const loaded = exchange.control.requests({ method: 'private/get_block_rfqs' }).length;
  exchange.control.dropConnections();
  await until(() => app.toasts.length);
  expect(app.toasts).toEqual([NO_ANSWER]);
  expect(exchange.control.requests({ method: 'private/get_block_rfqs' }).length).toBeGreaterThan(loaded);
  // Once the user has been told, the RFQ can be submitted again, but nothing is repeated
  // automatically.
  expect([sent().length, isDisabled('submit-rfq')]).toEqual([1, false]);
});

test('an RFQ that is open although its answer got lost counts as sent', async () => {
  await submit();
  // Here the exchange does create the RFQ, and only its answer is missing. The reload after the
  // drop finds it among the open ones, so no toast appears.
  exchange.control.addFault({ method: METHOD, isLost: true });
  await press('confirm-rfq');
  await until(() => sent().length);
  exchange.control.dropConnections();
  await until(() => !isFlowOpen());
  expect([app.toasts, sent().length]).toEqual([[], 1]);
  expect(app.events).toContain('block_rfq_create_rfq_succeeded');
});

test('a late success leaves the screens of a new RFQ open', async () => {
  await submit();
  exchange.control.addFault({ method: METHOD, isHeld: true });
  await press('confirm-rfq');
  await until(() => !isSheetOpen());
  // With pop, navigation returns to the create screen that is already in the stack and removes the
  // makers screen above it. The request is still held at this point.
  await act(async () => navigation.navigate(Screens.CreateBlockRFQScreen, undefined, { pop: true }));
  await until(() => !isFlowOpen());
  await act(async () => navigation.navigate(Screens.BlockRFQSelectMakersScreen, RFQ));
  // The new screen has to fill in first; until then a disabled button would say nothing about the
  // held request.
  await until(() => screen.queryByTestId('clear-makers')?.textContent?.includes('8'));
  expect(isDisabled('submit-rfq')).toBe(true);
  exchange.control.clearFaults({ method: METHOD });
  await until(() => !isDisabled('submit-rfq'));
  expect(app.events).toContain('block_rfq_create_rfq_succeeded');
  // The success belongs to the earlier RFQ, so it may unblock the button but must not close the
  // screens opened since.
  expect(isFlowOpen()).toBe(true);
});

test('a refusal is explained once, and the sheet stays', async () => {
  // An amount of 10 is below the exchange's minimum, so this refusal comes from the exchange
  // itself and not from a fault.
  await submit({ legs: [{ instrument_name: PERPETUAL, direction: 'buy', amount: 10, price: 0 }] });
  await press('confirm-rfq');
  await until(() => app.toasts.length);
  await until(() => !isDisabled('confirm-rfq'));
  // Read from the store because the list items matter here too. The rest must be empty, or the
  // refusal would have been shown twice.
  const [toast, ...others] = app.store.getState().toasts.toasts;
  expect(toast?.data).toMatchObject({
    bottomText: 'Insufficient minimum amount - at least one of the minimum values must be met.',
    listItems: [expect.stringMatching(/^BTC future: \d+$/)],
  });
  expect([others, isSheetOpen()]).toEqual([[], true]);
});

test('without a connection, sending fails at once, and nothing is sent later', async () => {
  await submit();
  // Refusing comes before dropping; the other way round, the client could reconnect in between.
  exchange.control.refuseConnections();
  exchange.control.dropConnections();
  await until(() => !app.client.mainConnection.isOpen);
  await press('confirm-rfq');
  await until(() => app.toasts.length);
  expect([app.toasts, isSheetOpen()]).toEqual([[NO_CONNECTION], true]);
  exchange.control.clearFaults();
  exchange.control.refuseConnections({ isRefusing: false });
  // Being logged in again is the moment when a request that had been queued would go out, so the
  // check for none waits for it.
  await until(() => app.client.getAuthData());
  expect(sent()).toEqual([]);
});

test('a lock closes the sheet; another account closes the whole flow', async () => {
  await submit();
  await lock();
  // Unlocking alone doesn't bring the sheet back: the user is left on the makers screen and has to
  // submit again.
  await unlock();
  await until(() => !isSheetOpen());
  expect(isFlowOpen()).toBe(true);
  await logInAs('srp_user');
  await until(() => !isFlowOpen());
  expect(sent()).toEqual([]);
});

test('an RFQ that was started before logging in belongs to the first user who does', async () => {
  await start();
  await act(async () => navigation.navigate(Screens.BlockRFQSelectMakersScreen, RFQ));
  await logInAs('trader');
  // The first login must leave the flow open and usable. Only the second one, with a different
  // user, closes it.
  await until(() => !isDisabled('submit-rfq'));
  await logInAs('srp_user');
  await until(() => !isFlowOpen());
});

test('a hedge is sent as it was chosen, and only while its price is in range', async () => {
  const { mark_price } = exchange.control.readInstrument({ name: PERPETUAL }).ticker;
  const hedge = {
    instrument_name: PERPETUAL,
    direction: 'sell' as const,
    amount: 100_000,
    price: Math.round(mark_price),
    expiry: 'PERPETUAL',
    currencyPair: 'BTC',
  };
  const answer = await fetch(`${exchange.url}/api/v2/public/get_instruments?currency=BTC&kind=option`);
  // Takes the first option that the exchange lists, so the test depends on no fixed instrument
  // name.
  const [{ instrument_name: option }] = (await answer.json()).result;
  await submit({ legs: [{ instrument_name: option, direction: 'buy', amount: 25, price: 0 }], hedge });
  // A move of 2 percent puts the unchanged hedge price outside the allowed range while the sheet
  // is open.
  exchange.control.setPrice({ name: PERPETUAL, price: mark_price * 1.02 });
  await until(() => isDisabled('confirm-rfq'));
  await press('confirm-rfq');
  expect(screen.getByTestId('hedge-out-of-range').textContent).toContain('Allowed');
  exchange.control.setPrice({ name: PERPETUAL, price: mark_price });
  await until(() => !isDisabled('confirm-rfq'));
  await press('confirm-rfq');
  await until(() => sent().length);
  // The arrays must have the same length, so this also proves that the press on the disabled
  // button sent nothing.
  expect(sent()).toMatchObject([{ hedge }]);
});

test('an automatic hedge without a delta to hedge stays in the draft, but is not sent', async () => {
  const draftHedge = {
    instrument_name: PERPETUAL,
    direction: 'sell' as const,
    amount: 1,
    price: 1,
    expiry: 'PERPETUAL',
    currencyPair: 'BTC',
  };
  // Only draftHedge is given and hedge is left out, which is how the screen gets an automatic
  // hedge that has nothing to hedge.
  await submit({ draftHedge, hedgeMode: 'auto' });
  await press('save-draft');
  // Without a stored draft, parsing the empty string throws and fails the test.
  expect(JSON.parse(MMKVStorage.getItem('blockRfqDrafts-mainnet') ?? '')).toMatchObject([{ hedge: draftHedge }]);
  await press('confirm-rfq');
  await until(() => sent().length);
  expect(sent()[0]).not.toHaveProperty('hedge');
});

test('an amount is split among accounts and a client', async () => {
  await start('broker');
  await act(async () => navigation.navigate(Screens.BlockRFQSelectTakersScreen, RFQ));
  const share = async (taker: string, amount: string) => {
    // A taker whose amount field is showing is selected already and isn't clicked again.
    if (!screen.queryByTestId(`taker.${taker}.amount`))
      fireEvent.click(screen.getAllByTestId(`taker.${taker}`)[0] as Element);
    fireEvent.change(await screen.findByTestId(`taker.${taker}.amount`), { target: { value: amount } });
  };
  await share('broker', '50,000');
  // An amount of 0 counts as not entered. The next attempt makes 50,000 + 150,000.5 = 200,000.5,
  // just above the total of 200,000. The toasts are listed with the newest first.
  await share('Main', '0');
  await press('takers-continue');
  await share('Main', '150000.5');
  await press('takers-continue');
  await until(() => app.toasts.length === 2);
  expect(app.toasts).toEqual([
    'The allocated amount exceeds the total amount.',
    'Please enter an amount for each selected account.',
  ]);
  await share('Main', '150000');

  // No share goes to a client who isn't listed
  const loadClients = () => act(async () => void (await app.store.dispatch(userAsyncActions.fetchBrokerClients())));
  exchange.control.addFault({ method: 'private/get_broker_clients', result: [] });
  await loadClients();
  // The client's 150,000 no longer counts while the client is missing. It isn't entered again
  // below, yet it is sent, so the share must have been kept in the meantime.
  expect(screen.getByTestId('allocated').textContent).toContain('50000 / 200000');
  exchange.control.clearFaults();
  await loadClients();

  await press('takers-continue');
  await openSheet();
  await press('confirm-rfq');
  await until(() => !isFlowOpen());
  // An empty client_info matches any object; what counts is that the second share goes to a client
  // and not to an account.
  expect(sent()).toMatchObject([
    {
      trade_allocations: [
        { user_id: expect.any(Number), amount: 50_000 },
        { client_info: {}, amount: 150_000 },
      ],
    },
  ]);
});
