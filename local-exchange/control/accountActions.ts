import type { MarginModel } from '../../src/api-client/types/account.ts';
import type { AnnouncementRecord } from '../../src/api-client/types/records.ts';
import type { PRODUCTS } from '../accounts/Account.ts';
import { FULL_SCOPE, PASSWORD_SCOPE } from '../accounts/demoLogins.ts';
import type { Mail } from '../accounts/People.ts';
import { pastBookings } from '../accounts/pastBookings.ts';
import type { Exchange } from '../Exchange.ts';

const HALF_HOUR = 30 * 60 * 1000;

/** A user name, or the e-mail address of a main account. */
type AccountParam = { account: string };

/** What happens to accounts without their owner's doing. */
export function accountActions({
  people,
  clock,
  sessions,
  orders,
  connections,
  secondFactor,
  announcements,
}: Exchange) {
  const find = ({ account }: AccountParam) => people.findAccount(account);

  return {
    setBalance({ currency, amount, ...target }: AccountParam & { currency: string; amount: number }): void {
      const { portfolio } = find(target);
      const change = portfolio.balanceOf(currency).negated().plus(amount);
      portfolio.pay(currency, change, { type: 'correction', info: { reason: 'Play money' } });
      orders.reports.sendPortfolio(find(target));
    },
    /** So many bookings of the past, half an hour apart and of all types in turn. */
    addTransactionLog({
      count,
      currency = 'BTC',
      ...target
    }: AccountParam & { count: number; currency?: string }): void {
      const account = find(target);
      const other = people.accountsOf(account).find((one) => one !== account) ?? account;
      const bookings = pastBookings(currency, other);
      const now = clock.now();
      for (let index = 0; index < count; index++) {
        const booking = bookings[index % bookings.length];
        const timestamp = now - (index + 1) * HALF_HOUR;
        if (booking) account.portfolio.pay(currency, booking.cashflow, { ...booking, timestamp });
      }
    },
    /** A login without its form, as on an earlier visit. */
    startSession({ name, ...target }: AccountParam & { name: string }) {
      const account = find(target);
      const { email, username, id, isMain } = account;
      const tokens = sessions.start(account, isMain ? PASSWORD_SCOPE : FULL_SCOPE, `session:${name}`);
      return { email, username, userId: id, tokens };
    },
    /** Ends all sessions of an account, as an operator or another device does. */
    endSessions({ reason = 'session_drop', ...target }: AccountParam & { reason?: string }): void {
      sessions.end(find(target), 'all', reason);
    },
    /** The devices that get the account's notifications. */
    pushTokens: (target: AccountParam): string[] => [...find(target).pushTokens],
    /** Locks a currency of an account, or with "ALL" every one. */
    setLock({
      currency,
      locked,
      message = '',
      ...target
    }: AccountParam & { currency: string; locked: boolean; message?: string }): void {
      const account = find(target);
      const currencies = currency === 'ALL' ? account.portfolio.currencies() : [currency];
      for (const name of currencies) account.locks.set(name, { currency: name, locked, message });
      connections.publish('user.lock', { currency, locked }, account);
    },
    /** A locked account may only make its positions smaller. */
    setPositionLock({ locked, ...target }: AccountParam & { locked: boolean }): void {
      const account = find(target);
      account.isPositionLocked = locked;
      connections.publish('user.position_lock', { locked }, account);
    },
    setMarginModel({ margin_model, ...target }: AccountParam & { margin_model: MarginModel }): void {
      find(target).portfolio.marginModel = margin_model;
      orders.reports.sendPortfolio(find(target));
    },
    /** What the account may trade from now on; the app reads it at the next login. */
    setTradingProducts({ products, ...target }: AccountParam & { products: (typeof PRODUCTS)[number][] }): void {
      find(target).products = new Set(products);
    },
    /** The user seems to connect from a restricted country; without a message, no more. */
    setBannedCountry({ message = '', ...target }: AccountParam & { message?: string }): void {
      find(target).bannedCountryMessage = message;
    },
    /** Tells all users something. */
    announce(announcement: Partial<AnnouncementRecord>): AnnouncementRecord {
      const record = announcements.add(announcement);
      connections.publish('announcements', { ...record, action: 'new', unread: true });
      return record;
    },
    withdrawAnnouncement({ id }: { id: number }): void {
      const record = announcements.remove(id);
      if (record) connections.publish('announcements', { ...record, action: 'deleted' });
    },
    /** The mails that were sent, the newest last. `link` is a path of the app. */
    mails({ to }: { to?: string } = {}): Mail[] {
      return people.mails.filter((mail) => !to || mail.to === to);
    },
    /** The account may not be without a second factor any more, or may be again. */
    setMandatoryTfa({ mandatory = true, ...target }: AccountParam & { mandatory?: boolean }): void {
      find(target).main.mustHaveTfa = mandatory;
    },
    /** The next request that the user confirms is answered with another demand. */
    askSecondFactorTwice(target: AccountParam): void {
      secondFactor.askingTwice.add(find(target).main);
    },
  };
}
