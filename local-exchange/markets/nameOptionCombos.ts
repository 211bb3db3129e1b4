import type { Expiry } from './expiries.ts';

export type StrikesOfExpiry = {
  /** Ascending. */
  strikes: number[];
  /** Index of the at-the-money strike. */
  atPrice: number;
};

type Dated = Expiry & StrikesOfExpiry;

export const strikeText = (strike: number | undefined) => String(strike).replace('.', 'd');

/** Strategies within one expiry, with strikes relative to the at-the-money one, in the order of the combo's name. */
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
 * Names of combos without their currency, and the expiry of each. There are up to `count` combos per strategy and
 * expiry, starting at the money.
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
  // Calendar spreads between neighbouring expiries, at strikes that both have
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
