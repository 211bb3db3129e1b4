/*
 * Shows one past order as a card with its price and its filled amount. The price takes one of two
 * paths: `getPriceText` makes a text for market orders and those priced in volatility or USD, and
 * otherwise the number is formatted in the instrument's own unit and decimals.
 */
import type { OrderRecord } from '../../api-client/types/orders';
import { Numbergraphy } from '../../design-system/numbers/Numbergraphy';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { getPriceAndSizeInfo } from '../../model/numbers/DecimalsAndSteps';
import { toPlainText } from '../../model/numbers/decimalArithmetic';
import { CardLine } from '../../trading/cards/CardLine';
import { useInstrumentParts } from '../../trading/orders/useInstrumentParts';
import { FilledAmount } from '../cards/FilledAmount';
import { HistoryCard } from '../cards/HistoryCard';

/** For orders without a numeric price, or with two prices. */
function getPriceText({ price, advanced, implv, usd }: OrderRecord): string | undefined {
  // Has to come first: past this line the price is a number, which `toPlainText` needs.
  if (price === 'market_price') return t('OpenOrderCard.marketPrice');
  // `||` replaces a volatility of 0 as well as a missing one, so both end in "/ 0.1%".
  if (advanced === 'implv') return `${toPlainText(price)} / ${implv || 0.1}%`;
  // `??` replaces only a missing value; a USD price of 0 stays 0.
  if (advanced === 'usd') return `${toPlainText(price)} / ${usd ?? 0}`;
  return undefined;
}

/** A limit or market order that has ended or is partially filled. */
export function OrderHistoryCard({ order }: { order: OrderRecord }) {
  const parts = useInstrumentParts(order.instrument_name);
  // An instrument name that can't be split gives no unit or decimals, so there is no card.
  if (!parts) return null;
  const { priceUnit, priceDecimals } = getPriceAndSizeInfo(parts);
  const priceText = getPriceText(order);
  return (
    <HistoryCard record={order} time={order.creation_timestamp} testID={`past-order-card-${order.order_id}`}>
      <CardLine label={<Typography variant="body1Bold">{order.instrument_name}</Typography>}>
        <Typography color={theme.color.lightGray[200]}>{`${t('OrderHistoryCard.price')}:`}</Typography>
        {priceText ? (
          <Typography variant="body1Bold">{priceText}</Typography>
        ) : (
          <Numbergraphy value={order.price} unit={priceUnit} decimals={priceDecimals} variant="body1Bold" />
        )}
      </CardLine>
      <CardLine label={`${t('OrderHistoryCard.filled')} / ${t('OrderHistoryCard.amount')}:`}>
        <FilledAmount order={order} />
      </CardLine>
    </HistoryCard>
  );
}
