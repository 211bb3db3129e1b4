import type { InstrumentRecord } from '../../src/api-client/types/instruments.ts';

/** A power of ten, rounded correctly: the engine's `10 ** -4` can be a little less than 0.0001. */
export const powerOfTen = (exponent: number) => Number(`1e${exponent}`);

/** Rounds a value down to one of `heads` times a power of ten. */
export function roundStep(value: number, heads = [5, 1]): number {
  const power = powerOfTen(Math.floor(Math.log10(value) + 1e-9));
  const head = heads.find((step) => step * power <= value * (1 + 1e-9)) ?? 1;
  return Number((head * power).toPrecision(3));
}

export function decimalsOf(step: number): number {
  const [head = '', exponent] = step.toString().split('e-');
  return (head.split('.')[1]?.length ?? 0) + Number(exponent ?? 0);
}

/** The tick size at a given price. */
export function tickAt({ tick_size, tick_size_steps = [] }: InstrumentRecord, price: number): number {
  return tick_size_steps.findLast((step) => price >= step.above_price)?.tick_size ?? tick_size;
}

/** Typical order size, in multiples of the minimum amount. */
export function lotSize({ kind }: InstrumentRecord): number {
  return kind === 'option' || kind === 'option_combo' ? 1 : 100;
}
