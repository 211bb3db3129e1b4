/*
 * Turns the prices it is given into short texts and shows those that fit the order type. The
 * prices arrive already converted; only their formatting and selection happen here.
 */
import { HStack } from '../design-system/layout/HStack';
import { Typography } from '../design-system/text/Typography';
import { ZolvantTypes } from '../model/instruments/ZolvantTypes';
import { getDecimalsAndSteps } from '../model/numbers/DecimalsAndSteps';
import { formatNumber, formatNumberForCurrency } from '../model/numbers/formatNumber';
import type { OrderPrices } from '../model/options/getOrderPrices';
import type { OptionOrderType } from './form-state/OptionOrderType';

type Props = {
  instrumentName: string;
  orderType: OptionOrderType;
  /** Null while they are unknown, which shows as "-". */
  orderPrices: OrderPrices | null;
};

/** The order's price converted to the units that its field doesn't show. */
export function OptionsAmountSection({ instrumentName, orderType, orderPrices }: Props) {
  // An unreadable name gives an empty currency and is treated as not linear.
  const { currency = '', isLinearOption } = ZolvantTypes.splitInstrument(instrumentName) ?? {};
  const usd = `≈ ${orderPrices ? formatNumberForCurrency(orderPrices.priceUsd, 'usd') : '-'} USD`;
  // Linear options follow their tick size but keep at least two decimals: with 0 price decimals,
  // 3675.3 becomes 3,675.30.
  const writePrice = (price: number) =>
    isLinearOption
      ? formatNumber(price, Math.max(2, getDecimalsAndSteps(instrumentName).priceDecimals))
      : formatNumberForCurrency(price, currency);
  const coin = `≈ ${orderPrices ? writePrice(orderPrices.priceCrypto) : '-'} ${currency}`;
  // A volatility of 0 is shown as 0.1%.
  const volatility = `IV = ${orderPrices ? `${orderPrices.priceImplv || 0.1}%` : '-'}`;

  // Linear options leave out the dollar text, so a single text remains, aligned to the right. The
  // false entries are skipped when rendering.
  const texts =
    orderType === 'implv'
      ? [!isLinearOption && usd, coin]
      : [volatility, !isLinearOption && (orderType === 'usd' ? coin : usd)];
  return (
    <HStack justifyContent={isLinearOption ? 'flex-end' : 'space-between'} testID="orderForm.conversions">
      {texts.map(
        (text) =>
          text && (
            <Typography key={text} variant="subtitle2" style={{ opacity: 0.5 }}>
              {text}
            </Typography>
          ),
      )}
    </HStack>
  );
}
