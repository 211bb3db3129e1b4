/*
 * Renders the titles above the insurance table as three columns of equal width, the last one
 * aligned to the right.
 */
import { StyleSheet } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';

export const InsuranceFundTableHeader = () => (
  <HStack space={1} style={styles.row}>
    <Title text={t('InsuranceFundTabe.date')} />
    <Title text={t('InsuranceFundTable.bankruptcies')} />
    <Title text={t('InsuranceFundTable.insuranceBalance')} isLast />
  </HStack>
);

const Title = ({ text, isLast }: { text: string; isLast?: boolean }) => (
  <Typography variant="body4" color={theme.color.lightGray[200]} style={[styles.column, isLast && styles.last]}>
    {text}
  </Typography>
);

/**
 * The spacing, the horizontal padding and the column flex repeat those of InsuranceFundTableItem.
 * Change them in both places, or the titles drift away from their cells.
 */
const styles = StyleSheet.create({
  row: { paddingHorizontal: 8, paddingVertical: 4 },
  column: { flex: 1 },
  last: { textAlign: 'right' },
});
