/*
 * Renders the bodies of the confirmation steps and checks the text they produce. The instruments
 * are registered once for all tests, and the limit helper builds the orders, so a table row states
 * only what matters to it. The main summary is checked for its figures and for the liquidation
 * price it requests, the other two bodies for their percentages and warnings.
 */
import { render } from '@testing-library/react';
import type { AccountSummaryRecord } from '../../api-client/types/account';
import type { InstrumentRecord, TickerRecord } from '../../api-client/types/instruments';
import type { OrderSpecification } from '../../api-client/types/orders';
import { InstrumentsMap } from '../../model/instruments/InstrumentsMap';
import { userActions } from '../../store/user/userSlice';
import { createTestApp } from '../../testing/createTestApp';
import { until } from '../../testing/until';
import { DeepIntoTheMarketOrderConfirmation } from './DeepIntoTheMarketOrderConfirmation';
import { MainOrderConfirmation } from './MainOrderConfirmation';
import { MarginsConfirmation } from './MarginsConfirmation';

const PERPETUAL = 'BTC-PERPETUAL';
/**
 * The strike and the kind of option are split from the name itself, so the breakeven depends on
 * its spelling.
 */
const CALL = 'BTC-27JUN25-60000-C';
const PUT = 'BTC-27JUN25-60000-P';
const LINEAR_CALL = 'BTC_USDC-27JUN25-60000-C';
const PAIR = 'ETH_BTC';

// Formatting reads ticks and minimum amounts from this shared map. The table rows are built before
// this hook runs, so limit must not need the map.
beforeAll(() => {
  const record = (instrument_name: string, tick_size: number, min_trade_amount: number) => ({
    [instrument_name]: { instrument_name, tick_size, min_trade_amount, expiration_timestamp: 0 } as InstrumentRecord,
  });
  // The steps set the decimals: a tick of 0.5 gives 50.0, a minimum amount of 0.001 gives 10.000.
  InstrumentsMap.setInstruments({
    ...record(PERPETUAL, 0.5, 10),
    ...record(CALL, 0.0005, 0.1),
    ...record(PUT, 0.0005, 0.1),
    ...record(LINEAR_CALL, 5, 0.01),
    ...record(PAIR, 0.0001, 0.001),
  });
});

/**
 * The changes are spread last, so they can replace the defaults, the type included.
 */
const limit = (instrument_name: string, price: number, changes: Partial<OrderSpecification> = {}) => {
  const order: OrderSpecification = { instrument_name, type: 'limit', direction: 'buy', amount: 10, price, ...changes };
  return order;
};

// The third column is the price in the option's own currency. A call at 0.05 breaks even at 60000
// / 0.95 = 63157.89, a put at 60000 / 1.05 = 57142.86. The volatility row has no such price and
// shows "-". The take profit gains 1000 * 5000 / 50000 = 100 dollars.
test.each<[string, OrderSpecification, number | undefined, string[]]>([
  ['a finer price than the usual tick', limit(CALL, 0.00025), 0.00025, ['Price:0.00025 BTC']],
  ['a call', limit(CALL, 0.05), 0.05, ['Breakeven at expiry:63157.89 USD', 'Debit0.5000 BTC']],
  ['a put', limit(PUT, 0.05, { direction: 'sell' }), 0.05, ['Breakeven at expiry:57142.86 USD', 'Credit0.5000 BTC']],
  ['a volatility', limit(CALL, 45.5, { advanced: 'implv' }), undefined, ['IV (%):45.5%', 'Breakeven at expiry:-']],
  ['dollars', limit(CALL, 500, { advanced: 'usd' }), 0.005, ['Price:500 USD', '5,000.0000 USD']],
  ['contracts', limit(LINEAR_CALL, 100, { contracts: 1000 }), 100, ['Amount:1,000Price:100']],
  ['a market order', limit(PAIR, 0, { type: 'market' }), 0, ['Amount:10.000 ETH', 'Price:Market Price']],
  ['an amount in dollars', limit(PERPETUAL, 50_000, { display_amount: 10 }), 50_000, ['Display Amount:10 USD']],
  [
    'a trailing order',
    limit(PERPETUAL, 0, { type: 'trailing_take', trigger_offset: 50 }),
    0,
    ['Trigger Offset:50.0 USD'],
  ],
  [
    'take profit and stop loss',
    limit(PERPETUAL, 50_000, {
      amount: 1000,
      otoco_config: [
        { type: 'limit', direction: 'sell', price: 55_000 },
        { type: 'stop_market', direction: 'sell', trigger: 'mark_price', trigger_price: 45_000 },
      ],
    }),
    50_000,
    [
      'Take ProfitLimitSell',
      'Estimated profit:100.00 USD',
      'Trigger Price:Mark / 45,000.0 USDEstimated loss:100.00 USD',
    ],
  ],
  [
    'a take profit in a coin',
    limit(PAIR, 0.04, { amount: 1, otoco_config: [{ type: 'limit', direction: 'sell', price: 0.042 }] }),
    0.04,
    ['Estimated profit:0.00200000 BTC'],
  ],
])('the summary shows %s', (_, orderSpec, currencyPrice, lines) => {
  const { container } = render(
    <MainOrderConfirmation {...{ orderSpec, currencyPrice }} markPrice={50_000} />,
    createTestApp(),
  );
  // textContent joins neighbouring elements without a space, which is why titles and values run
  // together in the expected lines.
  for (const line of lines) expect(container.textContent).toContain(line);
});

