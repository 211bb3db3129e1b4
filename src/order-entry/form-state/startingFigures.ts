import type { TickerRecord } from '../../api-client/types/instruments';
import type { ExtendedInstrumentRecord } from '../../model/instruments/ZolvantTypes';
import { findTickSizeStep } from '../../model/numbers/DecimalsAndSteps';
import { floatMultiply } from '../../model/numbers/decimalArithmetic';
import { roundWithStepBaseAndBoundaries } from '../../model/numbers/roundWithStepBase';

type Instrument = ExtendedInstrumentRecord | null | undefined;

const tickAt = (instrument: Instrument, price: number) =>
  findTickSizeStep(instrument?.tick_size_steps, price) || instrument?.tick_size || 0.0001;

/**
 * The price that a form starts with; null while the exchange reports none. Only combos can have a price of 0 or less.
 * An option that is worth less than a tick starts at one tick.
 */
export function getStartingPrice(
  instrument: Instrument,
  ticker: TickerRecord,
  initialPrice?: number | null,
): number | null {
  const price = initialPrice ?? (instrument?.isSpot ? ticker.index_price : ticker.mark_price) ?? null;
  const isCombo = !!instrument?.isCombo;
  if (price === null || (price === 0 && !isCombo && !instrument?.isOption)) return null;
  const tick = tickAt(instrument, price);
  return roundWithStepBaseAndBoundaries(price, tick, 'nearest', { min: isCombo ? undefined : tick });
}

/** The trigger offset that a form starts with. */
export function getStartingOffset(instrument: Instrument, ticker: TickerRecord): number {
  if (!instrument?.isCombo) return floatMultiply(100, instrument?.tick_size);
  const tick = tickAt(instrument, ticker.mark_price);
  return roundWithStepBaseAndBoundaries(floatMultiply(Math.abs(ticker.mark_price), 0.1), tick, 'nearest', {
    min: floatMultiply(tick, 2),
  });
}
