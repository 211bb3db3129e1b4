import type { Page } from '@playwright/test';
import type { RunningExchange } from '../local-exchange/server.ts';
import type { App } from './App.ts';
import { CONNECTION_LOST, expect, test } from './flow.ts';

const CREATE = 'private/create_block_rfq';

const requests = (app: App) => app.sent(CREATE).map(({ params }) => params);

/** Picks a row in the wheel of a field, or confirms the one that the wheel opens on. */
async function turn(app: App, field: string, row?: string) {
  await app.press(field);
  if (row) await app.press(`wheel.${row}`);
  await app.press('wheel-confirm');
  await expect(app.find('wheel-confirm')).toHaveCount(0);
}

async function choose(app: App, page: Page, field: string, option: string) {
  await app.press(field);
  await page.getByText(option, { exact: true }).last().click();
}

/** The first expiry that isn't a daily one, and two neighbouring strikes of its calls. */
async function findCalls({ url }: RunningExchange, currency: string, base: string) {
  const response = await fetch(`${url}/api/v2/public/get_instruments?currency=${currency}&kind=option`);
  const { result } = (await response.json()) as {
    result: {
      instrument_name: string;
      settlement_period: string;
      strike: number;
      option_type: string;
      base_currency: string;
    }[];
  };
  const [first] = result.filter((one) => one.settlement_period !== 'day' && one.base_currency === base);
  const expiry = first?.instrument_name.split('-')[1] ?? '';
  const strikes = result
    .filter(
      (one) => one.instrument_name.split('-')[1] === expiry && one.option_type === 'call' && one.base_currency === base,
    )
    .map(({ strike }) => strike);
  return { expiry, strikes: strikes.slice(3, 5) as [number, number] };
}

test('a call spread is sent once, as it was shown, with the hedge that covers its delta', async ({ app, exchange }) => {
  exchange.control.freeze();
  const { expiry, strikes } = await findCalls(exchange, 'BTC', 'BTC');
  await app.start({ as: 'trader' });
  await app.open('InstrumentScreen', { instrumentName: `BTC-${expiry}-${strikes[0]}-C` });
  await app.press('rfq-button');
  await expect(app.find('leg-0.header')).toContainText(`${strikes[0]}-C`);
  await app.press('strategy');
  await app.press('strategy.Option Spread');
  await app.press('strategy');
  await turn(app, 'leg-0.expiry', expiry);
  await turn(app, 'leg-0.strike', String(strikes[0]));
  await app.press('leg-1.header');
  await turn(app, 'leg-1.strike', String(strikes[1]));
  await app.find('rfq-total').fill('25.5');
  await expect(app.find('rfq-total')).toHaveValue('25.5');
  await app.press('add-hedge');
  await expect(app.find('hedge.price')).not.toHaveText('-');
  await app.press('rfq-continue');
  await app.press('submit-rfq');
  const sheet = app.find('rfq-confirmation');
  await expect(sheet).toContainText('Call Spread');

  // The market moves away from the price of the hedge
  exchange.control.freeze({ isFrozen: false });
  exchange.control.setPrice({ name: 'BTC-PERPETUAL', price: 50_000 });
  await expect(app.find('hedge-out-of-range')).toBeVisible();
  await expect(app.find('confirm-rfq')).toBeDisabled();
  exchange.control.freeze();
  await app.press('edit-rfq');
  await expect(app.find('hedge.price')).toHaveText(/^.(49|50),/);
  await app.press('rfq-continue');
  await app.press('submit-rfq');
  const amount = (await sheet.innerText()).match(/BTC-PERPETUAL\n([\d,.]+)/)?.[1]?.replaceAll(',', '');
  await app.find('confirm-rfq').dblclick();
  await expect(app.find('submit-rfq')).toHaveCount(0);
  expect(requests(app)).toMatchObject([
    {
      makers: [],
      disclosed: false,
      legs: strikes.map((strike, index) => ({
        instrument_name: `BTC-${expiry}-${strike}-C`,
        direction: index ? 'sell' : 'buy',
        amount: 25.5,
      })),
      hedge: { instrument_name: 'BTC-PERPETUAL', direction: 'sell', amount: Number(amount) },
    },
  ]);
});

test('linear options are sent with a hedge that the user entered, and a spot pair without one', async ({
  app,
  page,
  exchange,
}) => {
  exchange.control.freeze();
  const { expiry, strikes } = await findCalls(exchange, 'USDC', 'BTC');
  await app.start({ as: 'trader' });
  await app.open('CreateBlockRFQScreen', { initialCurrency: 'USDC' });
  await choose(app, page, 'leg-0.product', 'BTC-USDC Options');
  await turn(app, 'leg-0.expiry', expiry);
  await turn(app, 'leg-0.strike', String(strikes[0]));
  // Key by key: a field that kept only the number would lose the point
  await app.find('leg-0.amount').pressSequentially('1.05');
  await expect(app.find('leg-0.amount')).toHaveValue('1.05');
  await app.find('leg-0.amount').fill('30');
  await app.press('add-hedge');
  await app.find('hedge.input.amount').fill('12.5');
  await expect(app.find('hedge.mode')).toHaveText('CUSTOM');
  await app.press('rfq-continue');
  await app.press('maker.AMBER');
  await app.press('submit-rfq');
  await app.press('confirm-rfq');
  await expect(app.find('submit-rfq')).toHaveCount(0);
  expect(requests(app)).toMatchObject([
    {
      makers: ['BASALT', 'COBALT', 'DUNE', 'EMBER', 'FJORD', 'GARNET', 'HEATH'],
      legs: [{ instrument_name: `BTC_USDC-${expiry}-${strikes[0]}-C`, amount: 30 }],
      hedge: { instrument_name: 'BTC_USDC-PERPETUAL', amount: 12.5 },
    },
  ]);

  await app.open('CreateBlockRFQScreen', { initialCurrency: 'USDC' });
  await choose(app, page, 'leg-0.product', 'USDC Spot');
  await turn(app, 'leg-0.pair', 'ETH/USDC');
  await app.find('leg-0.amount').fill('100');
  await app.press('rfq-continue');
  await app.press('all-makers');
  await app.press('submit-rfq');
  await app.press('confirm-rfq');
  await expect(app.find('submit-rfq')).toHaveCount(0);
  expect(requests(app)[1]).toEqual({
    makers: [],
    legs: [{ instrument_name: 'ETH_USDC', direction: 'buy', amount: 100 }],
    disclosed: false,
  });
});

