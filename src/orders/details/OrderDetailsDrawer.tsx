import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { OrderRecord } from '../../api-client/types/orders.ts';
import { Button } from '../../design-system/buttons/Button';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Icon } from '../../design-system/press/Icon';
import { Pressable } from '../../design-system/press/Pressable';
import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { useTicker } from '../../live/useTicker';
import { formatInstrumentName } from '../../model/instruments/formatInstrumentName.ts';
import { DirectionBadge } from '../../trading/orders/OrderDetails';
import { NestedOpenOrdersList } from '../cards/NestedOpenOrdersList';
import type { OrderWithTpsl } from '../linkedOrders';

interface OrderDetailsDrawerProps {
  instrumentName: string;
  direction: OrderRecord['direction'] | 'zero';
  isOpen: boolean;
  onDismiss: () => void;
  onEditPress?: () => void;
  onCancelPress?: () => void;
  /** Makes the name a link while the instrument trades */
  onGoToMarketPress?: (instrumentName: string) => void;
  /** The lines of the sheet */
  children: ReactNode;
  /** For its take profit and stop loss */
  order?: OrderWithTpsl;
}

/** The sheet about an order or a trade. It follows the instrument's ticker, so let it exist only while it is open. */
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
  const isTraded = useTicker(instrumentName)?.state === 'open';
  const name = formatInstrumentName(instrumentName);
  return (
    <BottomSheet isOpen={isOpen} onDismiss={onDismiss} aria-label={name} space={2}>
      <HStack space={1}>
        {direction !== 'zero' && <DirectionBadge direction={direction} />}
        {onGoToMarketPress && isTraded ? (
          <Pressable role="link" onPress={() => onGoToMarketPress(instrumentName)} style={styles.name}>
            <HStack space={0.5}>
              <Typography variant="h6" color={theme.color.primary[200]} style={styles.name}>
                {name}
              </Typography>
              <Icon name="arrowRedirect" size={16} color={theme.color.primary[200]} />
            </HStack>
          </Pressable>
        ) : (
          <Typography variant="h6" style={styles.name}>
            {name}
          </Typography>
        )}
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

const styles = StyleSheet.create({ name: { flexShrink: 1 }, button: { flex: 1 } });
