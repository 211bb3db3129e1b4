/*
 * Lists the details of an open order as label and value rows, starting with the size and price
 * rows that it shares with past orders. The instrument name is split first, because it decides the
 * decimals of the display amount and whether the option rows apply. The remaining rows come
 * straight from the order's own fields.
 */
import type { OrderRecord } from '../../api-client/types/orders';
import { t } from '../../i18n/translate';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { getPriceAndSizeInfo } from '../../model/numbers/DecimalsAndSteps';
import { formatSigned } from '../../model/numbers/formatNumber';
import { formatUtcTime } from '../../trading/orders/formatUtcTime';
import { OrderDetailsDrawerRow } from '../../trading/orders/OrderDetailsDrawerRow';
import { orderTypeLabels, timeInForceLabels } from '../../trading/orders/orderLabels';
import { SizeAndPriceRows } from './SizeAndPriceRows';

/** The details of an open order, line by line. */
export function OpenOrderDetails({ order }: { order: OrderRecord }) {
  const { instrument_name, usd, implv, time_in_force, display_amount } = order;
  const parts = ZolvantTypes.splitInstrument(instrument_name);
  // Without the parts there are no decimals or units to format with, so nothing is shown for a
  // name that can't be split.
  if (!parts) return null;
  // The double negations matter: with a plain && a figure of 0 would itself be rendered, as a
  // stray 0 outside a row. The USD and volatility rows are for options only, and an order without
  // an average price shows 0.
  return (
    <>
      <SizeAndPriceRows order={order} texts="OpenOrderDetails">
        {!!display_amount && (
          <OrderDetailsDrawerRow
            label={t('OpenOrderDetails.displayAmount')}
            value={formatSigned(display_amount, getPriceAndSizeInfo(parts).sizeDecimals)}
          />
        )}
      </SizeAndPriceRows>
      {parts.isOption && !!usd && (
        <OrderDetailsDrawerRow label={t('OpenOrderDetails.usd')} value={usd} unit="USD" decimals={2} />
      )}
      {parts.isOption && !!implv && (
        <OrderDetailsDrawerRow label={t('OpenOrderDetails.iv')} value={implv} unit="%" decimals={1} />
      )}
      <OrderDetailsDrawerRow label={t('OpenOrderDetails.type')} value={orderTypeLabels[order.order_type]} />
      <OrderDetailsDrawerRow
        label={t('OpenOrderDetails.timeInForce')}
        value={time_in_force && timeInForceLabels[time_in_force]}
      />
      <OrderDetailsDrawerRow label={t('OpenOrderDetails.initialMargin')} value={order.initial_margin} />
      <OrderDetailsDrawerRow label={t('OpenOrderDetails.avgPrice')} value={order.average_price ?? 0} />
      <OrderDetailsDrawerRow label={t('OpenOrderDetails.orderId')} value={order.order_id} />
      <OrderDetailsDrawerRow label={t('OpenOrderDetails.date')} value={formatUtcTime(order.creation_timestamp)} />
    </>
  );
}
