import { getMinOrderPrice } from '../../model/combos/combos';
import { findTickSizeStep } from '../../model/numbers/DecimalsAndSteps';
import { floatAdd } from '../../model/numbers/decimalArithmetic';
import { roundWithStepBaseAndBoundaries } from '../../model/numbers/roundWithStepBase';
import { useInstrumentObj } from '../../store/inventory/useInstrumentObj';
import { readNumber } from './numberText';
import type { PriceType } from './PriceType';
import { readEntry } from './readEntry';
import { useFieldText } from './useFieldText';

const ticksOfUnits: Partial<Record<PriceType, number>> = { implv: 0.1, usd: 0.01 };

/** By how much buttons move the dollar price of an option. */
const dollarSteps: Partial<Record<string, number>> = { BTC: 1, ETH: 0.05 };

type Options = {
  type: PriceType;
  instrumentName: string;
  /** Null while there is none yet, NaN while the text is empty or unfinished */
  price: number | null | undefined;
  changePrice: (price: number) => void;
};

/**
 * The text of a price field, and what typing, leaving the field and its buttons make of the price. A price that was typed
 * is rounded to the tick when its field is left.
 */
export function usePrice({ type, instrumentName, price, changePrice }: Options) {
  const instrument = useInstrumentObj(instrumentName);
  const { text: stringPrice, isTyped, setTyped } = useFieldText(price);
  const mayBeNegative = !!instrument?.isCombo && type !== 'offset';

  const { tick_size_steps: steps = [], tick_size: lowestTick = 0 } = instrument ?? {};
  const tickAt = (at: number) => ticksOfUnits[type] ?? findTickSizeStep(steps, at) ?? lowestTick;
  const tickBelow = (at: number) => {
    const stepsBelow = steps.filter(({ above_price }) => above_price < at);
    return ticksOfUnits[type] ?? findTickSizeStep(stepsBelow, at) ?? lowestTick;
  };
  const minAt = (at: number) => {
    if (!instrument?.isCombo) return undefined;
    return type === 'offset' ? tickAt(at) : getMinOrderPrice(instrument.comboId, tickAt(at));
  };

  const change = (next: number) => {
    setTyped(null);
    if (next !== price) changePrice(next);
  };

  const move = (step: number) => {
    const from = price || 0;
    const min = minAt(from) ?? (mayBeNegative ? Number.NEGATIVE_INFINITY : 0);
    change(Math.max(floatAdd(from, step), min));
  };
  const dollarStep = type === 'usd' ? dollarSteps[instrument?.currency ?? ''] : undefined;

  return {
    stringPrice,
    quoteCurrency: instrument?.quote_currency,
    mayBeNegative,
    onChange: (entry: string) => {
      const text = readEntry(stringPrice, entry);
      if (text === null || (text.startsWith('-') && !mayBeNegative)) return;
      const figure = readNumber(text);
      setTyped({ text, figure });
      changePrice(figure);
    },
    /** For a price that was converted from another unit. A small one doesn't become 0. */
    roundPrice: () => {
      if (!price) return;
      const tick = tickAt(price);
      change(roundWithStepBaseAndBoundaries(price, tick, 'nearest', { min: mayBeNegative ? undefined : tick }));
    },
    onBlur: () => {
      const typed = readNumber(stringPrice);
      if (!isTyped || Number.isNaN(typed)) return;
      change(roundWithStepBaseAndBoundaries(typed, tickAt(typed), 'nearest', { min: minAt(typed) }));
    },
    onPlus: () => move(dollarStep ?? tickAt(price || 0)),
    onMinus: () => move(-(dollarStep ?? tickBelow(price || 0))),
  };
}
