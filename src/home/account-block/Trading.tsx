/*
 * Lays out four card buttons in a row, each opening its own screen. The buttons get only a press
 * handler from here and find their own figures, so this row never passes counts down. An account
 * without the right to read trades gets no row at all.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { Screens, useAppNavigation } from '../../navigation/routes';
import { useAccountScopes } from '../../session/useAccountScopes';
import { OpenOrdersCount } from './OpenOrdersCount';
import { OrderHistoryCardButton } from './OrderHistoryCardButton';
import { PositionsCount } from './PositionsCount';
import { TradeHistoryCount } from './TradeHistoryCount';

/** Buttons that open the user's positions, orders and trades. */
export const Trading = memo(function Trading() {
  const navigation = useAppNavigation();
  const { trade } = useAccountScopes();
  // Stays below both hooks, as React needs the same hooks in each render even if the scope
  // changes.
  if (!trade.read) return null;

  return (
    <HStack space={1} alignItems="stretch" style={styles.row}>
      <PositionsCount onPress={() => navigation.navigate(Screens.Positions)} />
      <OpenOrdersCount onPress={() => navigation.navigate(Screens.OpenOrders)} />
      <TradeHistoryCount onPress={() => navigation.navigate(Screens.TradeHistory)} />
      <OrderHistoryCardButton onPress={() => navigation.navigate(Screens.OrderHistory)} />
    </HStack>
  );
});

const styles = StyleSheet.create({ row: { paddingHorizontal: 16 } });
