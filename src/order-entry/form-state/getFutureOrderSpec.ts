import type { OrderSpec } from '../../api-client/types/orders';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { isTriggerOrder } from '../../store/user/orderRules';
import { isCheckboxAvailable } from '../../trading/orders/isCheckboxAvailable';
import type { FutureOrderFormState } from './futureOrderForm';
import { getPriceFields } from './getPriceFields';

/** The order that was entered in the futures form. Leaves out fields and flags that the form doesn't show. */
export function getFutureOrderSpec(form: FutureOrderFormState, instrumentName: string): OrderSpec {
  const { orderType, orderTimeInForce } = form;
  const options = {
    orderType,
    timeInForce: orderTimeInForce,
    isFutureCombo: ZolvantTypes.isFutureComboInstrument(instrumentName),
  };
  const { hasPrice, hasTriggerPrice, hasTriggerOffset } = getPriceFields(orderType);
  const reduceOnly = isTriggerOrder(orderType) ? form.reduceOnlyTrigger : form.reduceOnly;
  const isIceberg = form.iceberg && isCheckboxAvailable('iceberg', options);
  return {
    instrument_name: instrumentName,
    time_in_force: orderTimeInForce,
    trigger_price: hasTriggerPrice ? (form.orderTriggerPrice ?? undefined) : undefined,
    trigger_offset: hasTriggerOffset ? (form.orderTriggerOffset ?? undefined) : undefined,
    trigger: form.orderTrigger,
    post_only: isCheckboxAvailable('postOnly', options) ? form.postOnly : undefined,
    reduce_only: ZolvantTypes.isSpotInstrument(instrumentName) ? false : reduceOnly,
    // NaN blocks the order while there is no display amount: the book would show the whole order, or nothing of it
    display_amount: isIceberg ? form.displayAmount || Number.NaN : undefined,
    price: hasPrice ? (form.orderPrice ?? undefined) : undefined,
    amount: form.orderAmount ?? 0,
    type: orderType,
  };
}
