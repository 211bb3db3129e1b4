import type { InstrumentRecord, TickSizeStep } from '../../api-client/types/instruments.ts';
import { InstrumentsMap } from '../instruments/InstrumentsMap.ts';
import { type InstrumentNameParts, ZolvantTypes } from '../instruments/ZolvantTypes.ts';
import { countDecimals } from './decimalArithmetic.ts';

type Name = string | null | undefined;

/** Displayed decimals and smallest steps of an instrument's amounts and prices. */
export type DecimalsAndSteps = {
  sizeDecimals: number;
  priceDecimals: number;
  sizeStep: number;
  priceStep: number;
};

function stepsOf(record: InstrumentRecord, isBlockTrade: boolean): DecimalsAndSteps {
  const { block_trade_min_trade_amount: blockSizeStep, block_trade_tick_size: blockPriceStep } = record;
  const hasBlockSteps = isBlockTrade && blockSizeStep && blockPriceStep;
  const sizeStep = hasBlockSteps ? blockSizeStep : record.min_trade_amount;
  const priceStep = hasBlockSteps ? blockPriceStep : record.tick_size;
  return { sizeDecimals: countDecimals(sizeStep), priceDecimals: countDecimals(priceStep), sizeStep, priceStep };
}

function findSimilarInstrument(name: Name): InstrumentRecord | undefined {
  const parts = ZolvantTypes.splitInstrument(name);
  if (!parts) return undefined;
  return Object.values(InstrumentsMap.getInstruments()).find(
    (record) =>
      record.base_currency === parts.base_currency &&
      record.quote_currency === parts.quote_currency &&
      record.kind === parts.kind &&
      record.future_type === parts.future_type,
  );
}

/** An instrument that is no longer registered gets the steps of one with the same kind and currencies. */
export function getDecimalsAndSteps(
  name?: Name,
  { isBlockTrade = false }: { isBlockTrade?: boolean } = {},
): DecimalsAndSteps {
  const record = (name && InstrumentsMap.getInstrumentData(name)) || findSimilarInstrument(name);
  return record ? stepsOf(record, isBlockTrade) : { sizeDecimals: 0, priceDecimals: 2, sizeStep: 10, priceStep: 1 };
}

/**
 * Like `getDecimalsAndSteps`, but with the price step of block trades for inverse instruments. The app doesn't use it.
 */
export function getDecimalsAndStepsForBlock(name: string): DecimalsAndSteps {
  const steps = getDecimalsAndSteps(name);
  const parts = ZolvantTypes.splitInstrument(name);
  if (!parts || parts.isLinear || parts.isSpot) return steps;
  const optionStep = parts.currency === 'SOL' ? 0.001 : 0.0001;
  const priceStep = parts.isOption ? optionStep : 0.01;
  return { ...steps, priceStep, priceDecimals: countDecimals(priceStep) };
}

/** The tick size at a price, if any of the steps applies. Expects the steps in ascending order, as the API has them. */
export function findTickSizeStep(steps: readonly TickSizeStep[] = [], price = 0): number | undefined {
  return steps.filter(({ above_price }) => above_price <= price).at(-1)?.tick_size;
}

/** The tick size that applies at a price; 0 for a name that is not registered. */
export function getTickSizeStep(name: Name, price: number): number {
  const record = name ? InstrumentsMap.getInstrumentData(name) : undefined;
  return record ? (findTickSizeStep(record.tick_size_steps, price) ?? record.tick_size) : 0;
}

/** Decimals and steps with the units of price and size. Sizes of options and combos have no unit. */
export function getPriceAndSizeInfo(
  parts: Partial<InstrumentNameParts>,
): DecimalsAndSteps & { priceUnit: string; sizeUnit: string } {
  return {
    ...getDecimalsAndSteps(parts.instrument_name),
    priceUnit: parts.quote_currency ?? '',
    sizeUnit: parts.isOption || parts.isCombo ? '' : (parts.orderCurrency ?? ''),
  };
}
