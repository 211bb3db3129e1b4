import type { OrderSpec } from '../../api-client/types/orders';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { isTriggerOrder } from '../../store/user/orderRules';
import { isCheckboxAvailable } from '../isCheckboxAvailable';
import type { FutureOrderFormState } from './futureOrderForm';

/** The order that the futures form holds. Flags that the form doesn't offer for this order stay out of it. */
export function getFutureOrderSpec(form: FutureOrderFormState, instrumentName: string): OrderSpec {
  const { orderType, orderTimeInForce } = form;
  const options = {
    orderType,
    timeInForce: orderTimeInForce,
    isFutureCombo: ZolvantTypes.isFutureComboInstrument(instrumentName),
  };
  const reduceOnly = isTriggerOrder(orderType) ? form.reduceOnlyTrigger : form.reduceOnly;
  const isIceberg = form.iceberg && isCheckboxAvailable('iceberg', options);
  return {
    instrument_name: instrumentName,
    time_in_force: orderTimeInForce,
    trigger_price: form.orderTriggerPrice ?? undefined,
    trigger_offset: form.orderTriggerOffset ?? undefined,
    trigger: form.orderTrigger,
    post_only: isCheckboxAvailable('postOnly', options) ? form.postOnly : undefined,
    reduce_only: ZolvantTypes.isSpotInstrument(instrumentName) ? false : reduceOnly,
    display_amount: isIceberg ? (form.displayAmount ?? undefined) : undefined,
    price: form.orderPrice ?? undefined,
    amount: form.orderAmount ?? 0,
    type: orderType,
  };
}