// Both are limit orders on something that is neither spot nor a plain option, the condition for
// requesting an estimate.
test.each([limit(PERPETUAL, 50_000), limit('BTC-CS-27JUN25-60000_70000', 0.05)])(
  'the liquidation price of $instrument_name is requested with the order, and unknown until the answer',
  async (orderSpec) => {
    // Collects the requests, so the last check proves that there was exactly one and that it
    // carried the order.
    const asked: unknown[] = [];
    const app = createTestApp({
      'private/simulate_trade': (params: unknown) => {
        asked.push(params);
        return { position: { estLiqPrice: 41_000.5 } };
      },
    });
    // The estimate is loaded as private data, so the login comes before the render that asks for
    // it.
    await app.logIn();
    const { container } = render(<MainOrderConfirmation orderSpec={orderSpec} />, app);
    expect(container.textContent).toContain('Est. Liquidation Price:-');
    await until(() => container.textContent?.includes('Est. Liquidation Price:41000.5 USD'));
    expect(asked).toEqual([orderSpec]);
  },
);

// The distance is relative to the reference: 102 is 2.0% above a bid of 100, and 0.049 is 2.0%
// below an ask of 0.05. The option and the spread are compared with the mark price. Without a
// reference there is "-" and no percentage.
test.each<[OrderSpecification, Partial<TickerRecord>, string]>([
  [limit(PERPETUAL, 102), { best_bid_price: 100 }, 'best BID is $100Your order will be placed 2.0% above it.'],
  [
    limit(PAIR, 0.049, { direction: 'sell' }),
    { best_ask_price: 0.05 },
    'best ASK is 0.05 BTCYour order will be placed 2.0% below it.',
  ],
  [limit(CALL, 0.013), { mark_price: 0.01 }, 'mark price is 0.0100 BTC.Your order will be placed 30.0% above it.'],
  [limit('BTC_USDC-FS-27JUN25_PERP', 480), { mark_price: 400 }, 'mark price is 400.00 USDC.'],
  [limit(PERPETUAL, 102), {}, 'best BID is -This could be intentional.'],
])('%j beside %j: %s', (orderSpec, ticker, text) => {
  const props = { orderSpec, tickerData: ticker as TickerRecord, currencyPrice: orderSpec.price };
  const { container } = render(<DeepIntoTheMarketOrderConfirmation {...props} />, createTestApp());
  expect(container.textContent).toContain(text);
});

// Of a balance of 2, 2.1 is 105% and 1.5 is 75%, so only the initial margin exceeds it.
test.each([
  [
    { initial: 2.1, maintenance: 1.5 },
    ['Initial Margin will exceed', 'Initial Margin: 105%', 'Maintenance Margin: 75%'],
  ],
  [undefined, ['Estimated Initial Margin: -%', 'Estimated Maintenance Margin: -%']],
])('margins of %j with a balance of 2', (estimatedMargins, lines) => {
  const app = createTestApp();
  const summary = { currency: 'BTC', margin_balance: 2, initial_margin: 1, maintenance_margin: 1 };
  // The balance comes from the store, not from a prop, so it has to be there before the render.
  app.store.dispatch(userActions.updatePortfolio(summary as AccountSummaryRecord));
  const props = { orderSpec: limit(PERPETUAL, 50_000), estimatedMargins };
  const { container } = render(<MarginsConfirmation {...props} />, app);
  for (const line of lines) expect(container.textContent).toContain(line);
  // Holds for both rows: unknown margins must not raise the warning either.
  expect(container.textContent).not.toContain('Maintenance Margin will exceed');
});
