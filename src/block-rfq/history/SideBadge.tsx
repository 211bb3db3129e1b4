/*
 * Turns the direction of an RFQ into a coloured badge, with label and colour both chosen by one
 * flag so that they can't disagree.
 */
import { StyleSheet } from 'react-native';
import type { BlockRfqRecord } from '../../api-client/types/blockRfq';
import { Badge } from '../../design-system/status/Badge';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import { getOrderDirectionForRfq } from '../../model/block-rfq/tradedRfq';

const { success, error } = theme.color;

/** Whether the user bought or sold. */
export function SideBadge({ blockRfq }: { blockRfq: BlockRfqRecord }) {
  // Just 'buy' is tested, so another result, not only 'sell', ends up as the red sell badge.
  const isBuy = getOrderDirectionForRfq(blockRfq) === 'buy';
  return <Badge label={t(isBuy ? 'SideBadge.buy' : 'SideBadge.sell')} style={isBuy ? styles.buy : styles.sell} />;
}

const styles = StyleSheet.create({
  buy: { backgroundColor: success[200], borderColor: success[200] },
  sell: { backgroundColor: error[200], borderColor: error[200] },
});
