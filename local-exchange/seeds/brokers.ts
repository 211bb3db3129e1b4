/*
 * Fills the demo accounts with both sides of brokerage: clients for the brokers, and brokers with
 * past block trades for their customers. The flags `isBroker` and `hasBrokers` of the demo logins
 * choose who gets what. Accounts are looked up by email or username, so they have to exist before
 * the seeding starts.
 */
import type { BrokerClientLink } from '../../src/api-client/types/brokers.ts';
import type { Account } from '../accounts/Account.ts';
import { DEMO_LOGINS } from '../accounts/demoLogins.ts';
import { addBrokerTradeHistory } from '../brokerage/addBrokerTradeHistory.ts';
import { logBrokerLink } from '../brokerage/logBrokerLink.ts';
import type { Exchange } from '../Exchange.ts';

const DAY = 24 * 3600 * 1000;

/** Links the demo brokers and their clients. */
export function seedBrokers(exchange: Exchange): void {
  seedClients(exchange);
  for (const { email } of DEMO_LOGINS.filter(({ hasBrokers }) => hasBrokers)) {
    seedLinks(exchange, exchange.people.findAccount(email));
  }
}

/** Two connected brokers, one of them with shared confirmations, and a rejected one. */
function seedLinks(exchange: Exchange, account: Account): void {
  const { clock } = exchange;
  // Every link requires confirmations; only whether they are shared differs.
  const link = (broker_code: string, name: string, description: string, state: string, isShared = false) => ({
    broker_code,
    name,
    description,
    state,
    logo_url: '',
    confirmations_required: true,
    confirmations_shared: isShared,
  });
  const links = [
    link('HARBOUR', 'Harbour Brokers', 'Block trades in options and futures', 'connected'),
    link('MERIDIAN', 'Meridian Markets', 'Structures on Bitcoin and Ether', 'connected', true),
    link('QUAY', 'Quay Street Partners', 'Spreads for professionals', 'rejected'),
  ];
  for (const [index, one] of links.entries()) {
    // The broker code is the key, so a second link with the same code would replace the first.
    account.brokers.set(one.broker_code, one);
    // Logs three steps a day apart, oldest first, with each broker ten days after the one before.
    // HARBOUR gets its entries 90, 89 and 88 days ago, QUAY 70, 69 and 68 days ago, the last one
    // as `rejected`.
    for (const [age, state] of ['created', 'pending', one.state].entries()) {
      // The state is set on a copy, since the link itself is already stored with its final state.
      logBrokerLink(account, { ...one, state }, clock.now() - (90 - 10 * index - age) * DAY);
    }
  }
}

/** Adds past block trades, with and without brokers. */
export function seedBrokerTrades(exchange: Exchange): void {
  for (const { email } of DEMO_LOGINS.filter(({ hasBrokers }) => hasBrokers)) {
    const account = exchange.people.findAccount(email);
    const outcomes = ['executed', 'executed', 'rejected', 'executed', 'cancelled', 'executed', 'expired'] as const;
    // The copy turns the readonly tuple into a plain array. Its seven outcomes are half of the 14
    // trades asked for.
    addBrokerTradeHistory(exchange, account, { count: 14, broker_code: 'HARBOUR', outcomes: [...outcomes] });
    // No broker code is given here, which makes these the trades without a broker.
    addBrokerTradeHistory(exchange, account, { count: 40 });
    addBrokerTradeHistory(exchange, account, { count: 14, broker_code: 'MERIDIAN' });
  }
}

/** The clients of the demo broker. Some links are still pending. */
function seedClients({ people }: Exchange): void {
  // The client's user id is read at once, so each username needs an account. Confirmations are
  // required for even link ids, here 2 and 4, which gives the list both cases.
  const link = (client_link_id: number, name: string, username: string, state = 'connected'): BrokerClientLink => ({
    client_link_id,
    name,
    state,
    user_id: people.findAccount(username).id,
    confirmations_required: client_link_id % 2 === 0,
  });
  for (const { email } of DEMO_LOGINS.filter(({ isBroker }) => isBroker)) {
    // Replaces the whole list, so running it again doesn't add the clients twice.
    people.findAccount(email).clients = [
      {
        client_id: 1,
        client_name: 'Mara Lindqvist',
        company_name: 'Lindqvist Trading',
        links: [link(1, 'Main', 'srp_user'), link(2, 'Options desk', 'trader_options')],
      },
      {
        client_id: 2,
        client_name: 'Tomas Okafor',
        company_name: 'Okafor Capital',
        links: [link(3, 'Treasury', 'secure_user'), link(4, 'Savings', 'trader', 'pending')],
      },
      {
        client_id: 3,
        client_name: 'Ines Marek',
        company_name: '',
        links: [link(5, 'Main', 'trader_hedge', 'pending')],
      },
    ];
  }
}
