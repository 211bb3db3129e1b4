/*
 * Shows one entry of the trigger order history as a card with three lines: price, amount, and
 * trigger with its price. The instrument's parts give the unit and decimals for both prices, while
 * the amount brings its own from `getOrderSize`.
 */
import type { TriggerOrderHistoryEntry } from '../../api-client/types/orders';
import { Numbergraphy } from '../../design-system/numbers/Numbergraphy';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { getPriceAndSizeInfo } from '../../model/numbers/DecimalsAndSteps';
import { CardLine } from '../../trading/cards/CardLine';
import { getOrderSize } from '../../trading/orders/getOrderSize';
import { getTriggerText } from '../../trading/orders/orderLabels';
import { useInstrumentParts } from '../../trading/orders/useInstrumentParts';
import { HistoryCard } from '../cards/HistoryCard';
import { keyOfEntry } from './useTriggerOrderHistoryForCurrency';

/** A trigger order that has ended, or the order that it placed. */
export function TriggerOrderHistoryCard({ order }: { order: TriggerOrderHistoryEntry }) {
  // `price` can be a text such as "market_price". Only a number is passed on to be formatted;
  // otherwise the value is undefined. An entry without a `trigger` reads "- /" before its trigger
  // price, and a trigger without a label leaves just the slash.
  const { instrument_name, price, trigger, trigger_price } = order;
  const parts = useInstrumentParts(instrument_name);
  // Has to stay below the hook, which must run on each render whether or not the name is valid.
  if (!parts) return null;
  const { priceUnit, priceDecimals } = getPriceAndSizeInfo(parts);
  const { amount, unit, decimals } = getOrderSize(order);
  // Price and trigger price share this format, so the two can be compared at a glance.
  const inPrice = { unit: priceUnit, decimals: priceDecimals };
  return (
    <HistoryCard record={order} time={order.timestamp} testID={`past-trigger-order-card-${keyOfEntry(order)}`}>
      <CardLine label={<Typography variant="body1Bold">{instrument_name}</Typography>}>
        <Typography color={theme.color.lightGray[200]}>{`${t('TriggerOrderHistoryCard.price')}:`}</Typography>
        <Numbergraphy value={typeof price === 'number' ? price : undefined} {...inPrice} variant="body1Bold" />
      </CardLine>
      <CardLine label={`${t('TriggerOrderHistoryCard.amount')}:`}>
        <Numbergraphy value={amount} unit={unit} decimals={decimals} />
      </CardLine>
      <CardLine label={`${t('TriggerOrderHistoryCard.trigger')} / ${t('TriggerOrderHistoryCard.triggerPrice')}:`}>
        <Typography>{`${trigger ? (getTriggerText(trigger) ?? '') : '-'} /`}</Typography>
        <Numbergraphy value={trigger_price} {...inPrice} />
      </CardLine>
    </HistoryCard>
  );
}
