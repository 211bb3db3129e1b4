/*
 * Lists a past order's figures as label and value rows, with a close button at the end. The
 * instrument name is split first, because its parts decide the unit and decimals of the average
 * price and whether the volatility row applies. Size and price come from a shared component, which
 * takes its labels from this component's texts.
 */
import type { OrderRecord } from '../../api-client/types/orders';
import { Button } from '../../design-system/buttons/Button';
import { t } from '../../i18n/translate';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { getPriceAndSizeInfo } from '../../model/numbers/DecimalsAndSteps';
import { formatUtcTime } from '../../trading/orders/formatUtcTime';
import { OrderDetailsDrawerRow } from '../../trading/orders/OrderDetailsDrawerRow';
import { orderTypeLabels, timeInForceLabels } from '../../trading/orders/orderLabels';
import { SizeAndPriceRows } from '../details/SizeAndPriceRows';

/** The details of a past order, line by line. */
export function OrderHistoryDetails({ order, onClosePress }: { order: OrderRecord; onClosePress: () => void }) {
  // `implv` gets a row only for options and only if it isn't 0 or missing. `time_in_force` may be
  // missing too, and then its row stays but has no label to show.
  const { instrument_name, implv, time_in_force } = order;
  const parts = ZolvantTypes.splitInstrument(instrument_name);
  // This leaves out the close button as well, so whatever holds the details needs its own way to
  // close.
  if (!parts) return null;
  const { priceUnit, priceDecimals } = getPriceAndSizeInfo(parts);
  return (
    <>
      <SizeAndPriceRows order={order} texts="OrderHistoryDetails" />
      <OrderDetailsDrawerRow label={t('OrderHistoryDetails.type')} value={orderTypeLabels[order.order_type]} />
      <OrderDetailsDrawerRow
        label={t('OrderHistoryDetails.timeInForce')}
        value={time_in_force && timeInForceLabels[time_in_force]}
      />
      {parts.isOption && !!implv && (
        <OrderDetailsDrawerRow label={t('OrderHistoryDetails.iv_percent')} value={implv} decimals={1} />
      )}
      <OrderDetailsDrawerRow
        label={t('OrderHistoryDetails.avgPrice')}
        value={order.average_price}
        unit={priceUnit}
        decimals={priceDecimals}
      />
      <OrderDetailsDrawerRow label={t('OrderHistoryDetails.tradeId')} value={order.order_id} />
      <OrderDetailsDrawerRow label={t('OrderHistoryDetails.date')} value={formatUtcTime(order.creation_timestamp)} />
      <Button variant="secondary" onPress={onClosePress}>
        {t('OrderHistoryDetails.close')}
      </Button>
    </>
  );
}
