/*
 * Builds the slice actions that give an option form its first price and contract count. Both
 * figures come from the ticker and the instrument record unless the caller supplies its own, and
 * both are converted to what the form stores: the price to the unit of the order type, the amount
 * to contracts. The result is a list for the caller to dispatch.
 */
import type { ExtendedInstrumentRecord } from '../../model/instruments/ZolvantTypes';
import { getAmountInContracts } from '../../model/numbers/contracts';
import { convertOptionPrice } from './convertOptionPrice';
import { shouldFulfillAmount, shouldFulfillPrice } from './fillRules';
import { getOrderType } from './getOptionOrderSpec';
import { type OptionsOrderFormState, optionsOrderForm } from './optionsOrderForm';
import { getStartingPrice } from './startingFigures';

type Initial = { initialPrice?: number | null; initialAmount?: number | null };

const { setOrderContracts, setOrderPrice } = optionsOrderForm.actions;

/** What fills the empty fields of the option form. None when there is nothing to fill, or nothing to fill it with. */
export function getOptionFillActions(
  form: OptionsOrderFormState,
  instrumentName: string,
  instrument: ExtendedInstrumentRecord | null,
  { initialPrice, initialAmount }: Initial = {},
) {
  const { tickerData, orderType, orderPrice, orderContracts } = form;
  if (!tickerData || !instrument) return [];
  const actions = [];
  if (shouldFulfillPrice({ tickerData, orderPrice, orderType: getOrderType(orderType) }, instrumentName)) {
    const start = getStartingPrice(instrument, tickerData, { initialPrice });
    const price =
      orderType === 'limit'
        ? start
        : convertOptionPrice({ tickerData, orderType: 'limit', orderPrice: start }, orderType, instrument);
    // Null means that no price is known yet, so the field stays empty for a later ticker.
    if (price !== null) actions.push(setOrderPrice(price));
  }
  const amount = initialAmount || instrument.min_trade_amount;
  // The rule is shared with the futures form and expects orderAmount, so the contracts are passed
  // under that name.
  if (amount && shouldFulfillAmount({ tickerData, orderAmount: orderContracts }, instrumentName)) {
    actions.push(setOrderContracts(getAmountInContracts(instrumentName, amount)));
  }
  return actions;
}
