/*
 * Translates the option form's state into an order. The form's order type mixes two things, how
 * the order executes and the unit of its price, and these are split into type and advanced.
 */
import type { OrderSpec } from '../../api-client/types/orders';
import type { ExtendedInstrumentRecord } from '../../model/instruments/ZolvantTypes';
import { floatMultiply } from '../../model/numbers/decimalArithmetic';
import { isCheckboxAvailable } from '../../trading/orders/isCheckboxAvailable';
import { getAdvanced } from './OptionOrderType';
import type { OptionsOrderFormState } from './optionsOrderForm';

/** The order that was entered in the option form, without flags that the form doesn't offer for it. */
export function getOptionOrderSpec(
  form: OptionsOrderFormState,
  instrumentName: string,
  instrument: ExtendedInstrumentRecord | null,
): OrderSpec {
  const { orderContracts, orderPrice, orderTimeInForce } = form;
  // Prices in dollars or volatility are still limit orders: 'usd' becomes type 'limit' with
  // advanced 'usd'.
  const type = form.orderType === 'market_limit' ? form.orderType : 'limit';
  const advanced = getAdvanced(form.orderType);
  const hasPostOnly = isCheckboxAvailable('postOnly', {
    orderType: type,
    timeInForce: orderTimeInForce,
    isOption: true,
    isAdvancedOptionOrderForm: !!advanced,
  });
  // Three contracts of size 10 give an amount of 30. A NaN price passes through ?? unchanged, so
  // hasUnfinishedFigure can still stop the order, while null becomes undefined.
  return {
    instrument_name: instrumentName,
    type,
    price: type === 'market_limit' ? 0 : (orderPrice ?? undefined),
    advanced,
    amount: floatMultiply(orderContracts, instrument?.contract_size || 1),
    contracts: orderContracts ?? undefined,
    time_in_force: orderTimeInForce,
    post_only: hasPostOnly ? form.postOnly : undefined,
    reduce_only: form.reduceOnly,
  };
}
