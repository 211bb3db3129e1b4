/*
 * Lists a trigger order entry's figures as label and value rows, with a close button at the end.
 * Units and decimals are worked out first, from the instrument's parts for prices and from
 * `getOrderSize` for the amount. The entry's state feeds two rows: one says whether the order was
 * cancelled or triggered, the other shows the state itself.
 */
import { OrderState } from '../../api-client/types/enums';
import type { TriggerOrderHistoryEntry } from '../../api-client/types/orders';
import { Button } from '../../design-system/buttons/Button';
import { t } from '../../i18n/translate';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { getPriceAndSizeInfo } from '../../model/numbers/DecimalsAndSteps';
import { formatUtcTime } from '../../trading/orders/formatUtcTime';
import { getOrderSize } from '../../trading/orders/getOrderSize';
import { OrderDetailsDrawerRow } from '../../trading/orders/OrderDetailsDrawerRow';
import { getTriggerText, orderTypeLabels } from '../../trading/orders/orderLabels';
import { getExtractedOrderState } from './getExtractedOrderState';

type Props = { order: TriggerOrderHistoryEntry; onClosePress: () => void };

/** The details of a past trigger order, line by line. */
export function TriggerOrderHistoryDetails({ order, onClosePress }: Props) {
  // `order_state` may carry a detail after a colon. The status row keeps it and changes only the
  // case: "rejected:amount_too_small" is shown as "Rejected:amount_too_small". The row for
  // `trigger_order_id` is left out when there is no such ID.
  const { instrument_name, price, order_state, trigger_order_id } = order;
  const parts = ZolvantTypes.splitInstrument(instrument_name);
  // The rows need the instrument's units, so an invalid name renders nothing, the close button
  // included.
  if (!parts) return null;
  const { priceUnit, priceDecimals } = getPriceAndSizeInfo(parts);
  // The amount's unit and decimals can differ from those of the price, so they are kept apart from
  // `inPrice`.
  const { amount, unit, decimals } = getOrderSize(order);
  // Used for price, trigger price and trigger offset, as the offset is a distance between prices.
  // A market order's price row gets a translated text in place of the number, with the same unit
  // and decimals passed along.
  const inPrice = { unit: priceUnit, decimals: priceDecimals };
  // Compares the state without its detail, so that a cancelled order with a reason after the colon
  // still counts as cancelled. Any other state makes the action row show the trigger order text.
  const isCancelled = getExtractedOrderState(order_state) === OrderState.cancelled;
  return (
    <>
      <OrderDetailsDrawerRow
        label={t('TriggerOrderHistoryDetails.amount')}
        value={amount}
        unit={unit}
        decimals={decimals}
      />
      <OrderDetailsDrawerRow
        label={t('TriggerOrderHistoryDetails.price')}
        value={price === 'market_price' ? t('TriggerOrderHistoryDetails.marketPrice') : price}
        {...inPrice}
      />
      <OrderDetailsDrawerRow
        label={t('TriggerOrderHistoryDetails.triggerPrice')}
        value={order.trigger_price}
        {...inPrice}
      />
      <OrderDetailsDrawerRow label={t('TriggerOrderHistoryDetails.type')} value={orderTypeLabels[order.order_type]} />
      <OrderDetailsDrawerRow
        label={t('TriggerOrderHistoryDetails.triggerOffset')}
        value={order.trigger_offset}
        {...inPrice}
      />
      <OrderDetailsDrawerRow label={t('TriggerOrderHistoryDetails.trigger')} value={getTriggerText(order.trigger)} />
      <OrderDetailsDrawerRow
        label={t('TriggerOrderHistoryDetails.action')}
        value={t(isCancelled ? 'TriggerOrderHistoryDetails.cancelled' : 'TriggerOrderHistoryDetails.triggerOrder')}
      />
      <OrderDetailsDrawerRow
        label={t('TriggerOrderHistoryDetails.status')}
        value={order_state.charAt(0).toUpperCase() + order_state.slice(1).toLowerCase()}
      />
      {trigger_order_id && (
        <OrderDetailsDrawerRow label={t('TriggerOrderHistoryDetails.orderId')} value={trigger_order_id} />
      )}
      <OrderDetailsDrawerRow label={t('TriggerOrderHistoryDetails.date')} value={formatUtcTime(order.timestamp)} />
      <OrderDetailsDrawerRow
        label={t('TriggerOrderHistoryDetails.lastUpdate')}
        value={formatUtcTime(order.last_update_timestamp)}
      />
      <Button variant="secondary" onPress={onClosePress}>
        {t('TriggerOrderHistoryDetails.close')}
      </Button>
    </>
  );
}
