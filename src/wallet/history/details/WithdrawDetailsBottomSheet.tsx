/*
 * Shows a withdrawal in the shared details sheet, where the user can write a note or cancel the
 * withdrawal. Both actions send a request and keep the sheet busy until it ends. The recipient's
 * name is not part of the record, so it is looked up in the address book. A successful
 * cancellation closes the sheet and opens a drawer that confirms it.
 */
import { useState } from 'react';
import { useZolvantClient } from '../../../api-client/react/ZolvantClientContext';
import type { WithdrawalRecord } from '../../../api-client/types/wallet';
import { Button } from '../../../design-system/buttons/Button';
import { t } from '../../../i18n/translate';
import { useIsomorphicEffect } from '../../../live/useIsomorphicEffect';
import { useLoaded } from '../../../live/useLoaded';
import { useWalletRequest } from '../../useWalletRequest';
import { WithdrawalCancelledDrawer } from '../../withdrawal/WithdrawalResultDrawers';
import type { useWithdrawalsHistory } from '../useWithdrawalsHistory';
import { TransactionDetailsAddress } from './TransactionDetailsAddress';
import { TransactionDetailsAmount } from './TransactionDetailsAmount';
import { TransactionDetailsBottomSheet } from './TransactionDetailsBottomSheet';
import { TransactionDetailsFee } from './TransactionDetailsFee';
import { TransactionDetailsName } from './TransactionDetailsName';
import { useSaveNote } from './useSaveNote';

type WithdrawDetailsBottomSheetProps = {
  /** The sheet is open while this is set */
  transaction: WithdrawalRecord | undefined;
  onDismiss: () => void;
  /** The history that lists the withdrawal */
  history: Pick<ReturnType<typeof useWithdrawalsHistory>, 'change' | 'refresh'>;
};

/**
 * The states in which the button for cancelling is shown. In any other state the footer stays
 * empty.
 */
const CANCELLABLE = ['unconfirmed', 'confirmed'];

/** The details of a withdrawal, which can be cancelled here until it is sent. */
export function WithdrawDetailsBottomSheet({ transaction, onDismiss, history }: WithdrawDetailsBottomSheetProps) {
  const client = useZolvantClient();
  const { saveNote, isSavingNote } = useSaveNote(history.refresh);
  const { send, isSending: isCancelling } = useWalletRequest('cancelWithdrawal');
  // Kept outside the sheet's content, as that content disappears with the transaction while the
  // drawer still has to open.
  const [isCancelled, setIsCancelled] = useState(false);

  // The row is changed only after the exchange has accepted the note, so a failed save leaves the
  // old note in the list.
  const save = async ({ id, currency }: WithdrawalRecord, note: string) => {
    if (await saveNote({ type: 'withdrawal', currency, note, id })) history.change(id, { note });
  };
  // Changes no row itself: the new state reaches the list through the history's refresh, which is
  // passed along as the reload function.
  const cancel = async ({ id, currency }: WithdrawalRecord) => {
    const { status } = await send({
      request: client.cancelWithdrawal,
      params: { currency, id },
      reload: history.refresh,
    });
    // Without a successful answer the sheet stays open, and no confirmation appears.
    if (status !== 'done') return;
    // Clears the transaction through the parent, so that the sheet makes way for the drawer.
    onDismiss();
    setIsCancelled(true);
  };

  return (
    <>
      <TransactionDetailsBottomSheet
        transaction={transaction}
        type="withdrawal"
        onDismiss={onDismiss}
        isBusy={isSavingNote || isCancelling}
        onSaveNote={save}
        renderDetails={(withdrawal) => <Details {...withdrawal} />}
        renderFooter={(withdrawal) =>
          CANCELLABLE.includes(withdrawal.state) && (
            <Button
              variant="error"
              isDisabled={isCancelling}
              onPress={() => void cancel(withdrawal)}
              testID="cancel-withdrawal"
            >
              {t('WithdrawDetailsBottomSheet.cancelWithdrawal')}
            </Button>
          )
        }
      />
      <WithdrawalCancelledDrawer isOpen={isCancelled} onDismiss={() => setIsCancelled(false)} />
    </>
  );
}

/**
 * A component of its own, because the name comes from a hook, which needs a component to run in
 * and not a plain render function.
 */
function Details({ currency, address, amount, fee }: WithdrawalRecord) {
  const name = useRecipientName(currency, address);
  return (
    <>
      <TransactionDetailsName name={name} />
      <TransactionDetailsAddress depositAddress={address} />
      <TransactionDetailsAmount amount={amount} currency={currency} />
      <TransactionDetailsFee fee={fee} currency={currency} />
    </>
  );
}

/** The address's label in the address book; empty if it isn't there. */
function useRecipientName(currency: string, address: string): string {
  // Loaded per currency, so another address in the same currency is looked up in the entries at
  // hand. Until they arrive, the list is empty and so is the name.
  const { value: entries = [], reload } = useLoaded(
    (client) => client.getAddressBook({ currency, type: 'withdrawal' }),
    [currency],
    { failure: 'The address book was not loaded', isPrivate: true },
  );
  // Loads the address book when the details appear, and again if the reload function changes, as
  // it may with the currency.
  useIsomorphicEffect(() => void reload(), [reload]);
  return entries.find((entry) => entry.address === address)?.label ?? '';
}
