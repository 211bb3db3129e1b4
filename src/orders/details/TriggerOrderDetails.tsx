/*
 * Lists the details of an order that waits for a trigger, as label and value rows. The size comes
 * with its own unit and decimals, while the price, the trigger price and the offset share those of
 * the instrument's price. Rows for type, trigger, time in force, id and date follow.
 */
import type { OrderRecord } from '../../api-client/types/orders';
import { t } from '../../i18n/translate';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { getPriceAndSizeInfo } from '../../model/numbers/DecimalsAndSteps';
import { formatUtcTime } from '../../trading/orders/formatUtcTime';
import { getOrderSize } from '../../trading/orders/getOrderSize';
import { OrderDetailsDrawerRow } from '../../trading/orders/OrderDetailsDrawerRow';
import { getTriggerText, orderTypeLabels, timeInForceLabels } from '../../trading/orders/orderLabels';

/** The details of a trigger order, line by line. */
export function TriggerOrderDetails({ order }: { order: OrderRecord }) {
  const { instrument_name, price, trigger, trigger_price, trigger_offset, time_in_force } = order;
  const parts = ZolvantTypes.splitInstrument(instrument_name);
  // A name that can't be split gives no price unit or decimals, so nothing is rendered.
  if (!parts) return null;
  const { priceDecimals, priceUnit } = getPriceAndSizeInfo(parts);
  // Spread into the three price rows, so that they can't differ in unit or decimals.
  const inPrice = { unit: priceUnit, decimals: priceDecimals };
  // The size isn't read from the order's amount directly, as its unit and decimals have to match
  // the figure shown.
  const { amount, unit, decimals } = getOrderSize(order);
  // The offset row appears only for an offset other than 0, while the trigger price row is
  // rendered for each order.
  return (
    <>
      <OrderDetailsDrawerRow label={t('TriggerOrderDetails.amount')} value={amount} unit={unit} decimals={decimals} />
      <OrderDetailsDrawerRow
        label={t('TriggerOrderDetails.price')}
        value={price === 'market_price' ? t('TriggerOrderDetails.marketPrice') : price}
        {...inPrice}
      />
      <OrderDetailsDrawerRow label={t('TriggerOrderDetails.triggerPrice')} value={trigger_price} {...inPrice} />
      {!!trigger_offset && (
        <OrderDetailsDrawerRow label={t('TriggerOrderDetails.triggerOffset')} value={trigger_offset} {...inPrice} />
      )}
      <OrderDetailsDrawerRow label={t('TriggerOrderDetails.trigger')} value={getTriggerText(trigger)} />
      <OrderDetailsDrawerRow label={t('TriggerOrderDetails.type')} value={orderTypeLabels[order.order_type]} />
      <OrderDetailsDrawerRow
        label={t('TriggerOrderDetails.timeInForce')}
        value={time_in_force && timeInForceLabels[time_in_force]}
      />
      <OrderDetailsDrawerRow label={t('TriggerOrderDetails.orderId')} value={order.order_id} />
      <OrderDetailsDrawerRow label={t('TriggerOrderDetails.date')} value={formatUtcTime(order.creation_timestamp)} />
    </>
  );
}
