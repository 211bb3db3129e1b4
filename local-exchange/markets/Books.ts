import type { Direction, InstrumentRecord } from '../../src/api-client/types/instruments.ts';
import type { Instruments } from './Instruments.ts';
import type { MarketTime } from './MarketTime.ts';
import type { Prices } from './Prices.ts';
import { round } from './round.ts';
import { lotSize, tickAt } from './steps.ts';
import { randomAt, seedOf } from './walk.ts';

/** Number of levels. Futures need enough of them to group the book in steps of hundreds of dollars. */
const depthOf = ({ kind }: InstrumentRecord) => (kind === 'future' ? 40 : 12);

/** Grid positions of a side's levels, starting with the best one. They get sparser further away. */
function* placesFrom(first: number, step: 1 | -1): Generator<number> {
  for (let place = first; ; ) {
    yield place;
    const distance = Math.abs(place - first);
    const gap = distance < 12 ? 1 : distance < 48 ? 4 : distance < 192 ? 16 : 64;
    place = step * gap * (Math.floor((step * place) / gap) + 1);
  }
}

export type Level = { price: number; amount: number };

/** Both sides, best price first. A side may be empty. */
export type Book = { bids: Level[]; asks: Level[] };

export class Books {
  /** Resting orders of all accounts in an instrument. Set by `Exchange`. */
  restingOrders: (instrumentName: string) => (Level & { direction: Direction })[] = () => [];
  private readonly time: MarketTime;
  private readonly instruments: Instruments;
  private readonly prices: Prices;

  constructor(time: MarketTime, instruments: Instruments, prices: Prices) {
    this.time = time;
    this.instruments = instruments;
    this.prices = prices;
  }

  /** The simulated orders only, which a new order can trade with. */
  ofMarket(name: string, depth?: number): Book {
    const record = this.instruments.find(name);
    return this.instruments.has(name) ? this.at(record, this.time.now(), depth) : { bids: [], asks: [] };
  }

  /** The public book: the simulated orders and those of the accounts. */
  shown(name: string, depth?: number): Book {
    const { bids, asks } = this.ofMarket(name, depth);
    const amounts = {
      buy: new Map(bids.map((level) => [level.price, level.amount])),
      sell: new Map(asks.map((level) => [level.price, level.amount])),
    };
    for (const { direction, price, amount } of this.restingOrders(name)) {
      const side = amounts[direction];
      side.set(price, Number(((side.get(price) ?? 0) + amount).toPrecision(12)));
    }
    const levelsOf = (side: Map<number, number>) => [...side].map(([price, amount]) => ({ price, amount }));
    return {
      bids: levelsOf(amounts.buy).sort((a, b) => b.price - a.price),
      asks: levelsOf(amounts.sell).sort((a, b) => a.price - b.price),
    };
  }

  /** The simulated orders at any time. */
  at(record: InstrumentRecord, time: number, depth = depthOf(record)): Book {
    const { price } = this.prices.fairValue(record, time);
    const tick = tickAt(record, price);
    const isCombo = record.kind.endsWith('combo');
    // Levels lie on a fixed grid, so that small price moves leave most of them in place
    const width = record.kind === 'option' ? Math.abs(price) * 0.02 : isCombo ? tick : price * 0.00002;
    const grid = tick * 2 ** Math.max(0, Math.ceil(Math.log2(width / tick)));
    const seed = seedOf(record.instrument_name);
    const side = (first: number, step: 1 | -1): Level[] => {
      const levels: Level[] = [];
      for (const place of placesFrom(first, step)) {
        const distance = Math.abs(place - first);
        const level = round(place * grid, 10);
        if (levels.length === depth || distance > 1000 || (level <= 0 && !isCombo)) break;
        const levelTick = tickAt(record, level);
        if (levelTick !== tick && Math.abs(level / levelTick - Math.round(level / levelTick)) > 1e-6) continue;
        const turn = Math.floor((time - this.time.start) / 5000 + randomAt(seed, place));
        const lots = Math.ceil(60 * randomAt(seed + place, turn) ** 2 * (1 + Math.min(distance, 48) / 4));
        levels.push({ price: level, amount: round(Math.max(1, lots) * record.min_trade_amount * lotSize(record), 8) });
      }
      return levels;
    };
    // The asks start above zero, so that even a worthless option has some
    const below = Math.max(isCombo ? Number.NEGATIVE_INFINITY : 0, Math.floor(price / grid - 1e-9));
    return { bids: side(below, -1), asks: side(below + 1, 1) };
  }
}
