/*
 * Shows the direction of a past trade as a badge next to its price, with a second line for a maker
 * whose own part was smaller than the whole. Every figure is derived from the one record by the
 * shared trade helpers, and no state is kept. The price has to pass isRfqPrice for these legs
 * before it is formatted; otherwise a dash takes its place.
 */
import { StyleSheet } from 'react-native';
import type { BlockRfqRecord } from '../../../api-client/types/blockRfq';
import { HStack } from '../../../design-system/layout/HStack';
import { VStack } from '../../../design-system/layout/VStack';
import { Typography } from '../../../design-system/text/Typography';
import { theme } from '../../../design-system/theme/theme';
import { t } from '../../../i18n/translate';
import { getInstrumentBasedFormattedValue } from '../../../model/block-rfq/getInstrumentBasedFormattedValue';
import { isRfqPrice } from '../../../model/block-rfq/isRfqPrice';
import {
  aggregatePriceForRfq,
  getMakerShare,
  getOrderDirectionForRfq,
  hasOnePrice,
} from '../../../model/block-rfq/tradedRfq';
import { toPlainText } from '../../../model/numbers/decimalArithmetic';
import { SideBadge } from '../../summaries/SideBadge';

/** The user's side and the price, and a maker's own share of the trade. */
export function TradeIndicator({ blockRfq }: { blockRfq: BlockRfqRecord }) {
  const { legs, amount } = blockRfq;
  // Trades of 20 at 0.02 and 5 at 0.03 give (0.4 + 0.15) / 25 = 0.022, the average weighted by
  // amount.
  const price = aggregatePriceForRfq(blockRfq);
  const isExact = hasOnePrice(blockRfq);
  // A maker who traded 5 of 25 reads 5/25. The line is left out when there is no share or when the
  // share equals the whole amount, as 25/25 would tell nothing new.
  const share = getMakerShare(blockRfq);
  return (
    <HStack space={1} testID="trade-indicator">
      <SideBadge direction={getOrderDirectionForRfq(blockRfq)} />
      <VStack style={styles.texts}>
        <Typography variant="body3">
          {`${t('TradeIndicator.executedAt')} `}
          <Typography variant="body3Bold" color={theme.color.primary[200]}>
            {isRfqPrice(legs, price)
              ? getInstrumentBasedFormattedValue({ legs, value: price, isExact, showTrailingCurrency: true }).trim()
              : '-'}
          </Typography>
        </Typography>
        {share && share.amount !== amount && (
          <Typography variant="body3">
            {`${t('TradeIndicator.yourShare')}: `}
            <Typography variant="body3Bold" color={theme.color.primary[200]}>
              {toPlainText(share.amount)}
            </Typography>
            {`/${toPlainText(amount)}`}
          </Typography>
        )}
      </VStack>
    </HStack>
  );
}

/**
 * React Native does not shrink flex items by default, so without this a long text would run past
 * the edge of the row instead of wrapping.
 */
const styles = StyleSheet.create({
  texts: { flexShrink: 1 },
});
