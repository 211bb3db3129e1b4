import { useCallback } from 'react';
import type { Action } from '../session/actions/Action';
import { useActions, useIsUnderWay } from '../session/actions/ActionsContext';

/** What the wallet asks the exchange to change. */
type WalletRequestKind =
  | 'withdraw'
  | 'answerWithdrawalMail'
  | 'cancelWithdrawal'
  | 'createDepositAddress'
  | 'declareOriginator'
  | 'saveAddress'
  | 'removeAddress'
  | 'saveNote'
  | 'transfer'
  | 'setWithdrawalDelay'
  | 'setWithdrawalLimit'
  | 'changeSecondaryEmail';

type WalletRequest<Params extends object, Answer> = Omit<Action<Params, Answer>, 'key'> &
  Required<Pick<Action<Params, Answer>, 'reload'>>;

/**
 * For every request of the wallet that changes something. It goes out once, at once and as pressed, also when the
 * exchange wants a second factor first, and what went wrong is reported:
 *
 *     const { send, isSending } = useWalletRequest('withdraw');
 *     const { status } = await send({ request: client.withdraw, params: withdrawal, reload });
 *     if (status === 'done') showToast({ variant: 'success', bottomText });
 *
 * Of each kind one request is under way at a time, whichever screen began it: `isSending` turns the others' buttons off.
 */
export function useWalletRequest(kind: WalletRequestKind) {
  const { act } = useActions();
  const key = `wallet/${kind}`;
  const isSending = useIsUnderWay(key);
  const send = useCallback(
    <Params extends object, Answer>(request: WalletRequest<Params, Answer>) => act({ ...request, key }),
    [act, key],
  );
  return { send, isSending };
}
