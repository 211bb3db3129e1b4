import { useState } from 'react';
import { isRfqPrice } from '../../model/block-rfq/isRfqPrice';
import { signedNumberKeyboard } from '../../platform/keyboard/signedNumberKeyboard';
import { readNumber } from '../../trading/orders/numberText';
import { useFieldText } from '../../trading/orders/useFieldText';
import { useFormatNumber } from '../../trading/orders/useFormatNumber';

type Figure = number | undefined;

type Options = { legs: readonly unknown[]; bestBid: Figure; bestAsk: Figure; mark: Figure };

/**
 * The price of the taker's trade. It defaults to the first quote or mark price that arrives, unless the user has edited
 * it by then. It is undefined while its text is incomplete.
 */
export function useTradePrice({ legs, bestBid, bestAsk, mark }: Options) {
  const firstOf = (...figures: Figure[]) => figures.find((figure) => isRfqPrice(legs, figure));
  /** NaN while the text is empty or incomplete */
  const [figure, setFigure] = useState<Figure>(() => firstOf(bestAsk, bestBid, mark));
  const [isTouched, setIsTouched] = useState(false);
  const [edited, setEdited] = useState<{ before: Figure }>();
  const { text, setTyped } = useFieldText(figure);

  const late = figure === undefined && !isTouched ? firstOf(bestBid, bestAsk, mark) : undefined;
  if (late !== undefined) setFigure(late);

  const change = (next: Figure) => {
    setTyped(null);
    setEdited(undefined);
    setFigure(next);
  };

  const mayBeNegative = legs.length > 1;
  const edit = (next: string) => {
    // Adding 0 turns "-0" into 0
    const typed = readNumber(next) + 0;
    if (!edited) setEdited({ before: figure });
    setIsTouched(true);
    setTyped({ text: next, figure: typed });
    setFigure(typed);
  };
  const { value, onChangeValue } = useFormatNumber(text, edit, { mayBeNegative });

  return {
    price: isRfqPrice(legs, figure) ? figure : undefined,
    setPrice: (next: number) => {
      setIsTouched(true);
      change(next);
    },
    field: {
      value,
      onChangeText: onChangeValue,
      onBlur: () => change(Number.isNaN(figure) ? edited?.before : figure),
      keyboardType: mayBeNegative ? signedNumberKeyboard : ('decimal-pad' as const),
    },
  };
}
