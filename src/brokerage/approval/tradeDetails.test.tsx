/*
 * Renders the legs section of a broker trade and checks the strategy, side, price and margin on
 * screen, along with the positions sent to the margin simulation. Each case gives the fields of a
 * trade record and what should come of them. The test body logs in to a test app, gives the
 * account portfolio margining, renders the section and compares.
 */
import { act, render, screen } from '@testing-library/react';
import type { BrokerTradeLeg, BrokerTradeRecord } from '../../api-client/types/brokers';
import type { Answers } from '../../store/testing/createTestStore';
import { account, blockTrade, summary } from '../../store/testing/records';
import { userAsyncActions } from '../../store/thunks/userAsyncActions';
import { createTestApp } from '../../testing/createTestApp';
import { getTransformedBrokerTrade } from '../pending/getTransformedBrokerTrade';
import { BrokerTradeLegsSection } from './BrokerTradeLegsSection';

const CALL = 'BTC-25DEC26-100000-C';
const DEARER_CALL = 'BTC-25DEC26-110000-C';
const leg = (instrument_name: string, direction: 'buy' | 'sell', amount: number, price: number): BrokerTradeLeg => ({
  instrument_name,
  direction,
  amount,
  price,
});
/**
 * Two bought at 0.05 less one sold at 0.03 make the 0.07 that the first case expects.
 */
const SPREAD = [leg(CALL, 'buy', 2, 0.05), leg(DEARER_CALL, 'sell', 1, 0.03)];
/**
 * 0.1 × 0.0005 less 0.1 × 0.0001 is 0.00004, which would be lost if the price were cut to two
 * decimals.
 */
const CHEAP_SPREAD = [leg(CALL, 'buy', 0.1, 0.0005), leg(DEARER_CALL, 'sell', 0.1, 0.0001)];
const HEDGE = leg('BTC-PERPETUAL', 'sell', 1000, 90_000);

// The legs are written from the maker's side. The sold hedge of 1000 is therefore -1000 for a
// maker and 1000 for a taker.
test.each<{ what: string; fields: Partial<BrokerTradeRecord>; shows: (string | undefined)[]; positions: object }>([
  {
    what: 'a hedged combo for its buyer, without the hedge in the price',
    fields: { role: 'maker', combo_id: 'BTC-CS-25DEC26-100000_110000', trades: [HEDGE, ...SPREAD] },
    shows: ['Call Spread', 'Buyer', '0.07'],
    positions: { [CALL]: 2, [DEARER_CALL]: -1, 'BTC-PERPETUAL': -1000 },
  },
  {
    what: 'cheap legs for their seller, who takes the other side of each, at their exact price',
    fields: { role: 'taker', trades: CHEAP_SPREAD },
    shows: ['Custom', 'Seller', '0.00004'],
    positions: { [CALL]: -0.1, [DEARER_CALL]: 0.1 },
  },
  {
    what: 'an option with two futures, whose prices are in another currency',
    fields: { role: 'maker', trades: [...SPREAD.slice(0, 1), HEDGE, leg('BTC-25DEC26', 'buy', 1000, 91_000)] },
    shows: ['Custom', 'Buyer', '0.10'],
    positions: { [CALL]: 2, 'BTC-PERPETUAL': -1000, 'BTC-25DEC26': 1000 },
  },
  {
    what: 'a future alone, which has its price in its row only',
    fields: { role: 'taker', trades: [HEDGE] },
    shows: ['Future', 'Seller', undefined],
    positions: { 'BTC-PERPETUAL': 1000 },
  },
])('$what', async ({ fields, shows, positions }) => {
  const simulated: unknown[] = [];
  const answers: Answers = {
    'private/simulate_portfolio': ({ simulated_positions }: { simulated_positions: object }) => {
      simulated.push(simulated_positions);
      return { maintenance_margin: 1.5 };
    },
  };
  const app = createTestApp(answers);
  await app.logIn(1);
  const summaries = [{ ...summary('BTC'), portfolio_margining_enabled: true }];
  // Replaced after the login, so the fetch below is what brings portfolio margining into the
  // store.
  answers['private/get_account_summaries'] = account(1, { summaries });
  await act(() => app.store.dispatch(userAsyncActions.fetchAccountSummary()));
  render(<BrokerTradeLegsSection trade={getTransformedBrokerTrade(blockTrade(1, fields))} />, app);
  // Gives undefined for an element that is not there, as the last case expects of the price.
  const textOf = (testID: string) => screen.queryByTestId(testID)?.textContent ?? undefined;
  const [side] = screen.queryAllByText(/^(Buyer|Seller)$/);
  expect([textOf('approval.strategy'), side?.textContent, textOf('approval.price')]).toEqual(shows);
  // Waits for the simulation's answer, so it has to come before the check of what was sent.
  expect((await screen.findByTestId('approval.margin')).textContent).toBe('1.5000 BTC');
  // A list of one: a second simulation would fail the test, even with the same positions.
  expect(simulated).toEqual([positions]);
});
