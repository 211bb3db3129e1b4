/*
 * Works out which swipe actions a card offers, from the account's trade scopes and the kind of
 * order. Editing navigates to a screen, while cancelling opens a sheet through the context.
 */
import { useContext } from 'react';
import { Screens, useAppNavigation } from '../../navigation/routes';
import { useAccountScopes } from '../../session/useAccountScopes';
import { isOtoco, isTriggerOrder } from '../../store/user/orderRules';
import type { OrderWithTpsl } from '../linkedOrders';
import { OrderSheetsContext } from './OrderSheetsContext';

/** The actions that the user may take on an order. */
export function useCardActions(order: OrderWithTpsl) {
  const navigation = useAppNavigation();
  const openSheet = useContext(OrderSheetsContext);
  const { trade } = useAccountScopes();
  const mayWrite = trade.read && trade.write;
  const edit = () =>
    navigation.navigate(isTriggerOrder(order) ? Screens.EditTriggerOrder : Screens.EditOrder, { order });
  // An undefined handler means that the action isn't available. An OTOCO order can be cancelled
  // but not edited.
  return {
    onEditPress: mayWrite && !isOtoco(order) ? edit : undefined,
    onCancelPress: mayWrite ? () => openSheet(order, 'cancel') : undefined,
  };
}
