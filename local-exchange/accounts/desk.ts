/*
 * Builds the private side from parts that share one set of accounts, one clock and one session
 * store. Demo accounts with trades are seeded before the desk is returned. A request for a scoped
 * method first passes the scope check, then the second factor's guard, and then reaches the method
 * itself. The returned object also serves subscriptions, price moves and the control actions, all
 * on the same state.
 */
import type { Desk, Floor, Line, MethodTable } from '../exchange.ts';
import { accountMethods } from '../methods/account.ts';
import { blockRfqMethods, blockTradeMethods } from '../methods/blockTrades.ts';
import { loginMethods } from '../methods/login.ts';
import { registrationMethods } from '../methods/registration.ts';
import { securityKeyMethods } from '../methods/securityKeys.ts';
import { tradingMethods } from '../methods/trading.ts';
import { walletMethods } from '../methods/wallet.ts';
import { OrderDesk } from '../trading/OrderDesk.ts';
import { seedTrading } from '../trading/seedTrading.ts';
import type { Account } from './Account.ts';
import { createAccountControl } from './accountControl.ts';
import { DEMO_LOGINS } from './demoLogins.ts';
import { People } from './People.ts';
import { ProviderCodes } from './ProviderCodes.ts';
import { SecondFactor } from './SecondFactor.ts';
import { type ScopeArea, Sessions } from './Sessions.ts';

/** The private side of the exchange: who may do what, with which money and orders. */
export function openDesk(floor: Floor) {
  const { clock, markets, publish } = floor;
  const people = new People(markets, clock);
  const { accounts } = people;
  const sessions = new Sessions(clock);
  const secondFactor = new SecondFactor(clock);
  // Login, registration and security key methods get this same object, so what one of them stores
  // is there for the others. The weak map doesn't keep a closed line in memory.
  const entrance = {
    people,
    sessions,
    clock,
    secondFactor,
    providerCodes: new ProviderCodes(),
    visitors: new WeakMap<Line, Account>(),
  };
  const securityKeys = securityKeyMethods(entrance);
  const orders = new OrderDesk(floor, accounts);
  // Logins are plain data, so the e-mail address leads to the live account that the orders are
  // booked on.
  for (const { email } of DEMO_LOGINS.filter(({ trades }) => trades)) {
    const account = accounts.find((one) => one.email === email);
    if (account) seedTrading(orders, account, markets, clock);
  }

  const scoped = (area: ScopeArea, methods: MethodTable<Account>): MethodTable<Account> => {
    // The guard is wrapped inside the scope check, so a token without the scope is refused before
    // the second factor comes into play.
    const guarded = Object.entries(secondFactor.guard(methods)).map(
      ([name, method]): [string, MethodTable<Account>[string]] => {
        // The verb must start the last part of the name and end there or at an underscore:
        // `private/get_open_orders` is reading, `private/kv/put` and `private/cancel_all` are not.
        const isReading = /\/(get|list|simulate)(_|$)/.test(name);
        return [
          name,
          (params, call) => {
            // Settings are read and changed by one method.
            const isQuestion = isReading || (name === 'private/account_settings' && Object.keys(params).length === 0);
            // The result isn't used, so a missing scope can stop the call only by an exception.
            // The scope is checked anew at each call, with the token the line has then.
            sessions.requireScope(call.line.accessToken, area, isQuestion ? 'read' : 'write');
            return method(params, call);
          },
        ];
      },
    );
    return Object.fromEntries(guarded);
  };

  // The first three groups are spread without `scoped`, since visitors have no token yet. If two
  // groups had the same method name, the later one would win.
  return {
    methods: {
      ...loginMethods(entrance),
      ...registrationMethods(entrance),
      ...securityKeys.forVisitors,
      ...scoped('account', { ...accountMethods(accounts), ...securityKeys.forUsers }),
      ...scoped('trade', tradingMethods(orders, markets, clock)),
      ...scoped('wallet', walletMethods()),
      ...scoped('block_trade', blockTradeMethods()),
      ...scoped('block_rfq', blockRfqMethods()),
    },
    authorize: (accessToken: string | undefined) => sessions.ofAccessToken(accessToken).account,
    pricesMoved: () => orders.pricesMoved(),
    restingOrders: (instrumentName) => orders.restingOrders(instrumentName),
    firstData(channel, account) {
      if (channel === 'user.portfolio.any') {
        // One record a notification: the rest follows when prices move next.
        account.portfolioSentAt = 0;
        return account.portfolio.summaries()[0];
      }
      if (channel === 'user.wallet_type') return { wallet: true, custody: false };
      if (channel === 'user.position_lock') return { locked: account.isPositionLocked };
      // Other channels have no first record from here.
      return undefined;
    },
    control: createAccountControl({ people, sessions, orders, publish, secondFactor }),
  } satisfies Desk<Account>;
}
