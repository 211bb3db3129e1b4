import { type ReactNode, useState } from 'react';
import { Screens, useAppNavigation } from '../../navigation/routes';
import { useAccountScopes } from '../../session/useAccountScopes';
import { isOtoco, isTriggerOrder } from '../../store/user/orderRules';
import { CancelOrderDrawer } from '../CancelOrderDrawer';
import { OrderDetailsDrawer } from '../details/OrderDetailsDrawer';
import type { OrderWithTpsl } from '../linkedOrders';
import { OrderCard } from '../OrderCard';
import { CardFooter } from './CardFooter';
import { NestedOpenOrdersList } from './NestedOpenOrdersList';

export interface UserOrderCardProps {
  order: OrderWithTpsl;
  /** For the screen of the order's own instrument */
  disableGoToMarketPress?: boolean;
}

interface Props extends UserOrderCardProps {
  /** The upper lines of the card */
  children: ReactNode;
  /** The lines of its sheet */
  details: ReactNode;
}

/** An order of the user's, with what can be done about it. */
export function UserOrderCard({ order, disableGoToMarketPress, children, details }: Props) {
  const navigation = useAppNavigation();
  const { trade } = useAccountScopes();
  // One at a time, and there only while it is open: a sheet follows the instrument's ticker
  const [sheet, setSheet] = useState<'details' | 'cancel'>();
  const dismiss = (gone: typeof sheet) => () => setSheet((shown) => (shown === gone ? undefined : shown));

  const mayWrite = trade.read && trade.write;
  const edit = () =>
    navigation.navigate(isTriggerOrder(order) ? Screens.EditTriggerOrder : Screens.EditOrder, { order });
  const actions = {
    onEditPress: mayWrite && !isOtoco(order) ? edit : undefined,
    onCancelPress: mayWrite ? () => setSheet('cancel') : undefined,
  };

  return (
    <>
      <OrderCard {...actions} onPress={() => setSheet('details')} testID={`order-card-${order.order_id}`}>
        {children}
        {order.nestedOrders && <NestedOpenOrdersList orders={order.nestedOrders} />}
        <CardFooter time={order.creation_timestamp} order={order} />
      </OrderCard>
      {sheet === 'details' && (
        <OrderDetailsDrawer
          {...actions}
          isOpen
          instrumentName={order.instrument_name}
          direction={order.direction}
          order={order}
          onDismiss={dismiss('details')}
          onGoToMarketPress={
            disableGoToMarketPress
              ? undefined
              : (instrumentName) => navigation.navigate(Screens.Instrument, { instrumentName })
          }
        >
          {details}
        </OrderDetailsDrawer>
      )}
      {sheet === 'cancel' && <CancelOrderDrawer isOpen order={order} onDismiss={dismiss('cancel')} />}
    </>
  );
}
