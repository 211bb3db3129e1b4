/*
 * Turns the fields of an order, form or trade into a wrapping row of badges. The type comes first,
 * then the pricing unit, the plain flags, liquidation and direction. Fields that are missing or
 * falsy add no badge, which is why partial data will do. Labels come from `orderLabels` or
 * straight from `t`, and are looked up while rendering.
 */
import type { OrderRecord, OrderSpec } from '../../api-client/types/orders';
import { HStack } from '../../design-system/layout/HStack';
import { Badge } from '../../design-system/status/Badge';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { directionLabels, orderTypeLabels, timeInForceLabels } from './orderLabels';

/** The fields that decide on the badges: those of an order, an order form or a trade. */
export type DescribedOrder = Partial<
  Pick<
    OrderRecord,
    | 'order_type'
    | 'original_order_type'
    | 'advanced'
    | 'trigger_price'
    | 'time_in_force'
    | 'reduce_only'
    | 'post_only'
    | 'mmp'
    | 'display_amount'
    | 'oto_order_ids'
    | 'is_secondary_oto'
    | 'oco_ref'
    | 'primary_order_id'
    | 'is_liquidation'
  >
> & { type?: OrderSpec['type']; direction?: OrderRecord['direction'] | 'zero' };

const { primary, error, success } = theme.color;

const bordered = (color: string) => ({ borderColor: color });
const filled = (color: string) => ({ borderColor: color, backgroundColor: color });
const bold = { variant: 'helperTextBold' } as const;

/** The badges that sum up an order. */
export function OrderDetails({ orderSpec, withTitle = true }: { orderSpec: DescribedOrder; withTitle?: boolean }) {
  // `order_type` wins where both are present; `type` is the fallback.
  const type = orderSpec.order_type ?? orderSpec.type;
  const { advanced, direction, time_in_force, primary_order_id, is_secondary_oto, oco_ref } = orderSpec;
  // Marks a limit order that began as a market order: type `limit` with original type
  // `market_limit` reads as the limit label plus " (M)". A missing original type becomes "", which
  // is not in the list.
  const wasMarketOrder = ['market', 'market_limit'].includes(orderSpec.original_order_type ?? '');
  // With a trigger price other than 0, the IV or USD badge is left out.
  const isPricedByUnit = advanced && !orderSpec.trigger_price;
  // Each entry is a label or a falsy value, and the filter keeps the strings. An empty
  // `oto_order_ids` has length 0, so `is_secondary_oto` decides then. The queued label needs a
  // secondary or OCO order without a `primary_order_id`. The labels also serve as React keys, so
  // two flags must not share a text.
  const plain = [
    time_in_force && timeInForceLabels[time_in_force],
    orderSpec.reduce_only && t('OrderDetails.reduce'),
    orderSpec.post_only && t('OrderDetails.post'),
    orderSpec.mmp && t('OrderDetails.mmp'),
    orderSpec.display_amount && t('OrderDetails.iceberg'),
    (orderSpec.oto_order_ids?.length || is_secondary_oto) && t('OrderDetails.oto'),
    oco_ref && t('OrderDetails.oco'),
    (is_secondary_oto || oco_ref) && !primary_order_id && t('OrderDetails.queued'),
  ].filter((label) => typeof label === 'string');

  return (
    <HStack alignItems="flex-start" space={1}>
      {withTitle && <Typography variant="body3Bold">{t('OrderDetails.orderSpecDetails')}</Typography>}
      <HStack justifyContent="flex-end" space={0.5} style={{ flex: 1, flexWrap: 'wrap' }}>
        {type && (
          <Badge
            label={`${orderTypeLabels[type]}${type === 'limit' && wasMarketOrder ? ' (M)' : ''}`}
            style={bordered(type === 'liquidation' ? error[100] : primary[100])}
          />
        )}
        {isPricedByUnit && <Badge label={advanced === 'implv' ? 'IV' : 'USD'} style={bordered(primary[100])} />}
        {plain.map((label) => (
          <Badge key={label} label={label} />
        ))}
        {orderSpec.is_liquidation && <Badge label={t('OrderDetails.liquidation')} style={bordered(error[100])} />}
        {(direction === 'buy' || direction === 'sell') && <DirectionBadge direction={direction} />}
      </HStack>
    </HStack>
  );
}

/**
 * Filled in the success color for a buy and the error color for a sell. It takes no `zero`, so
 * `OrderDetails` checks the direction before rendering it.
 */
export const DirectionBadge = ({ direction }: { direction: OrderRecord['direction'] }) => (
  <Badge
    label={directionLabels[direction]}
    labelProps={bold}
    style={filled((direction === 'buy' ? success : error)[100])}
  />
);
