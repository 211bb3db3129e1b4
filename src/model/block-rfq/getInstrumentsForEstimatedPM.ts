import type { Direction } from '../../api-client/types/instruments.ts';

type Leg = { instrument_name: string; amount: number; direction: Direction };

/** A structure as the estimate of margins takes it: what is traded of each instrument. */
export const getInstrumentsForEstimatedPM = (
  legs: readonly Leg[],
  hedgeLeg?: Leg,
): Record<string, Pick<Leg, 'amount' | 'direction'>> =>
  Object.fromEntries(
    [...legs, ...(hedgeLeg ? [hedgeLeg] : [])].map(({ instrument_name, amount, direction }) => [
      instrument_name,
      { amount, direction },
    ]),
  );
