/*
 * Lists the orders nested in another order, each with its type and a button for its details. On a
 * card, the button asks the surrounding context to open the sheet. Elsewhere the item keeps its
 * own open flag and renders the drawer itself.
 */
import { useContext, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { OrderRecord } from '../../api-client/types/orders';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Icon } from '../../design-system/press/Icon';
import { Pressable } from '../../design-system/press/Pressable';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { ClippingView } from '../../platform/touch/ClippingView';
import { NestedOrderDetailsDrawer } from '../details/NestedOrderDetailsDrawer';
import { NestedOrderTypeInfo } from './NestedOrderTypeInfo';
import { OrderSheetsContext } from './OrderSheetsContext';

type Props = {
  orders: readonly OrderRecord[];
  /**
   * Hides the info buttons from screen readers and keyboards, which can't reach a button within another: they find them
   * in the card's sheet
   */
  isOnCard?: boolean;
};

/** The take profit and stop loss of an order. */
export const NestedOpenOrdersList = ({ orders, isOnCard }: Props) => (
  <ClippingView style={styles.list}>
    <VStack space={0.125}>
      {orders.map((order) => (
        <NestedOpenOrderItem key={order.order_id} order={order} isOnCard={isOnCard} />
      ))}
    </VStack>
  </ClippingView>
);

/**
 * The flag isOnCard switches two things that belong together: how the button presents itself to
 * assistive technology, and who renders the details.
 */
function NestedOpenOrderItem({ order, isOnCard }: { order: OrderRecord } & Pick<Props, 'isOnCard'>) {
  // On a card the sheet must be rendered outside the item, since it would otherwise vanish when
  // the card is unmounted. OrderSheets finds the order by its id, and searches nested orders too.
  const openSheet = useContext(OrderSheetsContext);
  // Stays false on a card, where a press goes to the context instead. The drawer is mounted only
  // while this is true, so closed rows don't run its code.
  const [isOpen, setIsOpen] = useState(false);
  return (
    <HStack space={1} justifyContent="space-between" style={styles.item}>
      <NestedOrderTypeInfo order={order} />
      <Pressable
        biggerHitbox
        {...(isOnCard
          ? { focusable: false, 'aria-hidden': true }
          : { role: 'button', 'aria-label': t('OrderDetails.orderSpecDetails') })}
        onPress={() => (isOnCard ? openSheet(order, 'nested') : setIsOpen(true))}
        testID={`order-info-${order.order_id}`}
      >
        <Icon name="informationCircle" size={16} color={theme.color.lightGray[80]} />
      </Pressable>
      {isOpen && <NestedOrderDetailsDrawer isOpen order={order} onDismiss={() => setIsOpen(false)} />}
    </HStack>
  );
}

/**
 * The radius sits on the list and the background on the items, so the corners of the block as a
 * whole are rounded and not those of each row.
 */
const styles = StyleSheet.create({
  list: { borderRadius: 4 },
  item: { paddingVertical: 6, paddingHorizontal: 12, backgroundColor: theme.color.darkGray[20] },
});
