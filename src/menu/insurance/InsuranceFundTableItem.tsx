/*
 * Renders one row of the insurance table: the local date, the bankruptcies and the balance. A dash
 * stands for a count that isn't above zero and for a balance that is zero or missing, so neither
 * shows up as 0.
 */
import { StyleSheet } from 'react-native';
import type { InsuranceDataEntry } from '../../api-client/types/records';
import { HStack } from '../../design-system/layout/HStack';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { toFixedAndRound } from '../../model/numbers/decimalArithmetic';
import { useLocalFormat } from '../../platform/dates/useLocalFormat';

/** The fund's balance at the end of a day. */
export function InsuranceFundTableItem({ item, index }: { item: InsuranceDataEntry; index: number }) {
  // The date is formatted in the user's local form. The index serves only the stripes: rows 0, 2
  // and 4 are filled, 1 and 3 are not.
  const formatLocal = useLocalFormat();
  return (
    <HStack space={1} style={[styles.row, index % 2 === 0 && styles.filled]} testID="insurance-entry">
      <Typography style={styles.column}>{formatLocal(item.date, 'DD MMM YYYY')}</Typography>
      <Typography style={styles.column}>{item.bankruptcies > 0 ? item.bankruptcies : '-'}</Typography>
      <Typography style={[styles.column, styles.last]}>
        {item.balance ? toFixedAndRound(item.balance, 5) : '-'}
      </Typography>
    </HStack>
  );
}

const styles = StyleSheet.create({
  row: { paddingHorizontal: 8, paddingVertical: 8, borderRadius: 4 },
  filled: { backgroundColor: theme.color.darkGray[80] },
  column: { flex: 1 },
  last: { textAlign: 'right' },
});
