import { useCallback } from 'react';
import type { Action } from '../session/actions/Action';
import { useActions, useIsUnderWay } from '../session/actions/ActionsContext';

/** The kinds of request with which the wallet changes something. */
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
 * Sends every wallet request that changes something. Each press sends one request, without delay and with the
 * parameters of that moment, even if the exchange first asks for a second factor. Errors are shown to the user:
 *
 *     const { send, isSending } = useWalletRequest('withdraw');
 *     const { status } = await send({ request: client.withdraw, params: withdrawal, reload });
 *     if (status === 'done') showToast({ variant: 'success', bottomText });
 *
 * Only one request of each kind runs at a time, across all screens: use `isSending` to disable their buttons.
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