test('an RFQ can be sent after a lock, and only once if its answer is late; an unsent one is gone when another user logs in', async ({
  app,
  exchange,
}) => {
  const { expiry, strikes } = await findCalls(exchange, 'BTC', 'BTC');
  const instrument_name = `BTC-${expiry}-${strikes[0]}-C`;
  const legs = [{ instrument: instrument_name, amount: 25.5, direction: 'buy' }];
  const openSheet = async () => {
    await app.press('submit-rfq');
    await expect(app.find('rfq-confirmation')).toContainText(`${instrument_name}\n+1`, { useInnerText: true });
  };
  await app.start({ as: 'trader' });
  await app.setPin('1234');
  // The menu has no such screen, so it would open in any of the tabs
  await app.goTo('Home');
  await app.open('CreateBlockRFQScreen', { initialStrategy: { strategy: 'Single Leg', legs } });
  await app.press('rfq-continue');
  await openSheet();
  await app.goToBackground();
  await app.comeBack(5);
  await app.find('pin-code').fill('1234');
  await expect(app.find('pin-code')).toHaveCount(0);
  await expect(app.find('rfq-confirmation')).toHaveCount(0);
  await openSheet();
  exchange.control.addFault({ method: CREATE, isHeld: true });
  await app.press('confirm-rfq');
  // The answer arrives while another tab is shown
  await app.goTo('Blocks');
  await expect(app.find(/^rfq-card-/)).toHaveCount(1);
  exchange.control.clearFaults();
  await app.goTo('Home');
  await expect(app.find('submit-rfq')).toHaveCount(0);
  expect(requests(app)).toEqual([
    { makers: [], legs: [{ instrument_name, direction: 'buy', amount: 25.5 }], disclosed: false },
  ]);

  await app.open('CreateBlockRFQScreen', { initialStrategy: { strategy: 'Single Leg', legs } });
  await app.press('rfq-continue');
  await openSheet();
  exchange.control.endSessions({ account: 'trader', reason: 'logout' });
  await expect(app.find('submit-rfq')).toHaveCount(0);
  await expect(app.find('rfq-continue')).toHaveCount(0);
  await app.open('LoginStack');
  await app.logIn({ email: 'srp@zolvant.example', password: 'Srp-demo-1' });
  await expect(app.find('rfq-confirmation')).toHaveCount(0);
  expect(requests(app)).toHaveLength(1);
});

test('a broker shares an RFQ with a client, and is told its outcome', async ({ app, page, exchange, console }) => {
  console.allowed.push(CONNECTION_LOST);
  exchange.control.freeze();
  await app.start({ as: 'broker' });
  const legs = [{ instrument: 'BTC-PERPETUAL', amount: 200_000, direction: 'buy' }];
  await app.open('CreateBlockRFQScreen', { initialStrategy: { strategy: 'Single Leg', legs } });
  await app.press('allocate');
  await app.press('rfq-continue');
  await app.press('taker.broker_house');
  await app.press('taker.Main');
  await app.find('taker.broker_house.amount').fill('150000');
  await app.find('taker.Main.amount').fill('60000');
  await app.press('takers-continue');
  await expect(page.getByText('The allocated amount exceeds the total amount.')).toBeVisible();
  await app.find('taker.Main.amount').fill('50000');
  await app.press('takers-continue');
  await app.press('disclose');
  await app.press('submit-rfq');
  await app.press('rfq-taker');

  await app.disconnect();
  await app.press('confirm-rfq');
  await expect(page.getByText('There seems to be an issue with your internet connection.')).toBeVisible();
  expect(requests(app)).toEqual([]);
  await app.reconnect();
  await app.isReady();

  exchange.control.addFault({ method: CREATE, isLost: true });
  await app.press('confirm-rfq');
  await expect.poll(() => requests(app).length).toBe(1);
  exchange.control.dropConnections();
  await expect(app.find('submit-rfq')).toHaveCount(0);
  await app.goTo('Blocks');
  await expect(app.find(/^rfq-card-/)).toHaveCount(1);
  const client_info = { client_id: 1, client_link_id: 1, name: 'Main' };
  expect(requests(app)).toMatchObject([
    { disclosed: true, trade_allocations: [{ amount: 150_000 }, { amount: 50_000, client_info }] },
  ]);
});
