import { useEffect, useRef, useState } from 'react';
import { describeError } from '../../api-client/connection/apiErrors.ts';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import type { AddressBookEntryRecord, WithdrawalRecord } from '../../api-client/types/wallet.ts';
import { t } from '../../i18n/translate';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { useOwnedState } from '../../live/useOwnedState';
import { getCurrencySettings } from '../../model/currencies/currencySettings';
import { floatSubs } from '../../model/numbers/decimalArithmetic';
import { isAppActive, onAppStateChange } from '../../platform/app-state/appState';
import { useActions } from '../../session/actions/ActionsContext';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { currenciesSelector } from '../../store/selectors/inventorySelectors';
import { portfolioForCurrencySelector } from '../../store/selectors/orderSelectors';
import { userAsyncActions } from '../../store/thunks/userAsyncActions';
import { useToast } from '../../store/toasts/useToast';
import { readAmount, writeAll } from '../amountText';
import { useWalletRequest } from '../useWalletRequest';
import { explainRefusal } from './explainRefusal';
import { getFeeOptions } from './getFeeOptions';

type Form = {
  amount: string;
  /** As the user chose it. */
  priority?: string;
};

const EMPTY: Form = { amount: '', priority: undefined };
const LEAST_PAUSE_MS = 5000;

type Options = {
  currency: string;
  /** Where the money goes. */
  selectedAddress: AddressBookEntryRecord | undefined;
};

/** The form of a withdrawal. It starts afresh for another coin, and when the user leaves the app. */
export function useWithdrawal({ currency, selectedAddress }: Options) {
  const client = useZolvantClient();
  const dispatch = useAppDispatch();
  const { showToast } = useToast();
  const actions = useActions();
  const { send, isSending } = useWalletRequest('withdraw');
  const record = useAppSelector((state) => currenciesSelector(state)[currency]);
  const available = useAppSelector(
    (state) => portfolioForCurrencySelector(state, currency)?.available_withdrawal_funds,
  );
  const [{ amount, priority: chosen }, form] = useOwnedState(EMPTY, [currency], true);
  /** What the user ordered here last. */
  const [withdrawal, setWithdrawal] = useState<WithdrawalRecord>();

  const { transfers: decimals } = getCurrencySettings(currency).decimals;
  const options = record ? getFeeOptions(record) : [];
  const option = options.find(({ name }) => name === chosen) ?? options.at(-1);

  /** The most that can be sent, as far as that is known. */
  const mostFor = (fee: number | undefined) =>
    available === undefined || fee === undefined ? undefined : Math.max(0, floatSubs(available, fee));

  const changeAmount = (entry: string) => {
    const next = readAmount(entry, { decimals, most: mostFor(option?.fee) });
    if (next !== null) form.set({ amount: next });
  };

  const onSetMaxAmount = () => {
    const most = mostFor(option?.fee);
    if (most !== undefined) form.set({ amount: writeAll(most, decimals) });
  };

  const changePriority = () => {
    const next = options[(options.findIndex(({ name }) => name === option?.name) + 1) % options.length];
    if (next)
      form.set({ priority: next.name, amount: readAmount(amount, { decimals, most: mostFor(next.fee) }) ?? amount });
  };

  const resetWithdrawalState = () => {
    form.set(EMPTY);
    setWithdrawal(undefined);
  };
  const changeWithdrawalState = (state: string) => {
    // With the answer to its mail, the withdrawal is settled
    if (state !== 'unconfirmed') resetWithdrawalState();
  };
  const latestChange = useRef(changeWithdrawalState);
  useEffect(() => {
    latestChange.current = changeWithdrawalState;
  });
  useIsomorphicEffect(() => {
    if (withdrawal?.state !== 'unconfirmed') return;
    const { id, currency } = withdrawal;
    const take = (record: WithdrawalRecord) => void (record.id === id && latestChange.current(record.state));
    // The mail may have been answered before this began, or during a break
    const read = () =>
      client.getWithdrawals({ currency, count: 10, offset: 0 }).then(
        ({ data }) => data.forEach(take),
        (error) => console.info('The state of a withdrawal was not read:', describeError(error)),
      );
    void read();
    const channel = `withdrawal.${currency.toLowerCase()}`;
    return client.subscribe<WithdrawalRecord>(channel, ({ data }) => take(data), { onBack: () => void read() });
  }, [client, withdrawal]);

  const onAppLeft = () => {
    // The user may be fetching the code that the exchange asks for
    if (!actions.isUnanswered('wallet')) resetWithdrawalState();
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
      leastMs: LEAST_PAUSE_MS,
      explainRefusal: (error) => explainRefusal(error, currency),
      reload: () => dispatch(userAsyncActions.fetchAccountSummary()),
    });
    if (outcome.status !== 'done') return;
    setWithdrawal(outcome.answer);
    if (outcome.answer.state !== 'unconfirmed')
      showToast({ variant: 'system', bottomText: t('Withdraw.withdrawalWithoutConfirmationInfo') });
  };

  return {
    amount,
    available,
    priority: option?.name,
    /** Missing until the exchange has listed the coin. */
    withdrawalFee: option?.fee,
    /** "unconfirmed" as long as the withdrawal waits for its mail. */
    state: withdrawal?.state,
    id: withdrawal?.id,
    canWithdraw: isComplete && !isSending,
    changeAmount,
    changePriority,
    onSetMaxAmount,
    onWithdraw,
    changeWithdrawalState,
    resetWithdrawalState,
  };
}
