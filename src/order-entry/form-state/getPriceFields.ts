import type { OrderType } from '../../api-client/types/orders';
import { isMarketOrder, isTrailingOrder, isTriggerOrder } from '../../store/user/orderRules';

/** Which prices an order of this type has. */
export const getPriceFields = (type: OrderType) => ({
  hasPrice: !isMarketOrder(type) && !isTrailingOrder(type),
  hasTriggerPrice: isTriggerOrder(type) && !isTrailingOrder(type),
  hasTriggerOffset: isTrailingOrder(type),
});
