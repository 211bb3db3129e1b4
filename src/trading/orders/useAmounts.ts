import { getComboLegsFromInstrumentName } from '../../model/combos/comboNames';
import { InstrumentsMap } from '../../model/instruments/InstrumentsMap';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { getAmountInContracts, isAmountInContracts } from '../../model/numbers/contracts';
import { floatAdd } from '../../model/numbers/decimalArithmetic';
import { roundWithStepBase, roundWithStepBaseAndBoundaries } from '../../model/numbers/roundWithStepBase';
import { useInstrumentObj } from '../../store/inventory/useInstrumentObj';
import { convertAmount } from './convertAmount';
import { readNumber, writeNumber } from './numberText';
import { useTypedEntry } from './typedEntry';
import { useFieldText } from './useFieldText';

const FINEST_STEP = 1e-8;

type Options = {
  instrumentName: string;
  /** In contracts for instruments that are traded in them. Null until there is one, NaN for an unfinished text */
  amount: number | null | undefined;
  changeAmount: (amount: number) => void;
  /** Used to convert between the two currencies; without it, `markPrice` is. */
  limitPrice?: number | null;
  markPrice?: number | null;
};

/**
 * The text of an amount field and, as `stringExtraAmount`, the same amount in the instrument's other currency. Its
 * buttons change the amount by the smallest one that can be ordered.
 */
export function useAmounts({ instrumentName, amount, changeAmount, limitPrice, markPrice }: Options) {
  const record = useInstrumentObj(instrumentName);
  const instrument = record ?? ZolvantTypes.splitInstrument(instrumentName);
  const minAmount = record?.min_trade_amount ?? getMinAmountOfLegs(instrumentName);
  const step = isAmountInContracts({ instrument: instrumentName })
    ? getAmountInContracts(instrumentName, minAmount)
    : minAmount;

  const { base_currency: base = '', quote_currency: quote = '', currency = '' } = instrument ?? {};
  const isInBase = instrument?.quoteSizeCurrency === 'base';
  const [unit, extraUnit] = isInBase ? (['base', 'quote'] as const) : (['quote', 'base'] as const);
  const price = limitPrice || markPrice;
  const extraStep = ['USDC', 'USDT', 'SOL'].includes(currency) ? 0.01 : 0.0001;

  const { text: stringAmount, isTyped, setTyped } = useFieldText(amount);
  const extra = useFieldText(amount, (figure) => {
    if (!price || !Number.isFinite(figure)) return '';
    const convert = (step: number) => convertAmount({ amount: figure, from: unit, to: extraUnit, price, step });
    // An amount worth less than the usual step must not show as 0
    return writeNumber(convert(extraStep) || convert(FINEST_STEP));
  });

  const change = (next: number) => {
    setTyped(null);
    extra.setTyped(null);
    if (next !== amount) changeAmount(next);
  };
  const moveBy = (difference: number) => {
    const next = Number.isFinite(amount) ? floatAdd(amount, difference) : step;
    change(roundWithStepBaseAndBoundaries(next, step, 'nearest', { min: step }));
  };

  const isEntry = isTyped || extra.isTyped;
  const roundEntry = () => {
    if (isEntry && Number.isFinite(amount)) moveBy(0);
  };
  useTypedEntry(isEntry, roundEntry);

  return {
    stringAmount,
    stringExtraAmount: extra.text,
    stringAmountCurrency: isInBase ? base : quote,
    stringExtraAmountCurrency: isInBase ? quote : base,
    onChangeStringAmount: (text: string) => {
      const figure = readNumber(text);
      setTyped({ text, figure });
      changeAmount(figure);
    },
    onChangeStringExtraAmount: (text: string) => {
      const typed = readNumber(text);
      const converted = convertAmount({ amount: typed, from: extraUnit, to: unit, price, step: FINEST_STEP });
      // NaN if it can't be converted. Otherwise rounded to what can be ordered, as this field is only an estimate
      const figure = price && !Number.isNaN(typed) ? roundWithStepBase(converted, step) : Number.NaN;
      extra.setTyped({ text, figure });
      changeAmount(figure);
    },
    onBlur: roundEntry,
    onIncrease: () => moveBy(step),
    onDecrease: () => moveBy(-step),
  };
}

/** For a combo that the exchange doesn't list yet: the minimum of its legs. */
function getMinAmountOfLegs(instrumentName: string): number {
  const legs = ZolvantTypes.isComboInstrument(instrumentName) ? getComboLegsFromInstrumentName(instrumentName) : null;
  const amounts = (legs ?? []).flatMap(
    (leg) => InstrumentsMap.getInstrumentData(leg.instrument_name)?.min_trade_amount || [],
  );
  return amounts.length ? Math.min(...amounts) : 0;
}
