import type { Expiry } from './expiries.ts';

export type StrikesOfExpiry = {
  /** Ascending. */
  strikes: number[];
  /** Place of the strike at the price. */
  atPrice: number;
};

type Dated = Expiry & StrikesOfExpiry;

export const strikeText = (strike: number | undefined) => String(strike).replace('.', 'd');

/** Strategies of one expiry, with their strikes as names list them: 0 is the one at the price, -1 the one below. */
const strategies: [id: string, places: number[]][] = [
  ['CS', [0, 1]],
  ['PS', [0, -1]],
  ['RR', [-1, 1]],
  ['CSR12', [0, 1]],
  ['STRD', [0]],
  ['STRG', [-1, 1]],
  ['CBUT', [-1, 0, 1]],
  ['REV', [0]],
];

/** 0, 1, -1, 2, -2 … */
const shifts = (count: number) =>
  Array.from({ length: count }, (_, index) => (index % 2 ? (index + 1) / 2 : -index / 2));

/**
 * Names of combos without their currency, each with the expiry at which it ends. Of each strategy there are `count` at
 * an expiry, from the price outwards, as far as there are strikes.
 */
export function nameOptionCombos(expiries: Dated[], count: number): { name: string; end: Expiry }[] {
  const ofOneExpiry = expiries.flatMap((end) =>
    strategies.flatMap(([id, places]) =>
      shifts(count)
        .map((shift) => places.map((place) => end.strikes[end.atPrice + place + shift]))
        .filter((strikes) => strikes.every((strike) => strike !== undefined))
        .map((strikes) => ({ name: `${id}-${end.code}-${strikes.map(strikeText).join('_')}`, end })),
    ),
  );
  // Each expiry against the next, where both have the strike
  const calendars = expiries.slice(1).flatMap((later, index) => {
    const end = expiries[index] ?? later;
    const price = end.strikes[end.atPrice] ?? 0;
    return end.strikes
      .filter((strike) => later.strikes.includes(strike))
      .sort((a, b) => Math.abs(a - price) - Math.abs(b - price))
      .slice(0, count)
      .map((strike) => ({ name: `CCAL-${later.code}_${end.code}-${strikeText(strike)}`, end }));
  });
  return [...ofOneExpiry, ...calendars];
}
