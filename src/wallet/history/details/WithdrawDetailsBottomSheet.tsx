import { useState } from 'react';
import { useZolvantClient } from '../../../api-client/react/ZolvantClientContext';
import type { WithdrawalRecord } from '../../../api-client/types/wallet.ts';
import { Button } from '../../../design-system/buttons/Button';
import { BottomSheet } from '../../../design-system/sheet/BottomSheet';
import { t } from '../../../i18n/translate';
import { useIsomorphicEffect } from '../../../live/useIsomorphicEffect';
import { useLoaded } from '../../../live/useLoaded';
import { useWalletRequest } from '../../useWalletRequest';
import { WithdrawalCancelledDrawer } from '../../withdrawal/WithdrawalResultDrawers';
import type { useWithdrawalsHistory } from '../useWithdrawalsHistory';
import { TransactionDetailsAddress } from './TransactionDetailsAddress';
import { TransactionDetailsAmount } from './TransactionDetailsAmount';
import { TransactionDetailsEditNote } from './TransactionDetailsEditNote';
import { TransactionDetailsFee } from './TransactionDetailsFee';
import { TransactionDetailsHeader } from './TransactionDetailsHeader';
import { TransactionDetailsName } from './TransactionDetailsName';
import { TransactionDetailsNote } from './TransactionDetailsNote';
import { useSaveNote } from './useSaveNote';

type WithdrawDetailsBottomSheetProps = {
  /** The sheet is open as long as there is one */
  transaction: WithdrawalRecord | undefined;
  onDismiss: () => void;
  /** Where the withdrawal is listed */
  history: Pick<ReturnType<typeof useWithdrawalsHistory>, 'change' | 'refresh'>;
};

/** All about a withdrawal, which can be cancelled here until it goes out. */
export function WithdrawDetailsBottomSheet({ transaction, onDismiss, history }: WithdrawDetailsBottomSheetProps) {
  const client = useZolvantClient();
  const { saveNote, isSavingNote } = useSaveNote(history.refresh);
  const { send, isSending: isCancelling } = useWalletRequest('cancelWithdrawal');
  const [isCancelled, setIsCancelled] = useState(false);

  const save = async ({ id, currency }: WithdrawalRecord, note: string) => {
    if (await saveNote({ type: 'withdrawal', currency, note, id })) history.change(id, { note });
  };
  const cancel = async ({ id, currency }: WithdrawalRecord) => {
    const { status } = await send({
      request: client.cancelWithdrawal,
      params: { currency, id },
      reload: history.refresh,
    });
    if (status !== 'done') return;
    onDismiss();
    setIsCancelled(true);
  };

  return (
    <>
      <BottomSheet
        isOpen={transaction !== undefined}
        onDismiss={onDismiss}
        isBusy={isSavingNote || isCancelling}
        space={2}
        keyboardBehavior="extend"
        keyboardBlurBehavior="restore"
        aria-label={t('TransactionDetailsHeader.withdrawalDetails')}
      >
        {transaction && (
          <Details
            transaction={transaction}
            onSave={(note) => save(transaction, note)}
            onDismiss={onDismiss}
            onCancelWithdrawal={() => void cancel(transaction)}
            isCancelling={isCancelling}
          />
        )}
      </BottomSheet>
      <WithdrawalCancelledDrawer isOpen={isCancelled} onDismiss={() => setIsCancelled(false)} />
    </>
  );
}

const CANCELLABLE = ['unconfirmed', 'confirmed'];

type DetailsProps = {
  transaction: WithdrawalRecord;
  onSave: (note: string) => Promise<void>;
  onDismiss: () => void;
  onCancelWithdrawal: () => void;
  isCancelling: boolean;
};

function Details({ transaction, onSave, onDismiss, onCancelWithdrawal, isCancelling }: DetailsProps) {
  const [isEditing, setIsEditing] = useState(false);
  const { currency, address, amount, fee, state, note = '' } = transaction;
  const name = useRecipientName(currency, address);
  return (
    <>
      <TransactionDetailsHeader transaction={transaction} currency={currency} type="withdrawal" />
      {isEditing ? (
        <TransactionDetailsEditNote note={note} onConfirm={onSave} onCancel={onDismiss} />
      ) : (
        <>
          <TransactionDetailsName name={name} />
          <TransactionDetailsAddress depositAddress={address} />
          <TransactionDetailsAmount amount={amount} currency={currency} />
          <TransactionDetailsFee fee={fee} currency={currency} />
          <TransactionDetailsNote note={note} setIsEditable={() => setIsEditing(true)} />
        </>
      )}
      {CANCELLABLE.includes(state) && (
        <Button variant="error" isDisabled={isCancelling} onPress={onCancelWithdrawal} testID="cancel-withdrawal">
          {t('WithdrawDetailsBottomSheet.cancelWithdrawal')}
        </Button>
      )}
    </>
  );
}

/** What the address book calls an address; empty when it isn't there. */
function useRecipientName(currency: string, address: string): string {
  const { value: entries = [], reload } = useLoaded(
    (client) => client.getAddressBook({ currency, type: 'withdrawal' }),
    [currency],
    { failure: 'The address book was not loaded', isPrivate: true },
  );
  useIsomorphicEffect(() => void reload(), [reload]);
  return entries.find((entry) => entry.address === address)?.label ?? '';
}
