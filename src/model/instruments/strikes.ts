import { BigNumber } from 'bignumber.js';

/** Formats a strike for instrument names: 0.25 as "0d25". */
export function formatStrike(strike: number): string {
  return new BigNumber(strike).toFixed().replace('.', 'd');
}

/** Parses a strike from an instrument name; NaN if it isn't a number. */
export function parseStrike(text: string): number {
  return text === '' ? Number.NaN : Number(text.replace('d', '.'));
}
