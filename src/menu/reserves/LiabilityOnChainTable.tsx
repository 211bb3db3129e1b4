/*
 * Draws a table that compares, per currency, what is owed to clients with what is held on chain.
 * The rows come ready from the caller, and just the reserve ratio is worked out here. Missing
 * figures stay undefined up to Numbergraphy, which shows a dash for them.
 */
import { StyleSheet } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { NoMatchingResult } from '../../design-system/lists/NoMatchingResult';
import { Numbergraphy } from '../../design-system/numbers/Numbergraphy';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import type { LoadStatus } from '../../store/LoadStatus';
import type { ClientLiabilityRecord } from './useTotalClientLiability';

const grey = theme.color.lightGray[200];

/**
 * Currencies must be distinct, because they serve as the keys of the rows.
 */
type TableProps = { data: readonly ClientLiabilityRecord[]; status: LoadStatus };

/**
 * The header stays when there are no rows, and NoMatchingResult then gets the status to show in
 * their place.
 */
export const LiabilityOnChainTable = ({ data, status }: TableProps) => (
  <VStack>
    <LiabilityOnChainTableHeader />
    {data.map((item, index) => (
      <LiabilityOnChainTableItem key={item.currency} item={item} index={index} />
    ))}
    {!data.length && <NoMatchingResult style={styles.empty} status={status} />}
  </VStack>
);

/**
 * The titles follow the order of the figures in a row: currency over price on the left, then
 * liability, balance and ratio on the right. A new figure has to be added in both places.
 */
const LiabilityOnChainTableHeader = () => (
  <HStack space={1} alignItems="flex-start" style={styles.row}>
    <Typography variant="body3" color={grey} style={styles.left}>
      {`${t('LiabilityOnChainTable.currency')} /\n${t('LiabilityOnChainTable.indexPrice')}`}
    </Typography>
    <Typography variant="body3" color={grey} style={[styles.right, styles.title]}>
      {`${t('LiabilityOnChainTable.clientLiability')} / ${t('LiabilityOnChainTable.onChainBalance')} /\n${t('LiabilityOnChainTable.reserveRatio')}`}
    </Typography>
  </HStack>
);

function LiabilityOnChainTableItem({ item, index }: { item: ClientLiabilityRecord; index: number }) {
  const { currency, liability, balance, indexPrice } = item;
  // In percent: a balance of 214 against a liability of 200 gives 107. Without a known balance, or
  // with a liability of 0, there is no ratio, which also avoids a division by zero. A balance of 0
  // is a real figure and gives 0%.
  const ratio = balance === undefined || !liability ? undefined : (balance / liability) * 100;
  return (
    <HStack space={1} alignItems="flex-start" style={[styles.row, index % 2 === 0 && styles.filled]} testID="liability">
      <VStack style={styles.left}>
        <Typography variant="body1Bold">{currency}</Typography>
        <Numbergraphy value={indexPrice} prefix="$" decimals={2} color={grey} />
      </VStack>
      <VStack alignItems="flex-end" style={styles.right}>
        <Numbergraphy value={liability} decimals={8} />
        <Numbergraphy value={balance} decimals={8} />
        <Numbergraphy value={ratio} unit="%" decimals={2} />
      </VStack>
    </HStack>
  );
}

/**
 * The header and the rows share left and right, which split the width 1 to 2 and keep the columns
 * aligned.
 */
const styles = StyleSheet.create({
  row: { paddingHorizontal: 8, paddingVertical: 8, borderRadius: 4 },
  filled: { backgroundColor: theme.color.darkGray[80] },
  left: { flex: 1 },
  right: { flex: 2 },
  title: { textAlign: 'right' },
  empty: { paddingVertical: 16 },
});
