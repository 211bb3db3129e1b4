/*
 * Shows the details of a nested order in a bottom sheet, with a title made of the instrument's
 * short name and the order's purpose. The purpose is derived from the order type, and the kind of
 * order decides which list of details is used.
 */
import type { OrderRecord, OrderType } from '../../api-client/types/orders';
import { Button } from '../../design-system/buttons/Button';
import { BottomSheet, type BottomSheetProps } from '../../design-system/sheet/BottomSheet';
import { t } from '../../i18n/translate';
import { formatInstrumentName } from '../../model/instruments/formatInstrumentName';
import { isTriggerOrder } from '../../store/user/orderRules';
import { OrderDetails } from '../../trading/orders/OrderDetails';
import { OpenOrderDetails } from './OpenOrderDetails';
import { TriggerOrderDetails } from './TriggerOrderDetails';

/**
 * Types that aren't listed count as a stop loss, so trailing_stop does too, and a new
 * profit-taking type has to be added here.
 */
const TAKES_PROFIT: readonly OrderType[] = ['limit', 'take_limit', 'take_market'];

/** The details of a take profit or stop loss. */
export function NestedOrderDetailsDrawer({ order, ...props }: BottomSheetProps & { order: OrderRecord }) {
  const name = formatInstrumentName(order.instrument_name, { shrink: true });
  const purpose = TAKES_PROFIT.includes(order.order_type)
    ? t('NestedOrderDetailsDrawer.takeProfit')
    : t('NestedOrderDetailsDrawer.stopLoss');
  const Details = isTriggerOrder(order) ? TriggerOrderDetails : OpenOrderDetails;
  // The props come last, so a title or space from the caller replaces the one given here. The
  // button closes the sheet through the same onDismiss as the sheet itself.
  return (
    <BottomSheet title={`${name} ${purpose}`} space={1} {...props}>
      <Details order={order} />
      <OrderDetails orderSpec={order} withTitle={false} />
      <Button variant="secondary" onPress={props.onDismiss}>
        {t('NestedOrderDetailsDrawer.close')}
      </Button>
    </BottomSheet>
  );
}
