import type { TransferRecord } from '../../../api-client/types/wallet';
import { useAppSelector } from '../../../store/hooks';
import { usernameSelector } from '../../../store/selectors/userSelectors';
import { TransactionDetailsAmount } from '../../history/details/TransactionDetailsAmount';
import { TransactionDetailsBottomSheet } from '../../history/details/TransactionDetailsBottomSheet';
import { useSaveNote } from '../../history/details/useSaveNote';
import { TransactionDetailsSourceDestination } from './TransactionDetailsSourceDestination';
import type { useTransferHistory } from './useTransferHistory';

type TransferDetailsBottomSheetProps = {
  /** The sheet is open while this is set */
  transaction: TransferRecord | undefined;
  onDismiss: () => void;
  currency: string;
  /** The history that lists the transfer */
  history: Pick<ReturnType<typeof useTransferHistory>, 'change' | 'refresh'>;
};

/** The details of a transfer of funds. */
export function TransferDetailsBottomSheet({
  transaction,
  onDismiss,
  currency,
  history,
}: TransferDetailsBottomSheetProps) {
  const username = useAppSelector(usernameSelector);
  const { saveNote, isSavingNote } = useSaveNote(history.refresh);
  const save = async ({ id }: TransferRecord, note: string) => {
    if (await saveNote({ type: 'transfer', currency, note, id })) history.change(id, { note });
  };
  return (
    <TransactionDetailsBottomSheet
      transaction={transaction}
      type="transfer"
      onDismiss={onDismiss}
      isBusy={isSavingNote}
      onSaveNote={save}
      renderDetails={({ direction, other_side, amount, currency }) => (
        <>
          <TransactionDetailsSourceDestination type="source" name={direction === 'payment' ? username : other_side} />
          <TransactionDetailsSourceDestination
            type="destination"
            name={direction === 'payment' ? other_side : username}
          />
          <TransactionDetailsAmount amount={amount} currency={currency} />
        </>
      )}
    />
  );
}
