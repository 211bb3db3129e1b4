/*
 * Renders one entry of the transaction log as a pressable row with two lines. The upper line has
 * the instrument and the size or cashflow, the lower one the time, a badge with type and side, and
 * the equity after the transaction's record. The helpers derive the texts and numbers from the
 * record, and a press hands that same record back to the parent.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import type { TransactionLogRecord } from '../../api-client/types/records';
import { HStack } from '../../design-system/layout/HStack';
import { Numbergraphy } from '../../design-system/numbers/Numbergraphy';
import { usePositiveNegativeColorForNumber } from '../../design-system/numbers/usePositiveNegativeColorForNumber';
import { Pressable } from '../../design-system/press/Pressable';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { formatInstrumentName } from '../../model/instruments/formatInstrumentName';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { dayjs } from '../../platform/dates/dayjs';
import { getTransactionSize } from './getTransactionSize';
import { TransactionLogBadge } from './TransactionLogBadge';

type TransactionListItemProps = {
  transaction: TransactionLogRecord;
  onPress: (transaction: TransactionLogRecord) => void;
  /** For amounts in the log's currency */
  decimals: number;
};

/**
 * Memoized, so a row is skipped while its props are unchanged. That needs a stable onPress:
 * TransactionLogScreen passes a state setter, which React keeps the same between renders.
 */
export const TransactionListItem = memo(function TransactionListItem({
  transaction,
  onPress,
  decimals,
}: TransactionListItemProps) {
  const { instrument_name, currency, type, side, timestamp, cashflow, equity } = transaction;
  // May yield nothing, for instance when an entry has no instrument; the badge then treats it as
  // not spot. The name falls back in the same way, to the currency and then to "-".
  const parts = ZolvantTypes.splitInstrument(instrument_name);
  const size = getTransactionSize(transaction, decimals);
  // Computed even if the size is shown instead, because a hook can't be called conditionally. The
  // cashflow appears when size.value is empty or zero.
  const cashflowColor = usePositiveNegativeColorForNumber(cashflow);
  return (
    <Pressable
      role="button"
      onPress={() => onPress(transaction)}
      testID={`transaction-${transaction.id}`}
      style={styles.row}
    >
      <HStack justifyContent="space-between" space={1}>
        <Typography variant="body3SemiBold" numberOfLines={1} style={styles.name}>
          {instrument_name ? formatInstrumentName(instrument_name) : currency || '-'}
        </Typography>
        {size.value ? (
          <Numbergraphy variant="body3SemiBold" {...size} />
        ) : (
          <Numbergraphy
            variant="body3SemiBold"
            value={cashflow}
            decimals={decimals}
            unit={currency}
            color={cashflowColor}
          />
        )}
      </HStack>
      <HStack justifyContent="space-between" space={1}>
        <HStack space={1} style={styles.name}>
          <Typography variant="helperText" color={theme.color.lightGray[200]}>
            {dayjs.utc(timestamp).format('HH:mm:ss')}
          </Typography>
          <TransactionLogBadge transactionType={type} side={side} isSpot={Boolean(parts?.isSpot)} />
        </HStack>
        <Numbergraphy
          variant="helperText"
          value={equity}
          decimals={decimals}
          unit={currency}
          color={theme.color.lightGray[200]}
        />
      </HStack>
    </Pressable>
  );
});

/**
 * Lets the left side shrink, so a long instrument name is cut to one line instead of pushing the
 * number out of the row.
 */
const styles = StyleSheet.create({
  row: { paddingHorizontal: 16, paddingVertical: 8, gap: 4 },
  name: { flexShrink: 1 },
});
