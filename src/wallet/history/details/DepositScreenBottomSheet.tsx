/*
 * Shows a deposit in the shared details sheet and saves the note that the user writes about it. A
 * confirmed note goes to the exchange first, then into the listed row, and last the sheet closes.
 */
import type { DepositRecord } from '../../../api-client/types/wallet';
import { depositKey, type useDepositHistory } from '../useDepositHistory';
import { TransactionDetailsAddress } from './TransactionDetailsAddress';
import { TransactionDetailsAmount } from './TransactionDetailsAmount';
import { TransactionDetailsBottomSheet } from './TransactionDetailsBottomSheet';
import { useSaveNote } from './useSaveNote';

type DepositScreenBottomSheetProps = {
  /** The sheet is open while this is set */
  transaction: DepositRecord | undefined;
  onDismiss: () => void;
  /** The history that lists the deposit */
  history: Pick<ReturnType<typeof useDepositHistory>, 'change' | 'refresh'>;
};

/** The details of a deposit. */
export function DepositScreenBottomSheet({ transaction, onDismiss, history }: DepositScreenBottomSheetProps) {
  // The history's refresh serves as the reload function of the note request.
  const { saveNote, isSavingNote } = useSaveNote(history.refresh);

  const save = async (deposit: DepositRecord, note: string) => {
    const { address, transaction_id, currency } = deposit;
    // A failed save leaves the sheet open and the row unchanged.
    if (!(await saveNote({ type: 'deposit', currency, note, id: { address, transaction_id } }))) return;
    // The row is found by transaction and address together, so another payment of the same
    // transaction keeps its own note.
    history.change(depositKey(deposit), { note });
    onDismiss();
  };

  return (
    <TransactionDetailsBottomSheet
      transaction={transaction}
      type="deposit"
      onDismiss={onDismiss}
      isBusy={isSavingNote}
      onSaveNote={save}
      renderDetails={({ address, amount, currency }) => (
        <>
          <TransactionDetailsAddress depositAddress={address} />
          <TransactionDetailsAmount amount={amount} currency={currency} />
        </>
      )}
    />
  );
}
