import { type ComponentType, memo, type ReactNode, useState } from 'react';
import { shallowEqual } from 'react-redux';
import type { OrderRecord } from '../../api-client/types/orders.ts';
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

type Sheet = 'details' | 'cancel';

interface Props extends UserOrderCardProps {
  /** The upper lines of the card */
  Lines: ComponentType<{ order: OrderRecord }>;
  /** The lines of its sheet */
  details: ReactNode;
}

/** An order of the user's, with what can be done about it. */
export function UserOrderCard({ order, disableGoToMarketPress, Lines, details }: Props) {
  const navigation = useAppNavigation();
  // One at a time, and there only while it is open: a sheet follows the instrument's ticker
  const [sheet, setSheet] = useState<Sheet>();
  const dismiss = (gone: typeof sheet) => () => setSheet((shown) => (shown === gone ? undefined : shown));

  const actions = useOrderActions(order, setSheet);

  return (
    <>
      <Face order={order} Lines={Lines} open={setSheet} />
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

interface FaceProps extends Pick<Props, 'order' | 'Lines'> {
  open: (sheet: Sheet) => void;
}

const Face = memo(function Face({ order, Lines, open }: FaceProps) {
  return (
    <OrderCard
      {...useOrderActions(order, open)}
      onPress={() => open('details')}
      testID={`order-card-${order.order_id}`}
    >
      <Lines order={order} />
      {order.nestedOrders && <NestedOpenOrdersList isOnCard orders={order.nestedOrders} />}
      <CardFooter time={order.creation_timestamp} order={order} />
    </OrderCard>
  );
}, looksTheSame);

/** The margins of all orders come at once, after the orders, and show only in their sheets. */
function looksTheSame({ order: before, ...props }: FaceProps, { order, ...nextProps }: FaceProps): boolean {
  return (
    shallowEqual(props, nextProps) && shallowEqual({ ...before, initial_margin: 0 }, { ...order, initial_margin: 0 })
  );
}

function useOrderActions(order: OrderWithTpsl, open: (sheet: Sheet) => void) {
  const navigation = useAppNavigation();
  const { trade } = useAccountScopes();
  const mayWrite = trade.read && trade.write;
  const edit = () =>
    navigation.navigate(isTriggerOrder(order) ? Screens.EditTriggerOrder : Screens.EditOrder, { order });
  return {
    onEditPress: mayWrite && !isOtoco(order) ? edit : undefined,
    onCancelPress: mayWrite ? () => open('cancel') : undefined,
  };
}
