/*
 * Renders a compact summary of a take profit or stop loss: a title for its type, then its side,
 * size, limit price and trigger. The order type decides which parts appear, and the instrument
 * name supplies the currencies for the size and the prices. The optional parts are built first as
 * fragments or false, which React renders as nothing, and then placed in one line of text.
 */
import type { OrderRecord, OrderTrigger, OrderType } from '../../api-client/types/orders';
import { VStack } from '../../design-system/layout/VStack';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import type { MessageId } from '../../i18n/messages/en';
import { t } from '../../i18n/translate';
import { getCryptoIcon } from '../../model/currencies/getCryptoIcon';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { toPlainText } from '../../model/numbers/decimalArithmetic';

/**
 * Partial on purpose: an order type without an entry has no title, and the component then renders
 * nothing at all.
 */
const titles: Partial<Record<OrderType, MessageId>> = {
  limit: 'NestedOpenOrder.limit.title',
  stop_market: 'NestedOpenOrder.stopMarket.title',
  take_limit: 'NestedOpenOrder.takeLimit.title',
  stop_limit: 'NestedOpenOrder.stopLimit.title',
  take_market: 'NestedOpenOrder.takeMarket.title',
  trailing_stop: 'NestedOpenOrder.trailingStop.title',
};

/**
 * A full Record, so a new OrderTrigger won't compile until it has a text here.
 */
const triggers: Record<OrderTrigger, MessageId> = {
  mark_price: 'NestedOpenOrder.markPrice',
  index_price: 'NestedOpenOrder.indexPrice',
  last_price: 'NestedOpenOrder.lastPrice',
};

/** A take profit or stop loss in two short lines. */
export function NestedOrderTypeInfo({ order }: { order: OrderRecord }) {
  const { instrument_name, order_type, direction, amount, price, trigger, trigger_price, trigger_offset } = order;
  const title = titles[order_type];
  if (!title) return null;
  const parts = ZolvantTypes.splitInstrument(instrument_name);
  // An instrument name that can't be split still gets a summary, with USD as the currency of both
  // size and prices.
  const sizeCurrency = parts?.orderCurrency ?? 'USD';
  const priceCurrency = parts?.quote_currency ?? 'USD';

  // A missing value is shown as 0, so callers that want nothing shown have to check beforehand, as
  // the limit part does.
  const inPriceCurrency = (value: number | string | undefined) => (
    <>
      <CurrencySign currency={priceCurrency} />
      {toPlainText(value ?? 0)}
    </>
  );
  // Covers limit, stop_limit and take_limit. The type check leaves out a price of 'market_price',
  // which is a text and not a figure.
  const limit = order_type.endsWith('limit') && typeof price === 'number' && (
    <>
      {` ${t('NsetedOpenOrder.for')} `}
      {inPriceCurrency(price)}
    </>
  );
  const isTrailing = order_type === 'trailing_stop';
  // A plain limit order has no trigger to show. A trailing stop shows its offset, marked as such,
  // in place of a trigger price, so a stop_limit order can show two prices but a trailing_stop
  // only one.
  const triggered = order_type !== 'limit' && (
    <>
      {` @ ${trigger ? t(triggers[trigger]) : ''} `}
      {inPriceCurrency(isTrailing ? trigger_offset : trigger_price)}
      {isTrailing && ` (${t('NestedOpenOrder.offset')})`}
    </>
  );

  return (
    <VStack style={{ flexShrink: 1 }}>
      <Typography variant="helperTextBold">{t(title)}</Typography>
      <Typography variant="helperText">
        <Typography variant="helperText" color={theme.color[direction === 'buy' ? 'success' : 'error'][200]}>
          {direction === 'buy' ? 'Buy ' : 'Sell '}
        </Typography>
        <CurrencySign currency={sizeCurrency} />
        {toPlainText(amount)}
        {limit}
        {triggered}
      </Typography>
    </VStack>
  );
}

/**
 * The icon is a character drawn in a font of its own, so the image role and the label give screen
 * readers the currency code instead. A falsy font leaves the font family unset.
 */
function CurrencySign({ currency }: { currency: string }) {
  const { font, icon } = getCryptoIcon(currency);
  return (
    <Typography variant="helperText" role="img" aria-label={currency} style={{ fontFamily: font || undefined }}>
      {icon}
    </Typography>
  );
}
