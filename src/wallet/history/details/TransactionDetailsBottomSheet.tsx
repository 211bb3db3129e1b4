/*
 * Draws the bottom sheet that the kinds of wallet transactions share: a header, the details or the
 * note editor, and an optional footer. Callers supply the parts that differ as render functions,
 * which receive the open record. The outer component owns the sheet and stays mounted, while the
 * inner one exists only as long as a transaction is set. Its editing state is therefore lost when
 * the transaction is cleared, and the next opening starts with the details.
 */
import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { DepositRecord, TransferRecord, WithdrawalRecord } from '../../../api-client/types/wallet';
import { BottomSheet } from '../../../design-system/sheet/BottomSheet';
import { useSheetBottomPadding } from '../../../design-system/sheet/useSheetBottomPadding';
import { theme } from '../../../design-system/theme/theme';
import { t } from '../../../i18n/translate';
import { TransactionDetailsEditNote } from './TransactionDetailsEditNote';
import { TransactionDetailsHeader } from './TransactionDetailsHeader';
import { TransactionDetailsNote } from './TransactionDetailsNote';

/**
 * Generic, so that a caller's functions get back the same record type that it passed in, without
 * casts.
 */
type DetailsProps<Transaction> = {
  transaction: Transaction;
  type: 'deposit' | 'withdrawal' | 'transfer';
  /**
   * Also runs when the user cancels editing the note, which closes the whole sheet.
   */
  onDismiss: () => void;
  /**
   * The note editor waits for this promise and disables its save button meanwhile.
   */
  onSaveNote: (transaction: Transaction, note: string) => Promise<void>;
  /** Hidden while the user edits the note */
  renderDetails: (transaction: Transaction) => ReactNode;
  /**
   * Drawn below both the details and the note editor, so it stays visible during editing.
   */
  renderFooter?: (transaction: Transaction) => ReactNode;
};

/**
 * The transaction is taken out and declared again because it may be undefined here, while the
 * inner component needs one.
 */
type TransactionDetailsBottomSheetProps<Transaction> = Omit<DetailsProps<Transaction>, 'transaction'> & {
  /** The sheet is open while this is set */
  transaction: Transaction | undefined;
  isBusy: boolean;
};

/** The details of a transaction, with a note that the user can edit. */
export function TransactionDetailsBottomSheet<Transaction extends DepositRecord | WithdrawalRecord | TransferRecord>({
  transaction,
  isBusy,
  ...props
}: TransactionDetailsBottomSheetProps<Transaction>) {
  const paddingBottom = useSheetBottomPadding(56);
  return (
    <BottomSheet
      isOpen={transaction !== undefined}
      onDismiss={props.onDismiss}
      isBusy={isBusy}
      withContainer={false}
      keyboardBehavior="extend"
      keyboardBlurBehavior="restore"
      aria-label={t(`TransactionDetailsHeader.${props.type}Details`)}
    >
      {/* On low phones, a withdrawal's button for cancelling is below the edge */}
      <BottomSheetScrollView
        showsVerticalScrollIndicator={false}
        // Otherwise, the first press after typing would only close a phone's keyboard
        keyboardShouldPersistTaps="handled"
        style={styles.sheet}
      >
        <View style={[styles.content, { paddingBottom }]}>
          {transaction && <Details {...props} transaction={transaction} />}
        </View>
      </BottomSheetScrollView>
    </BottomSheet>
  );
}

/**
 * New data for the open record only changes the props, so an edit in progress goes on.
 */
function Details<Transaction extends DepositRecord | WithdrawalRecord | TransferRecord>({
  transaction,
  type,
  onDismiss,
  onSaveNote,
  renderDetails,
  renderFooter,
}: DetailsProps<Transaction>) {
  const [isEditing, setIsEditing] = useState(false);
  const { currency } = transaction;
  // A record without a note counts as one with an empty note, which makes the note view offer a
  // button to add one.
  const note = transaction.note ?? '';
  return (
    <>
      <TransactionDetailsHeader transaction={transaction} currency={currency} type={type} />
      {isEditing ? (
        <TransactionDetailsEditNote
          note={note}
          onConfirm={(text) => onSaveNote(transaction, text)}
          onCancel={onDismiss}
        />
      ) : (
        <>
          {renderDetails(transaction)}
          <TransactionDetailsNote note={note} setIsEditable={() => setIsEditing(true)} />
        </>
      )}
      {renderFooter?.(transaction)}
    </>
  );
}

const styles = StyleSheet.create({
  sheet: { borderTopLeftRadius: 24, borderTopRightRadius: 24, backgroundColor: theme.color.darkGray[100] },
  content: { gap: 16, paddingHorizontal: 24, paddingTop: 24 },
});
