import { useState } from 'react';
import type { TransferRecord } from '../../../api-client/types/wallet.ts';
import { BottomSheet } from '../../../design-system/sheet/BottomSheet';
import { t } from '../../../i18n/translate';
import { useAppSelector } from '../../../store/hooks';
import { usernameSelector } from '../../../store/selectors/userSelectors';
import { TransactionDetailsAmount } from '../../history/details/TransactionDetailsAmount';
import { TransactionDetailsEditNote } from '../../history/details/TransactionDetailsEditNote';
import { TransactionDetailsHeader } from '../../history/details/TransactionDetailsHeader';
import { TransactionDetailsNote } from '../../history/details/TransactionDetailsNote';
import { useSaveNote } from '../../history/details/useSaveNote';
import { TransactionDetailsSourceDestination } from './TransactionDetailsSourceDestination';
import type { useTransferHistory } from './useTransferHistory';

type TransferDetailsBottomSheetProps = {
  /** The sheet is open as long as there is one */
  transaction: TransferRecord | undefined;
  onDismiss: () => void;
  currency: string;
  /** Where the transfer is listed */
  history: Pick<ReturnType<typeof useTransferHistory>, 'change' | 'refresh'>;
};

/** All about funds that were transferred. */
export function TransferDetailsBottomSheet({
  transaction,
  onDismiss,
  currency,
  history,
}: TransferDetailsBottomSheetProps) {
  const { saveNote, isSavingNote } = useSaveNote(history.refresh);
  const save = async (id: number, note: string) => {
    if (await saveNote({ type: 'transfer', currency, note, id })) history.change(id, { note });
  };
  return (
    <BottomSheet
      isOpen={transaction !== undefined}
      onDismiss={onDismiss}
      isBusy={isSavingNote}
      space={2}
      keyboardBehavior="extend"
      keyboardBlurBehavior="restore"
      aria-label={t('TransactionDetailsHeader.transferDetails')}
    >
      {transaction && (
        <Details transaction={transaction} onSave={(note) => save(transaction.id, note)} onCancel={onDismiss} />
      )}
    </BottomSheet>
  );
}

type DetailsProps = { transaction: TransferRecord; onSave: (note: string) => Promise<void>; onCancel: () => void };

function Details({ transaction, onSave, onCancel }: DetailsProps) {
  const [isEditing, setIsEditing] = useState(false);
  const username = useAppSelector(usernameSelector);
  const { currency, direction, other_side, amount, note = '' } = transaction;
  const isPayment = direction === 'payment';
  return (
    <>
      <TransactionDetailsHeader transaction={transaction} currency={currency} type="transfer" />
      {isEditing ? (
        <TransactionDetailsEditNote note={note} onConfirm={onSave} onCancel={onCancel} />
      ) : (
        <>
          <TransactionDetailsSourceDestination type="source" name={isPayment ? username : other_side} />
          <TransactionDetailsSourceDestination type="destination" name={isPayment ? other_side : username} />
          <TransactionDetailsAmount amount={amount} currency={currency} />
          <TransactionDetailsNote note={note} setIsEditable={() => setIsEditing(true)} />
        </>
      )}
    </>
  );
}
