import type { ComboRecord, InstrumentRecord } from '../../src/api-client/types/instruments.ts';
import type { Clock } from '../Clock.ts';
import { ExchangeError } from '../ExchangeError.ts';
import { coins } from './currencies.ts';
import { type Listing, type ListingOptions, listInstruments } from './listInstruments.ts';

/** The listed instruments, and those that have expired since the start. */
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

  /** By instrument name. */
  get combos(): ReadonlyMap<string, ComboRecord> {
    return this.listing.combos;
  }

  /** Also finds instruments that have expired since the start. */
  find(name: string): InstrumentRecord {
    const record = this.get(name) ?? this.closed.get(name);
    if (!record) throw new ExchangeError(13020, 'not_found', { param: 'instrument_name' });
    return record;
  }

  /** Legs of a combo; empty for other instruments. */
  legsOf(name: string): ComboRecord['legs'] {
    return (this.combos.get(name) ?? this.closedCombos.get(name))?.legs ?? [];
  }

  indexNames(): string[] {
    const pairs = new Set(coins.map(({ currency }) => `${currency.toLowerCase()}_usd`));
    pairs.delete('usd_usd');
    for (const { price_index } of this.all()) pairs.add(price_index);
    return [...pairs];
  }

  /** Delists expired instruments and lists new ones. Returns what changed. */
  renew(): { instrument_name: string; state: 'closed' | 'started' }[] {
    const now = this.clock.now();
    const before = this.listing;
    if (this.all().every((record) => record.expiration_timestamp > now)) return [];
    this.listing = listInstruments(now, this.options);
    const changes: ReturnType<Instruments['renew']> = [];
    for (const [name, record] of before.instruments) {
      if (record.expiration_timestamp > now) {
        // The new listing may lack some strikes or dates, but an instrument stays listed until it expires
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
