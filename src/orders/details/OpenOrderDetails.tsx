import type { OrderRecord } from '../../api-client/types/orders.ts';
import { HStack } from '../../design-system/layout/HStack';
import { Numbergraphy } from '../../design-system/numbers/Numbergraphy';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes.ts';
import { getPriceAndSizeInfo } from '../../model/numbers/DecimalsAndSteps.ts';
import { stringWithDecimals } from '../../model/numbers/formatNumber.ts';
import { dayjs } from '../../platform/dates/dayjs';
import { getOrderSize } from '../../trading/orders/getOrderSize';
import { OrderDetailsDrawerRow } from '../../trading/orders/OrderDetailsDrawerRow';
import { orderTypeLabels, timeInForceLabels } from '../../trading/orders/orderLabels';

/** What there is to know about an open order, line by line. */
export function OpenOrderDetails({ order }: { order: OrderRecord }) {
  const { instrument_name, price, usd, implv, time_in_force, display_amount } = order;
  const parts = ZolvantTypes.splitInstrument(instrument_name);
  if (!parts) return null;
  const { priceDecimals, priceUnit, sizeDecimals } = getPriceAndSizeInfo(parts);
  const { filled, amount, unit, decimals } = getOrderSize(order);
  return (
    <>
      <OrderDetailsDrawerRow
        label={`${t('OpenOrderDetails.filled')} / ${t('OpenOrderDetails.amount')}`}
        ValueComponent={
          <HStack space={0.5}>
            <Numbergraphy value={filled} unit={unit} decimals={decimals} color={theme.color.lightGray[80]} />
            <Typography>/</Typography>
            <Numbergraphy value={amount} unit={unit} decimals={decimals} variant="body1Bold" />
          </HStack>
        }
      />
      {!!display_amount && (
        <OrderDetailsDrawerRow
          label={t('OpenOrderDetails.displayAmount')}
          value={stringWithDecimals(display_amount, sizeDecimals)}
        />
      )}
      {parts.isLinearOption && (
        <OrderDetailsDrawerRow
          label={t('OpenOrderDetails.baseAmount')}
          value={order.amount}
          unit={parts.base_currency}
          decimals={sizeDecimals}
        />
      )}
      <OrderDetailsDrawerRow
        label={t('OpenOrderDetails.price')}
        value={price === 'market_price' ? t('OpenOrderCard.marketPrice') : price}
        unit={priceUnit}
        decimals={priceDecimals}
      />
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
      <OrderDetailsDrawerRow label={t('OpenOrderDetails.initialMargin')} value={order.initial_margin ?? 0} />
      <OrderDetailsDrawerRow label={t('OpenOrderDetails.avgPrice')} value={order.average_price ?? 0} />
      <OrderDetailsDrawerRow label={t('OpenOrderDetails.orderId')} value={order.order_id} />
      <OrderDetailsDrawerRow
        label={t('OpenOrderDetails.date')}
        value={dayjs.utc(order.creation_timestamp).format('YYYY-MM-DD HH:mm:ss')}
      />
    </>
  );
}
