import type { RunningExchange } from '../local-exchange/server.ts';
import type { BrokerTradeRecord } from '../src/api-client/types/brokers.ts';
import type { App } from './App.ts';
import { expect, test } from './flow.ts';

/** Proposes a trade in a future as a broker. The amount tells the trades apart. */
function propose({ control }: RunningExchange, amount: number, options: { account?: string; ageMs?: number } = {}) {
  const legs = [{ instrument_name: 'BTC-PERPETUAL', direction: 'buy' as const, amount, price: 100_000 }];
  return control.proposeBrokerTrade({ account: 'client', legs, ...options });
}

const approvals = (app: App) => app.sent('private/approve_block_trade').map(({ account, params }) => [account, params]);
const decisionOn = ({ role, timestamp, nonce }: BrokerTradeRecord) => ({ role, timestamp, nonce });

test('each trade that a broker proposes opens a sheet, until either side decides or it expires', async ({
  app,
  page,
  exchange,
}) => {
  const sheet = app.find('broker-trade-approval');
  await app.start({ as: 'client' });
  await app.goTo('Futures');
  const first = propose(exchange, 110);
  await expect(sheet).toContainText('PERPETUAL110');
  const second = propose(exchange, 120);
  await app.find('approval.confirm').dblclick();
  await expect(sheet).toHaveCount(1);
  await expect(sheet).toContainText('PERPETUAL120');
  expect(approvals(app)).toEqual([['client', decisionOn(first)]]);

  exchange.control.answerBrokerTrade({ ...second, decision: 'rejected' });
  await expect(page.getByText('Block trade rejected by counterparty')).toBeVisible();
  await expect(sheet).toHaveCount(0);

  propose(exchange, 130, { ageMs: 285_000 });
  await expect(sheet).toContainText('PERPETUAL130');
  await expect(sheet).toHaveCount(0);
  expect(approvals(app)).toHaveLength(1);
});

test('a proposed trade waits for the unlock, and disappears with the login', async ({ app, page, exchange }) => {
  const sheet = app.find('broker-trade-approval');
  const pin = app.find('pin-code');
  await app.start({ as: 'client' });
  await app.setPin('1234');
  propose(exchange, 110);
  await expect(sheet).toContainText('PERPETUAL110');

  exchange.control.forgetRequests();
  await page.reload();
  await expect(pin).toBeVisible();
  await expect.poll(() => app.sent('private/get_pending_block_trades').length).toBeGreaterThan(0);
  propose(exchange, 120);
  await expect(sheet).toHaveCount(0);
  await pin.fill('1234');
  await expect(sheet).toContainText('PERPETUAL110');
  await page.keyboard.press('Escape');
  await expect(sheet).toContainText('PERPETUAL120');

  exchange.control.endSessions({ account: 'client', reason: 'logout' });
  await expect(sheet).toHaveCount(0);
});

test('the user logs in to the account that a trade is for, and approves it there', async ({
  app,
  exchange,
  console,
}) => {
  console.allowed.push(/exchange token failed/);
  const sheet = app.find('broker-trade-approval');
  await app.start({ as: 'client' });
  const trade = propose(exchange, 110, { account: 'client_options' });
  await expect(sheet).toContainText('Requires Log In');
  exchange.control.addFault({ method: 'public/exchange_token', error: { code: 11051, message: 'maintenance' } });
  await app.press('approval.log-in');
  await expect.poll(() => app.sent('public/exchange_token').length).toBe(1);
  exchange.control.clearFaults();
  await app.press('approval.log-in');
  await app.press('approval.confirm');
  await expect(sheet).toHaveCount(0);
  expect(approvals(app)).toEqual([['client_options', decisionOn(trade)]]);
});
