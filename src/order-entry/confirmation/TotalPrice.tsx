/*
 * Multiplies amount by price into a total before fees, for options, option combos and spot pairs.
 * Options and combos also get a debit or credit badge, which a spot total lacks. Where no total
 * can be given, the component renders nothing.
 */
import type { OrderSpecification } from '../../api-client/types/orders';
import { HorizontalDivider } from '../../design-system/layout/HorizontalDivider';
import { HStack } from '../../design-system/layout/HStack';
import { Badge } from '../../design-system/status/Badge';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { getDecimalsAndSteps } from '../../model/numbers/DecimalsAndSteps';
import { floatMultiply } from '../../model/numbers/decimalArithmetic';
import { isMarketOrder, isTrailingOrder } from '../../store/user/orderRules';
import { formatFigure } from './formatFigure';

/** The total that the order pays or receives. Futures and orders without a fixed price have none. */
export function TotalPrice({ orderSpec }: { orderSpec: OrderSpecification }) {
  const { instrument_name: instrument, type, direction, price = 0, amount, advanced } = orderSpec;
  const { isOption, isOptionCombo, isSpot, quote_currency = '' } = ZolvantTypes.splitInstrument(instrument) ?? {};
  const hasPremium = isOption || isOptionCombo;
  if (!hasPremium && !isSpot) return null;
  // A market or trailing order has no fixed price to multiply, and an implv price is a volatility
  // in percent, not money.
  if (isMarketOrder(type) || isTrailingOrder(type) || (hasPremium && advanced === 'implv')) return null;

  // A negative price turns the flow round: selling at -0.01 pays, buying at -0.01 receives.
  const isDebit = (direction === 'buy' && price > 0) || (direction === 'sell' && price < 0);
  // The badge carries the direction, so the total is absolute. 10 at 0.05 with a tick of 0.0005
  // reads 0.5000. An order priced in dollars keeps the decimals of the instrument, hence
  // 5,000.0000 USD.
  const total = formatFigure(Math.abs(floatMultiply(amount, price)), getDecimalsAndSteps(instrument).priceDecimals);
  return (
    <>
      <HorizontalDivider />
      <HStack justifyContent="space-between" space={1}>
        <Typography variant="body3" color={theme.color.lightGray[80]} style={{ flexShrink: 1 }}>
          {`${t('TotalPrice.totalExclFees')}:`}
        </Typography>
        <HStack space={1} style={{ flexShrink: 1 }}>
          {hasPremium && (
            <Badge
              label={t(isDebit ? 'TotalPrice.debit' : 'TotalPrice.credit')}
              style={{ borderColor: (isDebit ? theme.color.error : theme.color.success)[200] }}
            />
          )}
          <Typography variant="body3Bold" style={{ flexShrink: 1, textAlign: 'right' }}>
            {`${total} ${advanced === 'usd' ? 'USD' : quote_currency}`}
          </Typography>
        </HStack>
      </HStack>
    </>
  );
}
