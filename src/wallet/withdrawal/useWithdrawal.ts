import { useEffect, useRef, useState } from 'react';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import type { AddressBookEntryRecord, WithdrawalRecord } from '../../api-client/types/wallet';
import type { MessageId } from '../../i18n/messages/en';
import { t } from '../../i18n/translate';
import { useOwnedState } from '../../live/useOwnedState';
import { getCurrencySettings } from '../../model/currencies/currencySettings';
import { floatSubs } from '../../model/numbers/decimalArithmetic';
import { useAppNavigation } from '../../navigation/routes';
import { isAppActive, onAppStateChange } from '../../platform/app-state/appState';
import { useActions } from '../../session/actions/ActionsContext';
import { useAppSelector } from '../../store/hooks';
import { currenciesSelector } from '../../store/selectors/inventorySelectors';
import { portfolioForCurrencySelector } from '../../store/selectors/orderSelectors';
import { useToast } from '../../store/toasts/useToast';
import { formatMaxAmount, readAmount } from '../amountText';
import { useWithdrawalsHistory } from '../history/useWithdrawalsHistory';
import { useReloadBalance } from '../useReloadBalance';
import { useWalletRequest } from '../useWalletRequest';
import { explainRefusal } from './explainRefusal';
import { getFeeOptions } from './getFeeOptions';

type Form = {
  amount: string;
  /** The user's choice. */
  priority?: string;
};

const EMPTY: Form = { amount: '', priority: undefined };
const COOLDOWN_MS = 5000;

type Options = {
  currency: string;
  /** The recipient. */
  selectedAddress: AddressBookEntryRecord | undefined;
};

/** The form of a withdrawal. It is reset when the currency changes and when the user leaves the app. */
export function useWithdrawal({ currency, selectedAddress }: Options) {
  const client = useZolvantClient();
  const navigation = useAppNavigation();
  const reloadBalance = useReloadBalance();
  const { showToast } = useToast();
  const actions = useActions();
  const { send, isSending } = useWalletRequest('withdraw');
  const record = useAppSelector((state) => currenciesSelector(state)[currency]);
  const available = useAppSelector(
    (state) => portfolioForCurrencySelector(state, currency)?.available_withdrawal_funds,
  );
  const [{ amount, priority: chosen }, form] = useOwnedState(EMPTY, [currency], true);
  /** The last withdrawal that the user sent from this screen. */
  const [withdrawal, setWithdrawal] = useState<WithdrawalRecord>();
  const { withdrawals, refresh } = useWithdrawalsHistory(withdrawal?.currency ?? currency);

  const { transfers: decimals } = getCurrencySettings(currency).decimals;
  const options = record ? getFeeOptions(record) : [];
  const option = options.find(({ name }) => name === chosen) ?? options.at(-1);

  /** The highest amount that can be withdrawn at this fee; undefined until it is known. */
  const getMaxAmount = (fee: number | undefined) =>
    available === undefined || fee === undefined ? undefined : Math.max(0, floatSubs(available, fee));

  /** Returns whether the amount was accepted. */
  const changeAmount = (entry: string, isPasted = false) => {
    // On blur the same text comes again: keep it even if the balance fell, as the user may be pressing "Withdraw"
    const isSame = Number(entry) === Number(amount);
    const next = readAmount(entry, { decimals, max: isSame ? undefined : getMaxAmount(option?.fee), isPasted });
    if (next !== null) form.set({ amount: next });
    return next !== null;
  };

  const onSetMaxAmount = () => {
    const max = getMaxAmount(option?.fee);
    if (max !== undefined) form.set({ amount: formatMaxAmount(max, decimals) });
  };

  const changePriority = () => {
    const next = options[(options.findIndex(({ name }) => name === option?.name) + 1) % options.length];
    if (!next) return;
    // While a withdrawal is being sent, the balance may already exclude its amount
    const max = isSending ? undefined : getMaxAmount(next.fee);
    form.set({ priority: next.name, amount: readAmount(amount, { decimals, max }) ?? amount });
  };

  const resetWithdrawalState = () => setWithdrawal(undefined);
  /** Closes the notice once the withdrawal was confirmed or cancelled, on whichever device. */
  const changeWithdrawalState = (state: string) => {
    if (withdrawal?.state === 'unconfirmed' && state !== 'unconfirmed') resetWithdrawalState();
  };
  const reportedState = withdrawals.find(({ id }) => id === withdrawal?.id)?.state;
  useEffect(() => {
    if (reportedState) changeWithdrawalState(reportedState);
  });

  const onAppLeft = () => {
    // The user may have left to fetch a code that the exchange asked for
    if (actions.isUnanswered('wallet')) return;
    form.set(EMPTY);
    resetWithdrawalState();
  };
  const latestOnAppLeft = useRef(onAppLeft);
  useEffect(() => {
    latestOnAppLeft.current = onAppLeft;
  });
  useEffect(() => onAppStateChange(() => isAppActive() || latestOnAppLeft.current()), []);

  const isComplete = Number(amount) > 0 && Boolean(selectedAddress) && available !== undefined && option !== undefined;

  const onWithdraw = async () => {
    if (!isComplete || !selectedAddress) return;
    const { name: priority } = option;
    const outcome = await send({
      request: client.withdraw,
      params: { currency, address: selectedAddress.address, amount: Number(amount), ...(priority && { priority }) },
      cooldownMs: COOLDOWN_MS,
      explainRefusal: (error) => explainRefusal(error, currency),
      reload: () => Promise.all([reloadBalance(currency), refresh()]),
    });
    // Cleared, so that another press can't send the same withdrawal again. An amount typed meanwhile stays.
    const mayBeOrdered = outcome.status === 'done' || outcome.status === 'unanswered';
    if (mayBeOrdered && Number(form.get().amount) === Number(amount)) form.set(EMPTY);
    if (outcome.status !== 'done') return;
    setWithdrawal(outcome.answer);
    const tell = (id: MessageId) => void showToast({ variant: 'system', bottomText: t(id) });
    if (outcome.answer.state !== 'unconfirmed') tell('Withdraw.withdrawalWithoutConfirmationInfo');
    // The notice about the e-mail only shows on this screen
    else if (!navigation.isFocused()) tell('CheckYourEmailDrawer.title');
  };

  return {
    amount,
    available,
    priority: option?.name,
    /** Undefined until the exchange has listed the currency. */
    withdrawalFee: option?.fee,
    /** "unconfirmed" while the withdrawal waits to be confirmed by e-mail. */
    state: withdrawal?.state,
    id: withdrawal?.id,
    canWithdraw: isComplete && !isSending,
    changeAmount,
    changePriority,
    onSetMaxAmount,
    onWithdraw,
    resetWithdrawalState,
  };
}
