import { floatDivide, floatMultiply } from '../../model/numbers/decimalArithmetic';
import { roundWithStepBase, type StepRounding } from '../../model/numbers/roundWithStepBase';

export type AmountUnit = 'base' | 'quote';

type Conversion = {
  amount: number | null | undefined;
  from: AmountUnit;
  to: AmountUnit;
  /** Of one unit of the base currency, in the quote currency */
  price: number | null | undefined;
  step?: number;
};

/** Converts an amount between base and quote currency; 0 while the amount or the price is missing. */
export function convertAmount({ amount, from, to, price, step = 0.0001 }: Conversion): number {
  if (!amount || !price) return 0;
  if (from === to) return amount;
  return roundWithStepBase(to === 'base' ? floatDivide(amount, price) : floatMultiply(amount, price), step);
}

type Share = { amount: number; totalAmount: number; amountStep: number; roundingFn?: StepRounding };

/** The amount in percent of the total; 0 if the total is 0. */
export const convertAmountToPercentage = ({ amount, totalAmount, amountStep, roundingFn = 'floor' }: Share): number =>
  totalAmount ? roundWithStepBase(floatDivide(floatMultiply(amount, 100), totalAmount), amountStep, roundingFn) : 0;

/** `amount` is in percent of the total. */
export const convertPercentageToAmount = ({ amount, totalAmount, amountStep, roundingFn = 'floor' }: Share): number =>
  roundWithStepBase(floatDivide(floatMultiply(amount, totalAmount), 100), amountStep, roundingFn);
