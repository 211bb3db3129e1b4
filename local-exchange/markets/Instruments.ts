import type { ComboRecord, InstrumentRecord } from '../../src/api-client/types/instruments.ts';
import type { Clock } from '../Clock.ts';
import { ExchangeError } from '../ExchangeError.ts';
import { coins } from './currencies.ts';
import { type Listing, type ListingOptions, listInstruments } from './listInstruments.ts';

/** What trades now, and what has expired since the start. */
export class Instruments {
  private readonly clock: Clock;
  private readonly options: ListingOptions;
  private listing: Listing;
  private readonly closed = new Map<string, InstrumentRecord>();
  private readonly closedCombos = new Map<string, ComboRecord>();

  constructor(clock: Clock, options: ListingOptions) {
    this.clock = clock;
    this.options = options;
    this.listing = listInstruments(clock.now(), options);
  }

  has(name: string): boolean {
    return this.listing.instruments.has(name);
  }

  get(name: string): InstrumentRecord | undefined {
    return this.listing.instruments.get(name);
  }

  all(): InstrumentRecord[] {
    return [...this.listing.instruments.values()];
  }

  /** By the combo's instrument name. */
  get combos(): ReadonlyMap<string, ComboRecord> {
    return this.listing.combos;
  }

  /** Also finds what has expired since the start. */
  find(name: string): InstrumentRecord {
    const record = this.get(name) ?? this.closed.get(name);
    if (!record) throw new ExchangeError(13020, 'not_found', { param: 'instrument_name' });
    return record;
  }

  /** None for an instrument that isn't made of others. */
  legsOf(name: string): ComboRecord['legs'] {
    return (this.combos.get(name) ?? this.closedCombos.get(name))?.legs ?? [];
  }

  indexNames(): string[] {
    const pairs = new Set(coins.map(({ currency }) => `${currency.toLowerCase()}_usd`));
    pairs.delete('usd_usd');
    for (const { price_index } of this.all()) pairs.add(price_index);
    return [...pairs];
  }

  /** Takes expired instruments off the list and adds new ones; answers what changed. */
  renew(): { instrument_name: string; state: 'closed' | 'started' }[] {
    const now = this.clock.now();
    const before = this.listing;
    if (this.all().every((record) => record.expiration_timestamp > now)) return [];
    this.listing = listInstruments(now, this.options);
    const changes: ReturnType<Instruments['renew']> = [];
    for (const [name, record] of before.instruments) {
      if (record.expiration_timestamp > now) {
        // A later day would list fewer strikes or dates, but what trades goes on trading until it expires
        this.listing.instruments.set(name, record);
        const combo = before.combos.get(name);
        if (combo) this.listing.combos.set(name, combo);
        continue;
      }
      this.closed.set(name, { ...record, is_active: false });
      const combo = before.combos.get(name);
      if (combo) this.closedCombos.set(name, { ...combo, state: 'expired' });
      changes.push({ instrument_name: name, state: 'closed' });
    }
    for (const name of this.listing.instruments.keys()) {
      if (!before.instruments.has(name)) changes.push({ instrument_name: name, state: 'started' });
    }
    return changes;
  }
}
