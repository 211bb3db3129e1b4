import { type PropsWithChildren, useCallback, useState } from 'react';
import { Screens, useAppNavigation } from '../navigation/routes';
import { isTriggerOrder } from '../store/user/orderRules';
import { CancelOrderDrawer } from './CancelOrderDrawer';
import { type OrderSheet, OrderSheetsContext } from './cards/OrderSheetsContext';
import { useCardActions } from './cards/useCardActions';
import { OpenOrderDetails } from './details/OpenOrderDetails';
import { OrderDetailsDrawer } from './details/OrderDetailsDrawer';
import { TriggerOrderDetails } from './details/TriggerOrderDetails';
import type { OrderWithTpsl } from './linkedOrders';

interface OrderSheetsProps extends PropsWithChildren {
  /** Of the list, whether they have a card at the moment or not */
  orders: readonly OrderWithTpsl[];
  /** For the screen of the orders' own instrument */
  disableGoToMarketPress?: boolean;
}

/**
 * Holds the sheets of the order cards inside. A sheet lives as long as its order, and the card may go before: new orders
 * push it out of the list.
 */
export function OrderSheets({ orders, disableGoToMarketPress, children }: OrderSheetsProps) {
  // One at a time, and there only while it is open: a sheet follows the instrument's ticker
  const [shown, setShown] = useState<{ id: string; sheet: OrderSheet }>();
  const open = useCallback(({ order_id: id }: OrderWithTpsl, sheet: OrderSheet) => setShown({ id, sheet }), []);
  const order = orders.find(({ order_id }) => order_id === shown?.id);
  // The next one may have opened while this one slid away
  const dismiss = () => setShown((present) => (present === shown ? undefined : present));

  const sheet = { isOpen: true, onDismiss: dismiss };
  return (
    <OrderSheetsContext value={open}>
      {children}
      {/* An open sheet must never turn to another order */}
      {order && shown?.sheet === 'details' && (
        <DetailsSheet key={order.order_id} order={order} disableGoToMarketPress={disableGoToMarketPress} {...sheet} />
      )}
      {order && shown?.sheet === 'cancel' && <CancelOrderDrawer key={order.order_id} order={order} {...sheet} />}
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
