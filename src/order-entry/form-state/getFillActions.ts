/*
 * Compares the form's fields with the fill rules and collects one slice action for each field that
 * needs a starting figure. Nothing is dispatched here: the caller gets a list and applies it. The
 * checks all read the same form snapshot, so no action sees the effect of an earlier one.
 */
import type { ExtendedInstrumentRecord } from '../../model/instruments/ZolvantTypes';
import { floatMultiply } from '../../model/numbers/decimalArithmetic';
import {
  shouldFulfillAmount,
  shouldFulfillDisplayAmount,
  shouldFulfillPrice,
  shouldFulfillTriggerOffset,
  shouldFulfillTriggerPrice,
} from './fillRules';
import { type FutureOrderFormState, futureOrderForm } from './futureOrderForm';
import { getStartingOffset, getStartingPrice } from './startingFigures';

type Initial = { initialPrice?: number | null; initialAmount?: number | null };

const { setDisplayAmount, setOrderAmount, setOrderPrice, setOrderTriggerOffset, setOrderTriggerPrice } =
  futureOrderForm.actions;

/** The actions that fill the empty fields of the futures form from its ticker. */
export function getFillActions(
  form: FutureOrderFormState,
  instrumentName: string,
  instrument: ExtendedInstrumentRecord | null,
  { initialPrice, initialAmount }: Initial = {},
) {
  const { tickerData: ticker } = form;
  // Before the first ticker or without an instrument record there is nothing to derive figures
  // from, so the fields stay as they are.
  if (!ticker || !instrument) return [];
  const actions = [];
  if (shouldFulfillTriggerPrice(form, instrumentName)) {
    // The trigger price starts at the market's figure; initialPrice goes to the order price alone.
    const price = getStartingPrice(instrument, ticker);
    if (price !== null) actions.push(setOrderTriggerPrice(price));
  }
  if (shouldFulfillPrice(form, instrumentName)) {
    const price = getStartingPrice(instrument, ticker, initialPrice);
    if (price !== null) actions.push(setOrderPrice(price));
  }
  const minAmount = instrument.min_trade_amount;
  if (minAmount && shouldFulfillAmount(form, instrumentName)) {
    // With || an initialAmount of 0 also falls back to the minimum.
    actions.push(setOrderAmount(initialAmount || minAmount));
  }
  if (minAmount && shouldFulfillDisplayAmount(form, instrumentName)) {
    // A minimum of 10 gives a display amount of 1000.
    actions.push(setDisplayAmount(floatMultiply(100, minAmount)));
  }
  if (shouldFulfillTriggerOffset(form, instrumentName)) {
    actions.push(setOrderTriggerOffset(getStartingOffset(instrument, ticker)));
  }
  return actions;
}
