import type { TickerRecord } from '../../api-client/types/instruments';
import type { OrderSpecification } from '../../api-client/types/orders';
import { Typography } from '../../design-system/text/Typography';
import { t } from '../../i18n/translate';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { countDecimals, floatMultiply, toFixedAndRound } from '../../model/numbers/decimalArithmetic';
import { calculateOrderMarkPriceDifference } from '../processing/deepIntoMarket';
import { MainOrderConfirmation } from './MainOrderConfirmation';
import { OrderPanel } from './OrderPanel';

type Props = {
  orderSpec: OrderSpecification;
  tickerData: TickerRecord | null | undefined;
  /** The order's price in the instrument's own unit */
  currencyPrice?: number;
};

/**
 * The price that the order is compared with: the mark price of options and combos, else the best price on its own side.
 */
function getReference({ instrument_name, direction }: OrderSpecification, ticker: Props['tickerData']) {
  const { isOption, isCombo, isFutureCombo, currency, quote_currency } =
    ZolvantTypes.splitInstrument(instrument_name) ?? {};

  if (isOption || isCombo) {
    const price = ticker?.mark_price;
    const displayedMarkPrice =
      price === undefined
        ? '-'
        : isFutureCombo
          ? `${toFixedAndRound(price, 2)} ${quote_currency}`
          : `${toFixedAndRound(price, 4)} ${currency}`;
    return { price, text: `${t('deepMarketConfirmation.currentMarketPrice', { displayedMarkPrice })}.` };
  }
  const price = direction === 'buy' ? ticker?.best_bid_price : ticker?.best_ask_price;
  const plain = price && toFixedAndRound(price, countDecimals(price));
  const displayed = !plain ? '-' : quote_currency === 'USD' ? `$${plain}` : `${plain} ${quote_currency}`;
  const text =
    direction === 'buy'
      ? t('deepMarketConfirmation.bestBid', { displayedBestBid: displayed })
      : t('deepMarketConfirmation.bestAsk', { displayedBestAsk: displayed });
  return { price, text };
}

/** Warns about an order that will most likely execute at once, at a worse price than the market's. */
export function DeepIntoTheMarketOrderConfirmation({ orderSpec, tickerData, currencyPrice }: Props) {
  const { price, text } = getReference(orderSpec, tickerData);
  const hasDifference = !!price && currencyPrice !== undefined;
  const difference = hasDifference ? calculateOrderMarkPriceDifference(currencyPrice, price) : 0;
  const values = { percentageDifference: toFixedAndRound(floatMultiply(difference, 100), 1) };
  return (
    <>
      <Typography variant="body3">{t('deepMarketConfirmation.warning1')}</Typography>
      <Typography variant="body3">{t('deepMarketConfirmation.warning2')}</Typography>
      <OrderPanel>
        <MainOrderConfirmation orderSpec={orderSpec} currencyPrice={currencyPrice} markPrice={tickerData?.mark_price} />
      </OrderPanel>
      <Typography variant="body3">{text}</Typography>
      {hasDifference && (
        <Typography variant="body3">
          {currencyPrice > price
            ? t('deepMarketConfirmation.orderAbove', values)
            : t('deepMarketConfirmation.orderBelow', values)}
        </Typography>
      )}
      <Typography variant="body3">{t('deepMarketConfirmation.intentional')}</Typography>
    </>
  );
}
