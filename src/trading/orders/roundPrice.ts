import { getMinOrderPrice } from '../../model/combos/combos';
import type { ExtendedInstrumentRecord } from '../../model/instruments/ZolvantTypes';
import { findTickSizeStep } from '../../model/numbers/DecimalsAndSteps';
import { roundWithStepBaseAndBoundaries } from '../../model/numbers/roundWithStepBase';
import type { PriceType } from './PriceType';

type Instrument = ExtendedInstrumentRecord | null;

const ticksOfUnits: Partial<Record<PriceType, number>> = { implv: 0.1, usd: 0.01 };

export const getTick = (type: PriceType, instrument: Instrument, price: number): number =>
  ticksOfUnits[type] ?? findTickSizeStep(instrument?.tick_size_steps, price) ?? instrument?.tick_size ?? 0;

/** The lowest price that the exchange accepts for a combo. Undefined for other instruments. */
export function getMinPrice(type: PriceType, instrument: Instrument, price: number): number | undefined {
  if (!instrument?.isCombo) return undefined;
  const tick = getTick(type, instrument, price);
  return type === 'offset' ? tick : getMinOrderPrice(instrument.comboId, tick);
}

/** The nearest price that the exchange accepts. */
export const roundPrice = (type: PriceType, instrument: Instrument, price: number): number =>
  roundWithStepBaseAndBoundaries(price, getTick(type, instrument, price), 'nearest', {
    min: getMinPrice(type, instrument, price),
  });
