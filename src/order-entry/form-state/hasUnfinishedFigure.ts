import type { OrderSpec } from '../../api-client/types/orders';

/** Whether a field of the order's form is empty or unfinished. Such an order must not be sent. */
export const hasUnfinishedFigure = (order: Partial<OrderSpec>): boolean =>
  [order.amount, order.contracts, order.price, order.trigger_price, order.trigger_offset, order.display_amount].some(
    Number.isNaN,
  );
