import { useState } from 'react';
import type { DepositRecord } from '../../../api-client/types/wallet.ts';
import { BottomSheet } from '../../../design-system/sheet/BottomSheet';
import { t } from '../../../i18n/translate';
import { depositKey, type useDepositHistory } from '../useDepositHistory';
import { TransactionDetailsAddress } from './TransactionDetailsAddress';
import { TransactionDetailsAmount } from './TransactionDetailsAmount';
import { TransactionDetailsEditNote } from './TransactionDetailsEditNote';
import { TransactionDetailsHeader } from './TransactionDetailsHeader';
import { TransactionDetailsNote } from './TransactionDetailsNote';
import { useSaveNote } from './useSaveNote';

type DepositScreenBottomSheetProps = {
  /** The sheet is open as long as there is one */
  transaction: DepositRecord | undefined;
  onDismiss: () => void;
  /** Where the deposit is listed */
  history: Pick<ReturnType<typeof useDepositHistory>, 'change' | 'refresh'>;
};

/** All about a deposit. */
export function DepositScreenBottomSheet({ transaction, onDismiss, history }: DepositScreenBottomSheetProps) {
  const { saveNote, isSavingNote } = useSaveNote(history.refresh);

  const save = async (deposit: DepositRecord, note: string) => {
    const { address, transaction_id, currency } = deposit;
    if (!(await saveNote({ type: 'deposit', currency, note, id: { address, transaction_id } }))) return;
    history.change(depositKey(deposit), { note });
    onDismiss();
  };

  return (
    <BottomSheet
      isOpen={transaction !== undefined}
      onDismiss={onDismiss}
      isBusy={isSavingNote}
      space={2}
      keyboardBehavior="extend"
      keyboardBlurBehavior="restore"
      aria-label={t('TransactionDetailsHeader.depositDetails')}
    >
      {transaction && (
        <Details transaction={transaction} onSave={(note) => save(transaction, note)} onCancel={onDismiss} />
      )}
    </BottomSheet>
  );
}

type DetailsProps = {
  transaction: DepositRecord;
  onSave: (note: string) => Promise<void>;
  onCancel: () => void;
};

function Details({ transaction, onSave, onCancel }: DetailsProps) {
  const [isEditing, setIsEditing] = useState(false);
  const { currency, address, amount, note = '' } = transaction;
  return (
    <>
      <TransactionDetailsHeader transaction={transaction} currency={currency} type="deposit" />
      {isEditing ? (
        <TransactionDetailsEditNote note={note} onConfirm={onSave} onCancel={onCancel} />
      ) : (
        <>
          <TransactionDetailsAddress depositAddress={address} />
          <TransactionDetailsAmount amount={amount} currency={currency} />
          <TransactionDetailsNote note={note} setIsEditable={() => setIsEditing(true)} />
        </>
      )}
    </>
  );
}
