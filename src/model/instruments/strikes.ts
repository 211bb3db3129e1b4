import { BigNumber } from 'bignumber.js';

/** A strike as instrument names write it: 0.25 is "0d25". */
export function formatStrike(strike: number): string {
  return new BigNumber(strike).toFixed().replace('.', 'd');
}

/** The number of a strike in an instrument name; NaN for a text that is no number. */
export function parseStrike(text: string): number {
  return text === '' ? Number.NaN : Number(text.replace('d', '.'));
}
