/*
 * Shows the selected log entry in a bottom sheet. The caller owns the selection: setting the
 * transaction opens the sheet, and clearing it closes the sheet. The user's subaccounts are read
 * here and handed down, so that descriptions of transfers can tell own accounts from those of
 * others.
 */
import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { StyleSheet, View } from 'react-native';
import { BottomSheet } from '../../../design-system/sheet/BottomSheet';
import { BottomSheetHeader } from '../../../design-system/sheet/BottomSheetHeader';
import { useSheetBottomPadding } from '../../../design-system/sheet/useSheetBottomPadding';
import { Typography } from '../../../design-system/text/Typography';
import { theme } from '../../../design-system/theme/theme';
import { formatInstrumentName } from '../../../model/instruments/formatInstrumentName';
import { useSubaccounts } from '../../../session/useSubaccounts';
import { getTypeLabel } from '../getTypeLabel';
import { TransactionDetailsItems, type TransactionDetailsItemsProps } from './TransactionDetailsItems';

type TransactionLogDrawerProps = Pick<TransactionDetailsItemsProps, 'decimals'> & {
  /** The sheet is open while this is set */
  transaction: TransactionDetailsItemsProps['transaction'] | undefined;
  /**
   * Has to clear the transaction, because isOpen is derived from it and nothing in here stores
   * whether the sheet is open.
   */
  onDismiss: () => void;
};

/** The details of an entry in the transaction log. */
export function TransactionLogDrawer({ transaction, onDismiss, decimals }: TransactionLogDrawerProps) {
  const { subaccounts } = useSubaccounts();
  const paddingBottom = useSheetBottomPadding(40);
  // Without an entry the sheet is still rendered, but closed, with an empty title and no rows. An
  // entry without an instrument is announced by the label of its type.
  return (
    <BottomSheet
      isOpen={transaction !== undefined}
      onDismiss={onDismiss}
      withContainer={false}
      aria-label={transaction && (transaction.instrument_name || getTypeLabel(transaction.type))}
    >
      <BottomSheetScrollView showsVerticalScrollIndicator={false} style={styles.sheet}>
        {/* The sheet measures only the content of its scroll view */}
        <View style={[styles.content, { paddingBottom }]} testID="transaction-details">
          <BottomSheetHeader
            title={<Typography variant="h6">{formatInstrumentName(transaction?.instrument_name ?? '')}</Typography>}
            closeButton
          />
          {transaction && (
            <TransactionDetailsItems transaction={transaction} accounts={subaccounts} decimals={decimals} />
          )}
        </View>
      </BottomSheetScrollView>
    </BottomSheet>
  );
}

/**
 * The scroll view carries the background and the rounded top corners; the view inside it has the
 * padding, so that the padding is measured with the content.
 */
const styles = StyleSheet.create({
  sheet: { borderTopLeftRadius: 24, borderTopRightRadius: 24, backgroundColor: theme.color.darkGray[100] },
  content: { paddingHorizontal: 16, paddingTop: 16 },
});
