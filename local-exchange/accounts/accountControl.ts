import type { Direction } from '../../src/api-client/types/instruments.ts';
import type { Publish } from '../exchange.ts';
import type { OrderDesk } from '../trading/OrderDesk.ts';
import type { Account } from './Account.ts';
import type { Mail, People } from './People.ts';
import type { SecondFactor } from './SecondFactor.ts';
import type { Sessions } from './Sessions.ts';

/** Names an account by its user name, or a main account by its e-mail address. */
type Whose = { account: string };

type Parts = {
  people: People;
  sessions: Sessions;
  orders: OrderDesk;
  publish: Publish;
  secondFactor: SecondFactor;
};

/** What tests can do to accounts, in the manner of the other control actions. */
export function createAccountControl({ people, sessions, orders, publish, secondFactor }: Parts) {
  const { accounts } = people;
  const find = ({ account }: Whose): Account => {
    const found = accounts.find(({ username, email }) => username === account || email === account);
    if (!found) throw new Error(`No account ${account}`);
    return found;
  };
  const ownerOf = (orderId: string): Account => {
    const owner = accounts.find((account) => account.orders.has(orderId));
    if (!owner) throw new Error(`No open order ${orderId}`);
    return owner;
  };

  return {
    /** Somebody trades with a resting order, wholly or by an amount. */
    fillOrder({ order_id, amount }: { order_id: string; amount?: number }): void {
      orders.fillResting(ownerOf(order_id), order_id, amount);
    },
    /** As if the user had cancelled it elsewhere. */
    cancelOrder({ order_id }: { order_id: string }): void {
      orders.cancel(ownerOf(order_id), order_id);
    },
    /** Places so many orders at once, each with its own notification, and fills them if asked to. */
    burst({
      count,
      instrument_name = 'BTC-PERPETUAL',
      direction = 'buy',
      isFilled = false,
      ...whose
    }: Whose & { count: number; instrument_name?: string; direction?: Direction; isFilled?: boolean }): string[] {
      return orders.burst(find(whose), { count, instrument_name, direction, isFilled });
    },
    setBalance({ currency, amount, ...whose }: Whose & { currency: string; amount: number }): void {
      const { portfolio } = find(whose);
      portfolio.pay(currency, portfolio.balanceOf(currency).negated().plus(amount));
      orders.tellPortfolio(find(whose));
    },
    /** Ends all sessions of an account, as an operator or another device does. */
    endSessions({ reason = 'session_drop', ...whose }: Whose & { reason?: string }): void {
      sessions.end(find(whose), 'all', reason);
    },
    /** Locks a currency of an account, or with "ALL" every one. */
    setLock({
      currency,
      locked,
      message = '',
      ...whose
    }: Whose & { currency: string; locked: boolean; message?: string }) {
      const account = find(whose);
      const currencies = currency === 'ALL' ? account.portfolio.currencies() : [currency];
      for (const name of currencies) account.locks.set(name, { currency: name, locked, message });
      publish('user.lock', { currency, locked }, account);
    },
    /** A locked account may only make its positions smaller. */
    setPositionLock({ locked, ...whose }: Whose & { locked: boolean }): void {
      const account = find(whose);
      account.isPositionLocked = locked;
      publish('user.position_lock', { locked }, account);
    },
    /** The mails that were sent, the newest last. `link` is a path of the app. */
    mails({ to }: { to?: string } = {}): Mail[] {
      return people.mails.filter((mail) => !to || mail.to === to);
    },
    /** The account may not be without a second factor any more, or may be again. */
    setMandatoryTfa({ mandatory = true, ...whose }: Whose & { mandatory?: boolean }): void {
      find(whose).main.mustHaveTfa = mandatory;
    },
    /** The next request that the user confirms is answered with another demand. */
    demandAgain(whose: Whose): void {
      secondFactor.askingTwice.add(find(whose).main);
    },
  };
}

export type AccountControl = ReturnType<typeof createAccountControl>;
