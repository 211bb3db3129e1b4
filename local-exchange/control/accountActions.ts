import type { MarginModel } from '../../src/api-client/types/account.ts';
import type { AnnouncementRecord } from '../../src/api-client/types/records.ts';
import type { PRODUCTS } from '../accounts/Account.ts';
import { FULL_SCOPE, PASSWORD_SCOPE } from '../accounts/demoLogins.ts';
import type { Mail } from '../accounts/People.ts';
import { pastBookings } from '../accounts/pastBookings.ts';
import type { Exchange } from '../Exchange.ts';
import type { AccountParam } from './AccountParam.ts';

const HALF_HOUR = 30 * 60 * 1000;

/** Actions on accounts, sessions, announcements and mails. */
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
    /** Adds `count` past bookings, half an hour apart, taking turns through all types. */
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
    /** Returns the tokens of a new login, for tests that start logged in. */
    startSession({ name, ...target }: AccountParam & { name: string }) {
      const account = find(target);
      const { email, username, id, isMain } = account;
      const tokens = sessions.start(account, isMain ? PASSWORD_SCOPE : FULL_SCOPE, `session:${name}`);
      return { email, username, userId: id, tokens };
    },
    /** Ends all sessions of an account. */
    endSessions({ reason = 'session_drop', ...target }: AccountParam & { reason?: string }): void {
      sessions.end(find(target), 'all', reason);
    },
    /** Push tokens of the devices registered for the account. */
    pushTokens: (target: AccountParam): string[] => [...find(target).pushTokens],
    /** Locks or unlocks one currency of an account, or all with "ALL". */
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
    /** With a position lock, the account may only reduce its positions. */
    setPositionLock({ locked, ...target }: AccountParam & { locked: boolean }): void {
      const account = find(target);
      account.isPositionLocked = locked;
      connections.publish('user.position_lock', { locked }, account);
    },
    setMarginModel({ margin_model, ...target }: AccountParam & { margin_model: MarginModel }): void {
      find(target).portfolio.marginModel = margin_model;
      orders.reports.sendPortfolio(find(target));
    },
    /** Limits the account to these products. The app reads them at login. */
    setTradingProducts({ products, ...target }: AccountParam & { products: (typeof PRODUCTS)[number][] }): void {
      find(target).products = new Set(products);
    },
    /** Treats the user as connecting from a restricted country; an empty message ends it. */
    setBannedCountry({ message = '', ...target }: AccountParam & { message?: string }): void {
      find(target).bannedCountryMessage = message;
    },
    /** Publishes an announcement to all users. */
    announce(announcement: Partial<AnnouncementRecord>): AnnouncementRecord {
      const record = announcements.add(announcement);
      connections.publish('announcements', { ...record, action: 'new', unread: true });
      return record;
    },
    withdrawAnnouncement({ id }: { id: number }): void {
      const record = announcements.remove(id);
      if (record) connections.publish('announcements', { ...record, action: 'deleted' });
    },
    /** The mails that the exchange would have sent, newest last. */
    mails({ to }: { to?: string } = {}): Mail[] {
      return people.mails.filter((mail) => !to || mail.to === to);
    },
    /** Makes a second factor mandatory for the account, or optional again. */
    setMandatoryTfa({ mandatory = true, ...target }: AccountParam & { mandatory?: boolean }): void {
      find(target).main.mustHaveTfa = mandatory;
    },
    /** Answers the next correct confirmation with a second request for a factor. */
    askSecondFactorTwice(target: AccountParam): void {
      secondFactor.askingTwice.add(find(target).main);
    },
  };
}
