/*
 * Shows the details of one order in a sheet, with one button that keeps the order and one that
 * cancels it. The instrument's name yields the price format and the order itself yields its size,
 * and the rows combine these with the order's fields. Cancelling goes through useCancelOrder,
 * whose busy flag disables both buttons and is passed on to the sheet.
 */
import { StyleSheet } from 'react-native';
import type { OrderRecord } from '../api-client/types/orders';
import { Button } from '../design-system/buttons/Button';
import { HStack } from '../design-system/layout/HStack';
import { BottomSheet } from '../design-system/sheet/BottomSheet';
import { t } from '../i18n/translate';
import { formatInstrumentName } from '../model/instruments/formatInstrumentName';
import { ZolvantTypes } from '../model/instruments/ZolvantTypes';
import { getPriceAndSizeInfo } from '../model/numbers/DecimalsAndSteps';
import { getOrderSize } from '../trading/orders/getOrderSize';
import { DirectionBadge } from '../trading/orders/OrderDetails';
import { OrderDetailsDrawerRow } from '../trading/orders/OrderDetailsDrawerRow';
import { getTriggerText } from '../trading/orders/orderLabels';
import { useCancelOrder } from './useCancelOrder';

interface CancelOrderDrawerProps {
  /** Key the sheet by the order's id, so that an open one never shows another order. */
  order: OrderRecord;
  isOpen: boolean;
  /**
   * Serves the keep button and the sheet's own dismissal, and is also handed to the cancel hook.
   */
  onDismiss: () => void;
}

/** Asks for confirmation before it cancels an order. */
export function CancelOrderDrawer({ order, isOpen, onDismiss }: CancelOrderDrawerProps) {
  const { order_id, instrument_name, price, trigger, trigger_price, trigger_offset, direction } = order;

  // Must stay above the early return, because React needs the same hooks in the same order on
  // every render. The order's id is bound here, so the button calls cancel without arguments.
  const [cancel, isBusy] = useCancelOrder(order_id, onDismiss);

  const parts = ZolvantTypes.splitInstrument(instrument_name);
  // Without the parts there is no price format, so nothing is rendered even while isOpen is true.
  if (!parts) return null;
  const { priceDecimals, priceUnit } = getPriceAndSizeInfo(parts);
  // The filled row depends on a check against undefined, so an order with 0 filled still shows it.
  // The trigger price is treated the same way, whereas a trigger offset of 0 leaves its row out.
  const size = getOrderSize(order);
  // Shared by the price, the trigger price and the trigger offset, which are all shown in the
  // instrument's price unit.
  const inPrice = { decimals: priceDecimals, unit: priceUnit };
  // Keeps the amount and the filled part in one unit with the same decimals, so that they can be
  // compared.
  const inSize = { decimals: size.decimals, unit: size.unit };

  return (
    <BottomSheet
      isOpen={isOpen}
      onDismiss={onDismiss}
      title={t('OpenOrderCancel.cancelOrder')}
      isBusy={isBusy}
      space={1}
    >
      <OrderDetailsDrawerRow label={t('OpenOrderCancel.instrument')} value={formatInstrumentName(instrument_name)} />
      <OrderDetailsDrawerRow label={t('OpenOrderCancel.amount')} value={size.amount} {...inSize} />
      {size.filled !== undefined && (
        <OrderDetailsDrawerRow label={t('OpenOrderCancel.filled')} value={size.filled} {...inSize} />
      )}
      <OrderDetailsDrawerRow
        label={t('OpenOrderCancel.price')}
        value={price === 'market_price' ? 0 : price}
        {...inPrice}
      />
      {trigger_price !== undefined && (
        <OrderDetailsDrawerRow label={t('TriggerOrderCancel.triggerPrice')} value={trigger_price} {...inPrice} />
      )}
      {trigger && <OrderDetailsDrawerRow label={t('TriggerOrderCancel.trigger')} value={getTriggerText(trigger)} />}
      {!!trigger_offset && (
        <OrderDetailsDrawerRow label={t('TriggerOrderCancel.triggerOffset')} value={trigger_offset} {...inPrice} />
      )}
      <OrderDetailsDrawerRow
        label={t('OpenOrderCancel.side')}
        ValueComponent={direction && <DirectionBadge direction={direction} />}
      />
      <HStack space={1} style={styles.buttons}>
        <Button variant="secondary" isDisabled={isBusy} onPress={onDismiss} style={styles.button}>
          {t('OpenOrderCancel.keepOrder')}
        </Button>
        <Button
          variant="error"
          isDisabled={isBusy}
          onPress={() => void cancel()}
          style={styles.button}
          testID="cancel-order"
        >
          {t('OpenOrderCancel.cancelOrder')}
        </Button>
      </HStack>
    </BottomSheet>
  );
}

/**
 * The equal flex gives both buttons the same share of the row's width.
 */
const styles = StyleSheet.create({ buttons: { marginTop: 16 }, button: { flex: 1 } });
