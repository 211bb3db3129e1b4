import { type PropsWithChildren, useCallback, useState } from 'react';
import { Screens, useAppNavigation } from '../navigation/routes';
import { isTriggerOrder } from '../store/user/orderRules';
import { CancelOrderDrawer } from './CancelOrderDrawer';
import { type OrderSheet, OrderSheetsContext } from './cards/OrderSheetsContext';
import { useCardActions } from './cards/useCardActions';
import { NestedOrderDetailsDrawer } from './details/NestedOrderDetailsDrawer';
import { OpenOrderDetails } from './details/OpenOrderDetails';
import { OrderDetailsDrawer } from './details/OrderDetailsDrawer';
import { TriggerOrderDetails } from './details/TriggerOrderDetails';
import type { OrderWithTpsl } from './linkedOrders';

interface OrderSheetsProps extends PropsWithChildren {
  /** All orders of the list, including those whose cards aren't rendered */
  orders: readonly OrderWithTpsl[];
  /** Set on the screen of the orders' own instrument */
  disableGoToMarketPress?: boolean;
}

/**
 * Renders the sheets of the order cards inside it. A sheet must stay open as long as its order exists, but the card may
 * be unmounted before: new orders push it out of view.
 */
export function OrderSheets({ orders, disableGoToMarketPress, children }: OrderSheetsProps) {
  // One at a time, and mounted only while it is open: a sheet subscribes to the instrument's ticker
  const [shown, setShown] = useState<{ id: string; sheet: OrderSheet }>();
  const open = useCallback(({ order_id: id }: OrderWithTpsl, sheet: OrderSheet) => setShown({ id, sheet }), []);
  const order =
    shown &&
    orders.flatMap((listed) => [listed, ...(listed.nestedOrders ?? [])]).find(({ order_id }) => order_id === shown.id);
  // The next sheet may have opened while this one slid out
  const dismiss = () => setShown((present) => (present === shown ? undefined : present));

  const sheet = { isOpen: true, onDismiss: dismiss };
  return (
    <OrderSheetsContext value={open}>
      {children}
      {/* Keyed, so that an open sheet never shows another order */}
      {order && shown?.sheet === 'details' && (
        <DetailsSheet key={order.order_id} order={order} disableGoToMarketPress={disableGoToMarketPress} {...sheet} />
      )}
      {order && shown?.sheet === 'cancel' && <CancelOrderDrawer key={order.order_id} order={order} {...sheet} />}
      {order && shown?.sheet === 'nested' && <NestedOrderDetailsDrawer key={order.order_id} order={order} {...sheet} />}
    </OrderSheetsContext>
  );
}

interface DetailsSheetProps extends Pick<OrderSheetsProps, 'disableGoToMarketPress'> {
  order: OrderWithTpsl;
  isOpen: boolean;
  onDismiss: () => void;
}

function DetailsSheet({ disableGoToMarketPress, ...props }: DetailsSheetProps) {
  const { order } = props;
  const navigation = useAppNavigation();
  const Details = isTriggerOrder(order) ? TriggerOrderDetails : OpenOrderDetails;
  return (
    <OrderDetailsDrawer
      {...props}
      {...useCardActions(order)}
      instrumentName={order.instrument_name}
      direction={order.direction}
      onGoToMarketPress={
        disableGoToMarketPress
          ? undefined
          : (instrumentName) => navigation.navigate(Screens.Instrument, { instrumentName })
      }
    >
      <Details order={order} />
    </OrderDetailsDrawer>
  );
}
