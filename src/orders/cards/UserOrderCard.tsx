import { type ComponentType, memo, useContext } from 'react';
import { shallowEqual } from 'react-redux';
import type { OrderRecord } from '../../api-client/types/orders';
import type { OrderWithTpsl } from '../linkedOrders';
import { OrderCard } from '../OrderCard';
import { CardFooter } from './CardFooter';
import { NestedOpenOrdersList } from './NestedOpenOrdersList';
import { OrderSheetsContext } from './OrderSheetsContext';
import { useCardActions } from './useCardActions';

export interface UserOrderCardProps {
  order: OrderWithTpsl;
}

interface Props extends UserOrderCardProps {
  /** The upper lines of the card */
  Lines: ComponentType<{ order: OrderRecord }>;
}

/** The card of an open or trigger order, with its swipe actions. The `OrderSheets` around it renders its sheets. */
export const UserOrderCard = memo(function UserOrderCard({ order, Lines }: Props) {
  const openSheet = useContext(OrderSheetsContext);
  return (
    <OrderCard
      {...useCardActions(order)}
      onPress={() => openSheet(order, 'details')}
      testID={`order-card-${order.order_id}`}
    >
      <Lines order={order} />
      {order.nestedOrders && <NestedOpenOrdersList isOnCard orders={order.nestedOrders} />}
      <CardFooter time={order.creation_timestamp} order={order} />
    </OrderCard>
  );
}, looksTheSame);

/** Ignores the margins: those of all orders arrive together, after the orders, and show only in the sheets. */
function looksTheSame({ order: before, ...props }: Props, { order, ...nextProps }: Props): boolean {
  return (
    shallowEqual(props, nextProps) && shallowEqual({ ...before, initial_margin: 0 }, { ...order, initial_margin: 0 })
  );
}
