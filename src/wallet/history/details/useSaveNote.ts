/*
 * Sends a changed note to the exchange and reports the outcome in a toast. The caller passes the
 * function that reloads its history and gets back a save function with a busy flag.
 */
import type { ZolvantClient } from '../../../api-client/client/ZolvantClient';
import { errorReason, isZolvantError } from '../../../api-client/connection/apiErrors';
import { useZolvantClient } from '../../../api-client/react/ZolvantClientContext';
import { t } from '../../../i18n/translate';
import { useToast } from '../../../store/toasts/useToast';
import { useWalletRequest } from '../../useWalletRequest';

/**
 * Taken from the client's method, so the parameters can't drift apart from the request.
 */
type NoteChange = Parameters<ZolvantClient['editNote']>[0];

/** Saves the user's note about a transaction. */
export function useSaveNote(reload: () => Promise<unknown>) {
  const client = useZolvantClient();
  const { showToast } = useToast();
  const { send, isSending } = useWalletRequest('saveNote');

  /** Resolves to true if the note was saved. Otherwise the user has seen an error message. */
  const saveNote = async (change: NoteChange): Promise<boolean> => {
    // Withdrawals share the messages of deposits; only transfers have their own.
    const sheet = change.type === 'transfer' ? 'TransferScreenBottomSheet' : 'DepositScreenBottomSheet';
    const topText = t(`${sheet}.topTxt`);
    const { status } = await send({
      request: client.editNote,
      params: change,
      reload,
      // Only a note that is too long gets its own message. For other errors, undefined leaves the
      // explanation to the wallet request.
      explainRefusal: (error) =>
        isZolvantError(error) && errorReason(error) === 'too long'
          ? { variant: 'error', topText, bottomText: t('TransactionDetailsEditNote.tooLongNoteError') }
          : undefined,
    });
    if (status !== 'done') return false;
    showToast({ variant: 'system', topText, bottomText: t(`${sheet}.bottomTxt`) });
    return true;
  };

  return { saveNote, isSavingNote: isSending };
}
