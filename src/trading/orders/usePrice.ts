import { floatAdd } from '../../model/numbers/decimalArithmetic';
import { roundWithStepBaseAndBoundaries } from '../../model/numbers/roundWithStepBase';
import { useInstrumentObj } from '../../store/inventory/useInstrumentObj';
import { readNumber } from './numberText';
import type { PriceType } from './PriceType';
import { getMinPrice, getTick, roundPrice } from './roundPrice';
import { useTypedEntry } from './typedEntry';
import { useFieldText } from './useFieldText';

/** The step of the plus and minus buttons for the dollar price of an option. */
const dollarSteps: Partial<Record<string, number>> = { BTC: 1, ETH: 0.05 };

type Options = {
  type: PriceType;
  instrumentName: string;
  /** Null until there is one, NaN while the text is empty or unfinished */
  price: number | null | undefined;
  changePrice: (price: number) => void;
};

/**
 * The text of a price field, and the handlers of the field and its buttons. A typed price is rounded to the tick on
 * blur.
 */
export function usePrice({ type, instrumentName, price, changePrice }: Options) {
  const instrument = useInstrumentObj(instrumentName);
  const { text: stringPrice, isTyped, setTyped } = useFieldText(price);
  const mayBeNegative = !!instrument?.isCombo && type !== 'offset';

  const tickAt = (at: number) => getTick(type, instrument, at);
  const tickBelow = (at: number) => {
    const stepsBelow = instrument?.tick_size_steps?.filter(({ above_price }) => above_price < at);
    return getTick(type, instrument && { ...instrument, tick_size_steps: stepsBelow }, at);
  };

  const change = (next: number) => {
    setTyped(null);
    if (next !== price) changePrice(next);
  };

  const move = (step: number) => {
    const from = price || 0;
    const min = getMinPrice(type, instrument, from) ?? (mayBeNegative ? Number.NEGATIVE_INFINITY : 0);
    change(Math.max(floatAdd(from, step), min));
  };
  const roundEntry = () => {
    const typed = readNumber(stringPrice);
    if (isTyped && !Number.isNaN(typed)) change(roundPrice(type, instrument, typed));
  };
  useTypedEntry(isTyped, roundEntry);
  const dollarStep = type === 'usd' ? dollarSteps[instrument?.currency ?? ''] : undefined;

  return {
    stringPrice,
    quoteCurrency: instrument?.quote_currency,
    mayBeNegative,
    onChange: (text: string) => {
      const figure = readNumber(text);
      setTyped({ text, figure });
      changePrice(figure);
    },
    /** For a price converted from another unit. Doesn't round a small price to 0. */
    roundPrice: () => {
      if (!price) return;
      const tick = tickAt(price);
      change(roundWithStepBaseAndBoundaries(price, tick, 'nearest', { min: mayBeNegative ? undefined : tick }));
    },
    onBlur: roundEntry,
    onPlus: () => move(dollarStep ?? tickAt(price || 0)),
    onMinus: () => move(-(dollarStep ?? tickBelow(price || 0))),
  };
}
