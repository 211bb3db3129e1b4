import type { MarginModel } from '../../src/api-client/types/account.ts';
import type { AnnouncementRecord } from '../../src/api-client/types/records.ts';
import type { PRODUCTS } from '../accounts/Account.ts';
import { FULL_SCOPE, PASSWORD_SCOPE } from '../accounts/demoLogins.ts';
import type { Mail } from '../accounts/People.ts';
import { pastBookings } from '../accounts/pastBookings.ts';
import type { Exchange } from '../Exchange.ts';

const HALF_HOUR = 30 * 60 * 1000;

/** A user name, or the e-mail address of a main account. */
type Whose = { account: string };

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
  const find = ({ account }: Whose) => people.findAccount(account);

  return {
    setBalance({ currency, amount, ...whose }: Whose & { currency: string; amount: number }): void {
      const { portfolio } = find(whose);
      const change = portfolio.balanceOf(currency).negated().plus(amount);
      portfolio.pay(currency, change, { type: 'correction', info: { reason: 'Play money' } });
      orders.reports.sendPortfolio(find(whose));
    },
    /** So many bookings of the past, half an hour apart and of all types in turn. */
    addTransactionLog({ count, currency = 'BTC', ...whose }: Whose & { count: number; currency?: string }): void {
      const account = find(whose);
      const other = people.familyOf(account).find((one) => one !== account) ?? account;
      const bookings = pastBookings(currency, other);
      const now = clock.now();
      for (let index = 0; index < count; index++) {
        const booking = bookings[index % bookings.length];
        const timestamp = now - (index + 1) * HALF_HOUR;
        if (booking) account.portfolio.pay(currency, booking.cashflow, { ...booking, timestamp });
      }
    },
    /** A login without its form, as on an earlier visit. */
    startSession({ name, ...whose }: Whose & { name: string }) {
      const account = find(whose);
      const { email, username, id, isMain } = account;
      const tokens = sessions.start(account, isMain ? PASSWORD_SCOPE : FULL_SCOPE, `session:${name}`);
      return { email, username, userId: id, tokens };
    },
    /** Ends all sessions of an account, as an operator or another device does. */
    endSessions({ reason = 'session_drop', ...whose }: Whose & { reason?: string }): void {
      sessions.end(find(whose), 'all', reason);
    },
    /** The devices that get the account's notifications. */
    pushTokens: (whose: Whose): string[] => [...find(whose).pushTokens],
    /** Locks a currency of an account, or with "ALL" every one. */
    setLock({
      currency,
      locked,
      message = '',
      ...whose
    }: Whose & { currency: string; locked: boolean; message?: string }): void {
      const account = find(whose);
      const currencies = currency === 'ALL' ? account.portfolio.currencies() : [currency];
      for (const name of currencies) account.locks.set(name, { currency: name, locked, message });
      connections.publish('user.lock', { currency, locked }, account);
    },
    /** A locked account may only make its positions smaller. */
    setPositionLock({ locked, ...whose }: Whose & { locked: boolean }): void {
      const account = find(whose);
      account.isPositionLocked = locked;
      connections.publish('user.position_lock', { locked }, account);
    },
    setMarginModel({ margin_model, ...whose }: Whose & { margin_model: MarginModel }): void {
      find(whose).portfolio.marginModel = margin_model;
      orders.reports.sendPortfolio(find(whose));
    },
    /** What the account may trade from now on; the app reads it at the next login. */
    setTradingProducts({ products, ...whose }: Whose & { products: (typeof PRODUCTS)[number][] }): void {
      find(whose).products = new Set(products);
    },
    /** The user seems to connect from a restricted country; without a message, no more. */
    setBannedCountry({ message = '', ...whose }: Whose & { message?: string }): void {
      find(whose).bannedCountryMessage = message;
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
    setMandatoryTfa({ mandatory = true, ...whose }: Whose & { mandatory?: boolean }): void {
      find(whose).main.mustHaveTfa = mandatory;
    },
    /** The next request that the user confirms is answered with another demand. */
    demandAgain(whose: Whose): void {
      secondFactor.askingTwice.add(find(whose).main);
    },
  };
}
