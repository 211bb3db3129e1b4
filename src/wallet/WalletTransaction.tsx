/*
 * Turns wallet records of several shapes into one row layout: title and time at the left, amount
 * and status at the right. `describe` reduces a record to the title, time and amount, while the
 * status is worked out separately from the whole record. The row is memoised, so it renders again
 * only when a prop changes by reference.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { HStack } from '../design-system/layout/HStack';
import { VStack } from '../design-system/layout/VStack';
import { Numbergraphy } from '../design-system/numbers/Numbergraphy';
import { Pressable } from '../design-system/press/Pressable';
import { Typography } from '../design-system/text/Typography';
import { theme } from '../design-system/theme/theme';
import { t } from '../i18n/translate';
import { getCurrencySettings } from '../model/currencies/currencySettings';
import { formatUtcTime } from '../trading/orders/formatUtcTime';
import { Dot } from './Dot';
import { getTransactionStatus } from './getTransactionStatus';
import { StatusBadge } from './StatusBadge';
import { isFeeTransferType, isTransactionLogInfoType, isTransferType, type WalletRecord } from './transactionKinds';

type WalletTransactionProps = {
  transaction: WalletRecord;
  /** Row number from 0, for the alternating background. */
  index: number;
  /**
   * Pass a stable function: a new one on every render of the list makes `memo` useless for the
   * row.
   */
  onPress: () => void;
  isDeposit?: boolean;
};

/**
 * An empty name is treated like null or undefined and replaced by the "unknown" text.
 */
const withDirection = (isIncome: boolean, name: string | null | undefined) =>
  `${t(isIncome ? 'WalletTransaction.Income' : 'WalletTransaction.Payment')}: ${name || t('TransferScreenBottomSheet.unknown')}`;

/**
 * The order of the checks matters to the types: each guard narrows the union, and only what
 * remains after both is read as a record with an address.
 */
function describe(transaction: WalletRecord): { title: string; time: number; amount: number | undefined } {
  if (isTransferType(transaction)) {
    const { direction, other_side, updated_timestamp, amount } = transaction;
    // Any direction other than "payment" is titled as income.
    return { title: withDirection(direction !== 'payment', other_side), time: updated_timestamp, amount };
  }
  if (isFeeTransferType(transaction)) {
    const { info, timestamp, amount } = transaction;
    // Without usable log details neither the other user nor the direction is known, so the title
    // is a dash and the record's own amount is shown.
    if (!isTransactionLogInfoType(info)) return { title: '-', time: timestamp, amount };
    // The sign gives the direction: -5 is titled as a payment and still shown as -5. A missing
    // amount becomes 0, which counts as income.
    const moved = info.amount ?? 0;
    return { title: withDirection(moved >= 0, info.other_user), time: timestamp, amount: moved };
  }
  const { address, updated_timestamp, amount } = transaction;
  return { title: address, time: updated_timestamp, amount };
}

/** One row of a history: a deposit, a withdrawal, a transfer, or a transfer of fee balance. */
export const WalletTransaction = memo(function WalletTransaction({
  transaction,
  index,
  onPress,
  isDeposit,
}: WalletTransactionProps) {
  const { currency } = transaction;
  const { title, time, amount } = describe(transaction);
  // StatusBadge derives the same status from the same two arguments, so pass `isDeposit` to both.
  // The label is used here only for "missing_info", where it is repeated under the badge in the
  // attention colour.
  const { status, label } = getTransactionStatus(transaction, isDeposit);
  return (
    <Pressable role="button" onPress={onPress} style={index % 2 === 0 ? styles.even : styles.odd}>
      <HStack justifyContent="space-between" style={styles.row}>
        <VStack style={styles.title}>
          <Typography variant="tagText">{title}</Typography>
          <Typography variant="helperText">{formatUtcTime(time)}</Typography>
        </VStack>
        <VStack alignItems="flex-end">
          <Numbergraphy
            value={amount}
            unit={currency}
            decimals={getCurrencySettings(currency).decimals.transfers}
            variant="tagText"
          />
          <StatusBadge transaction={transaction} isDeposit={isDeposit} />
          {status === 'missing_info' && (
            <HStack space={0.5}>
              <Dot size={4} color={theme.color.attention[200]} />
              <Typography variant="helperText" color={theme.color.attention[200]}>
                {label}
              </Typography>
            </HStack>
          )}
        </VStack>
      </HStack>
    </Pressable>
  );
});

/**
 * The cap of 50% keeps a long address from squeezing the amount and badge.
 */
const styles = StyleSheet.create({
  row: { padding: 12 },
  even: { backgroundColor: theme.color.darkGray[100] },
  odd: { backgroundColor: theme.color.darkGray[200] },
  title: { maxWidth: '50%' },
});
