/*
 * Keeps the announcements of the local exchange in memory, with a set of read ids for each
 * account. The constructor fills in a history that ends today. Both queries filter the same array
 * and rely on its order, newest first, which `add` keeps up by inserting at the front.
 */
import type { AnnouncementRecord } from '../src/api-client/types/records.ts';
import type { Account } from './accounts/Account.ts';
import type { Clock } from './Clock.ts';

const DAY = 24 * 3600 * 1000;
/** How many there are at the start, nine days apart. */
const PAST_COUNT = 24;
const PAGE = 10;
/** An announcement counts as unread for so many days, then as read by everybody. */
const UNREAD_DAYS = 14;

const titles = ['New expiries for options', 'Scheduled maintenance', 'Lower fees for option combos', 'New spot pairs'];

const bodyOf = (title: string) => `
  <p>${title}. <b>What changes:</b></p>
  <ul><li>It takes effect at 08:00 UTC.</li><li>Open orders stay as they are.</li></ul>
  <p data-legal-entity="panama">Customers of the Panama company have nothing to do.</p>
  <p data-legal-entity="dubai">Customers of the Dubai company read the new rulebook first.</p>
  <p>See the <a href="https://support.zolvant.example">help centre</a> for more.</p>`;

/** Announcements to all users, and who has read them. */
export class Announcements {
  private readonly clock: Clock;
  /** Newest first. */
  private readonly records: AnnouncementRecord[];
  /**
   * Keyed by the account object, so an account that is no longer used can be freed with its set.
   */
  private readonly read = new WeakMap<Account, Set<number>>();

  constructor(clock: Clock) {
    this.clock = clock;
    // Midnight in UTC, by rounding down to whole days.
    const today = Math.floor(clock.now() / DAY) * DAY;
    this.records = Array.from({ length: PAST_COUNT }, (_, number) => {
      const title = titles[number % titles.length] ?? '';
      // The newest gets 24 and the oldest 1, so ids rise with time.
      return {
        id: PAST_COUNT - number,
        title,
        body: bodyOf(title),
        publication_timestamp: today - number * 9 * DAY,
        important: number % 4 === 1,
        confirmation: false,
      };
    });
  }

  /** A page of the announcements that were published up to a time. */
  page(until = Number.POSITIVE_INFINITY): AnnouncementRecord[] {
    // The filter keeps the order, so the cut leaves the newest ten. `until` itself is included.
    return this.records.filter(({ publication_timestamp }) => publication_timestamp <= until).slice(0, PAGE);
  }

  unreadBy(account: Account): AnnouncementRecord[] {
    // At the start two count as unread, from today and nine days ago. The third is already 18 days
    // old.
    const since = this.clock.now() - UNREAD_DAYS * DAY;
    const isUnread = ({ id, publication_timestamp }: AnnouncementRecord) =>
      publication_timestamp > since && !this.read.get(account)?.has(id);
    return this.records.filter(isUnread);
  }

  markRead(account: Account, id: number): void {
    // `add` returns the set, and an id that is marked twice changes nothing.
    this.read.set(account, (this.read.get(account) ?? new Set()).add(id));
  }

  add(announcement: Partial<AnnouncementRecord>): AnnouncementRecord {
    const title = announcement.title ?? 'News';
    // The 0 makes the first id 1 when the list is empty.
    const id = Math.max(0, ...this.records.map((record) => record.id)) + 1;
    // The given fields come last and replace these defaults, the id included.
    const record = { id, title, body: bodyOf(title), publication_timestamp: this.clock.now(), ...announcement };
    this.records.unshift(record);
    return record;
  }

  remove(id: number): AnnouncementRecord | undefined {
    const place = this.records.findIndex((record) => record.id === id);
    // Without the check, -1 would make `splice` remove the last record.
    return place < 0 ? undefined : this.records.splice(place, 1)[0];
  }
}
