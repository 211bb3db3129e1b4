import type { OrderType, TimeInForce } from '../../api-client/types/orders';
import { isMarketOrder, isTrailingOrder } from '../../store/user/orderRules';

export type OrderFlag = 'reduceOnly' | 'postOnly' | 'iceberg';

type Form = {
  orderType: OrderType;
  timeInForce: TimeInForce;
  isOption?: boolean;
  isFutureCombo?: boolean;
  /** The option form with prices in dollars or as implied volatility */
  isAdvancedOptionOrderForm?: boolean;
};

/** Whether an order form offers the flag. An order is sent only with flags that its form offers. */
export function isCheckboxAvailable(flag: OrderFlag, form: Form): boolean {
  const { orderType, timeInForce, isOption, isFutureCombo, isAdvancedOptionOrderForm } = form;
  if (flag === 'reduceOnly') return true;
  const mayRest = timeInForce === 'good_til_cancelled' || timeInForce === 'good_til_day';
  if (!mayRest || isTrailingOrder(orderType)) return false;
  if (flag === 'postOnly') return !isMarketOrder(orderType) && !isAdvancedOptionOrderForm;
  return (!isMarketOrder(orderType) || orderType === 'market_limit') && !isOption && !isFutureCombo;
}
