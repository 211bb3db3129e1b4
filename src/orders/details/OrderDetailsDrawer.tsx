/*
 * Lays out the sheet for an order or a trade: a heading with direction and instrument, the
 * caller's rows, nested orders if there are some, and the buttons. It holds no state and makes no
 * decisions about permissions. What appears depends only on the props, so the caller decides
 * whether the sheet is open and which actions it offers.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { OrderRecord } from '../../api-client/types/orders';
import { Button } from '../../design-system/buttons/Button';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { t } from '../../i18n/translate';
import { formatInstrumentName } from '../../model/instruments/formatInstrumentName';
import { InstrumentLink } from '../../trading/cards/InstrumentLink';
import { DirectionBadge } from '../../trading/orders/OrderDetails';
import { NestedOpenOrdersList } from '../cards/NestedOpenOrdersList';
import type { OrderWithTpsl } from '../linkedOrders';

interface OrderDetailsDrawerProps {
  instrumentName: string;
  /**
   * With 'zero' the heading has no direction badge.
   */
  direction: OrderRecord['direction'] | 'zero';
  isOpen: boolean;
  onDismiss: () => void;
  /**
   * Leaving out this handler leaves out the edit button, and the same goes for cancelling. Without
   * both, the row of buttons isn't rendered either.
   */
  onEditPress?: () => void;
  onCancelPress?: () => void;
  /** Makes the name a link while the instrument is open for trading */
  onGoToMarketPress?: (instrumentName: string) => void;
  /** The lines of the sheet */
  children: ReactNode;
  /** Adds its take profit and stop loss */
  order?: OrderWithTpsl;
}

/** The sheet about an order or a trade. */
export function OrderDetailsDrawer({
  instrumentName,
  direction,
  isOpen,
  onDismiss,
  onEditPress,
  onCancelPress,
  onGoToMarketPress,
  children,
  order,
}: OrderDetailsDrawerProps) {
  // The sheet has no visible title of its own, so the formatted instrument name serves as its
  // label for screen readers.
  return (
    <BottomSheet isOpen={isOpen} onDismiss={onDismiss} aria-label={formatInstrumentName(instrumentName)} space={2}>
      <HStack space={1}>
        {direction !== 'zero' && <DirectionBadge direction={direction} />}
        <InstrumentLink instrumentName={instrumentName} onPress={onGoToMarketPress} />
      </HStack>
      <VStack space={1}>{children}</VStack>
      {order?.nestedOrders && <NestedOpenOrdersList orders={order.nestedOrders} />}
      {(onEditPress || onCancelPress) && (
        <HStack space={1}>
          {onEditPress && (
            <Button variant="secondary" onPress={onEditPress} style={styles.button}>
              {t('OrderDetailsDrawer.edit')}
            </Button>
          )}
          {onCancelPress && (
            <Button variant="error" onPress={onCancelPress} style={styles.button}>
              {t('OrderDetailsDrawer.cancelOrder')}
            </Button>
          )}
        </HStack>
      )}
    </BottomSheet>
  );
}

/**
 * Two buttons share the width equally, and a single one fills the row.
 */
const styles = StyleSheet.create({ button: { flex: 1 } });
