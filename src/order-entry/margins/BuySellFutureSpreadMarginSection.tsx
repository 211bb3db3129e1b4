/*
 * Puts the order button above two columns: the legs with the side that each one takes, and the
 * margin for the whole spread. The legs are worked out from the instrument's name alone, while the
 * margin comes from a hook fed with the order's amount and price. The chosen direction links the
 * two, as it decides which leg is shown as bought and which margin is displayed.
 */
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { getComboLegsFromInstrumentName, getSortedLegs } from '../../model/combos/comboNames';
import { BuySellButtons } from '../buttons/BuySellButtons';
import type { FutureMarginSectionProps } from './BuySellFutureMarginSection';
import { formatMargin } from './formatMargin';
import { useOrderFormMargins } from './useOrderFormMargins';

const { success, error, lightGray } = theme.color;

/**
 * The bottom of the form for future spreads: the button, which leg is bought and which is sold, and the margin for
 * both.
 */
export function BuySellFutureSpreadMarginSection({ orderPrice, ...buttons }: FutureMarginSectionProps) {
  const { instrument_name: instrument, amount } = buttons.orderSpec;
  // Buying the spread buys its long leg and sells its short one. Selling it swaps them, so the
  // legs below trade places while the buy line stays on top.
  const isBuy = buttons.direction === 'buy';
  // The instrument is the spread itself, not a leg, so the result has one figure for buying the
  // combination and one for selling it. A missing amount counts as 0.
  const margins = useOrderFormMargins({ instrument, orderAmount: amount || 0, orderPrice });
  // If the name yields no legs, an empty list is sorted instead of a null one.
  const { long, short } = getSortedLegs(getComboLegsFromInstrumentName(instrument) ?? []);
  return (
    <>
      <BuySellButtons {...buttons} />
      <HStack justifyContent="space-between" alignItems="flex-start" space={1}>
        <VStack style={{ flexShrink: 1 }}>
          <Typography variant="helperText" color={success[200]}>
            {`${t('BuySellFutureSpread.buy')}: ${isBuy ? long : short}`}
          </Typography>
          <Typography variant="helperText" color={error[200]}>
            {`${t('BuySellFutureSpread.sell')}: ${isBuy ? short : long}`}
          </Typography>
        </VStack>
        <VStack alignItems="flex-end">
          <Typography variant="helperText" color={lightGray[80]}>
            {t(isBuy ? 'BuySellFutureSpread.buyMargin' : 'BuySellFutureSpread.sellMargin')}
          </Typography>
          <Typography variant="helperText" color={lightGray[80]} testID="orderForm.margin">
            {formatMargin(instrument, margins?.[buttons.direction])}
          </Typography>
        </VStack>
      </HStack>
    </>
  );
}
