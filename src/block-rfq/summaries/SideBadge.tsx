/*
 * Renders a coloured, translated badge for the side of a trade, or nothing without a side.
 */
import { StyleSheet } from 'react-native';
import type { Direction } from '../../api-client/types/instruments';
import { Badge } from '../../design-system/status/Badge';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';

const { success, error } = theme.color;

/** Whether the user buys or sells the structure; nothing while that isn't known. */
export function SideBadge({ direction }: { direction: Direction | undefined }) {
  // Must come before the comparison below, which would turn a missing direction into a sell badge.
  if (!direction) return null;
  // Anything other than 'buy' gets the text and the colour of a sell.
  const isBuy = direction === 'buy';
  return <Badge label={t(isBuy ? 'SideBadge.buy' : 'SideBadge.sell')} style={isBuy ? styles.buy : styles.sell} />;
}

const styles = StyleSheet.create({
  buy: { backgroundColor: success[200], borderColor: success[200] },
  sell: { backgroundColor: error[200], borderColor: error[200] },
});
