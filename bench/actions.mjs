// What the bench measures. A new screen adds a line or two.

const DAY_MS = 24 * 3600 * 1000;

async function fetchOptions({ port }) {
  const answer = await fetch(`http://localhost:${port}/api/v2/public/get_instruments?currency=BTC&kind=option`);
  return (await answer.json()).result;
}

async function holdOptions({ control, port }, count) {
  for (const { instrument_name, min_trade_amount: amount } of (await fetchOptions({ port })).slice(0, count)) {
    control.placeOrder({ account: 'trader', instrument_name, amount, type: 'market', direction: 'buy' });
  }
}

/** How long a finger stays on the screen. The app can react before it is lifted. */
const TOUCH_MS = 80;
const tap = (target) => target.click({ delay: TOUCH_MS });

const openComboBooks = ({ page }) => tap(page.getByRole('tab', { name: /^Combos/ }));

/**
 * What a user does, one after the other in the same app. Each is measured until the page has stopped changing. `app` is
 * the `App` of the browser flows.
 */
export const presses = [
  { name: 'Futures', act: ({ app }) => tap(app.find('tab-FuturesStack')) },
  { name: 'Options', act: ({ app }) => tap(app.find('tab-OptionsStack')) },
  { name: 'Blocks', act: ({ app }) => tap(app.find('tab-BlocksStack')) },
  { name: 'Menu', act: ({ app }) => tap(app.find('tab-MenuStack')) },
  { name: 'Settings', act: ({ app }) => tap(app.find('menu-SettingsScreen')) },
  {
    name: 'Transaction log',
    prepare: ({ app }) => app.goBack(),
    act: ({ app }) => tap(app.find('menu-TransactionLog')),
  },
  { name: 'Options again', act: ({ app }) => tap(app.find('tab-OptionsStack')) },
  { name: 'Calls', act: ({ page }) => tap(page.getByRole('tab', { name: 'Calls' })) },
  { name: 'Sheet of currencies', act: ({ app }) => tap(app.find('chain-index')) },
  {
    name: 'Another currency',
    act: ({ page }) => tap(page.getByRole('dialog').getByText('Ethereum', { exact: true })),
  },
  {
    name: 'A perpetual',
    act: ({ app }) => app.open('InstrumentScreen', { instrumentName: 'BTC-PERPETUAL' }),
  },
  {
    name: 'Typing an amount with 200 orders and 50 positions',
    async prepare({ exchange }) {
      exchange.control.burst({ account: 'trader', count: 200 });
      await holdOptions(exchange, 50);
    },
    act: ({ app }) => app.find('orderForm.amount').press('1'),
  },
  { name: 'Another future', act: ({ page }) => tap(page.getByRole('tab', { name: '25 Jun' })) },
  { name: 'Away from it', act: ({ app }) => app.goBack() },
  { name: '50 positions', act: ({ app }) => app.open('PositionsScreen') },
  { name: '200 open orders', prepare: ({ app }) => app.goBack(), act: ({ app }) => app.open('OpenOrdersScreen') },
  {
    name: 'A Block RFQ with 20 legs',
    prepare: ({ exchange }) => fetchOptions(exchange),
    act({ app }, options) {
      const legs = options
        .slice(0, 20)
        .map(({ instrument_name: instrument }) => ({ instrument, direction: 'buy', amount: 1 }));
      return app.open('CreateBlockRFQScreen', { initialStrategy: { strategy: 'Custom', legs } });
    },
  },
  { name: 'Typing the amount of one of them', act: ({ app }) => app.find('leg-0.amount').press('2') },
  {
    name: 'An expiry',
    prepare: ({ app }) => app.goTo('Options'),
    act: ({ exchange }) => exchange.control.moveClock({ ms: DAY_MS }),
  },
  {
    name: '1,000 cancelled orders',
    prepare: ({ exchange }) => exchange.control.burst({ account: 'trader@zolvant.example', count: 1000 }),
    async act({ page, exchange }, ids) {
      for (const order_id of ids) exchange.control.cancelOrder({ order_id });
      // The app batches such changes for a second
      await page.waitForTimeout(1500);
    },
  },
  { name: '500 combo books', act: openComboBooks },
  { name: 'One of them', act: ({ app }) => tap(app.find('full-view').first()) },
];

/** Opens an instrument whose book has 200 orders of the user close to the market. */
async function openBusyInstrument({ app, exchange }, instrument_name) {
  exchange.control.burst({ account: 'trader', count: 200, instrument_name, distance: 0.01 });
  await app.open('InstrumentScreen', { instrumentName: instrument_name });
}

/** Creates RFQs for condors of neighbouring calls, with quotes that follow the market. */
async function askForQuotes({ control, port }, count) {
  const calls = (await fetchOptions({ port })).filter(({ instrument_name }) => instrument_name.endsWith('-C'));
  for (let first = 0; first < count; first++) {
    const legs = calls.slice(first, first + 4).map(({ instrument_name }, index) => ({
      instrument_name,
      amount: 100,
      direction: index % 3 ? 'sell' : 'buy',
    }));
    control.createBlockRfq({ account: 'trader', legs });
  }
}

async function findOption(exchange) {
  const { mark_price } = exchange.control.readInstrument({ name: 'BTC-PERPETUAL' }).ticker;
  const isUsual = (option) => option.strike > mark_price && option.expiration_timestamp > Date.now() + 7 * DAY_MS;
  return (await fetchOptions(exchange)).find(isUsual).instrument_name;
}

/** Lists that are scrolled by `distance` px while prices arrive. */
export const lists = [
  { name: 'Futures', open: ({ app }) => app.press('tab-FuturesStack'), distance: 700 },
  { name: 'Option chain', open: ({ app }) => app.press('tab-OptionsStack'), distance: 2000 },
  { name: 'Calls', open: ({ page }) => page.getByRole('tab', { name: 'Calls' }).click(), distance: 2000 },
  {
    name: 'home with 50 positions and 200 orders',
    open: async ({ app, exchange }) => {
      exchange.control.burst({ account: 'trader', count: 200 });
      await holdOptions(exchange, 50);
      await app.goTo('Home');
    },
    distance: 1500,
  },
  { name: 'the menu while that home is covered', open: ({ app }) => app.goTo('Menu'), distance: 600 },
  {
    name: '50 positions',
    open: async ({ app }) => {
      await app.goTo('Home');
      await app.open('PositionsScreen');
    },
    distance: 2000,
  },
  { name: '200 open orders', open: ({ app }) => app.open('OpenOrdersScreen'), distance: 2000 },
  {
    name: '20 open RFQs of four legs',
    open: async ({ app, exchange }) => {
      await askForQuotes(exchange, 20);
      await app.goTo('Blocks');
    },
    distance: 2000,
  },
  {
    name: '500 combo books',
    open: async (fixtures) => {
      await fixtures.app.goTo('Options');
      await openComboBooks(fixtures);
    },
    distance: 2000,
  },
  { name: 'a perpetual', open: (fixtures) => openBusyInstrument(fixtures, 'BTC-PERPETUAL'), distance: 300 },
  {
    name: 'an option',
    open: async (fixtures) => openBusyInstrument(fixtures, await findOption(fixtures.exchange)),
    distance: 300,
  },
  {
    name: 'a transaction log of 10,000 entries',
    open: async ({ app, exchange }) => {
      exchange.control.addTransactionLog({ account: 'trader', count: 10_000 });
      await app.goTo('Menu');
      await app.press('menu-TransactionLog');
    },
    distance: 2000,
  },
];
