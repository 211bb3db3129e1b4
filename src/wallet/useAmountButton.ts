import { roundTypedEntry, useTypedEntry } from '../trading/orders/typedEntry';
import { tidyAmount } from './amountText';

/** As 500.000, 1.000000, or 500.00000 for who types "500,000.00" */
const LOOKS_GROUPED = /^[1-9]\d{0,2}\.\d{2,}0$/;

type Options = {
  /** The text of the field */
  amount: string;
  setAmount: (amount: string) => void;
  /** How many the maximum is filled in with */
  decimals?: number;
  send: () => void;
};

/**
 * The props of a button that sends a typed amount. Who types "500,000" sees "500.000" and may mean half a million, but it
 * is 500: the first press only shows that. So does a touch during which the amount changes by itself.
 */
export function useAmountButton({ amount, setAmount, decimals, send }: Options) {
  const isUnclear = LOOKS_GROUPED.test(amount) && amount.split('.')[1]?.length !== decimals;
  const clarify = () => setAmount(tidyAmount(amount));
  useTypedEntry(isUnclear, clarify);
  return {
    // Otherwise as a number, since leaving the field can turn "0.50" into "0.5"
    subject: isUnclear ? amount : tidyAmount(amount),
    onPressIn: roundTypedEntry,
    // Screen readers press without a touch
    onPress: isUnclear ? clarify : send,
  };
}
