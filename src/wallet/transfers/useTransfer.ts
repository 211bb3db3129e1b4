import { useEffect } from 'react';
import { errorDetails, errorReason, isZolvantError } from '../../api-client/connection/apiErrors';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import type { AddressBookEntryRecord } from '../../api-client/types/wallet';
import { t } from '../../i18n/translate';
import { useOwnedState } from '../../live/useOwnedState';
import { getCurrencySettings } from '../../model/currencies/currencySettings';
import { useAppSelector } from '../../store/hooks';
import { userIdSelector } from '../../store/selectors/userSelectors';
import { useToast } from '../../store/toasts/useToast';
import { writeNumber } from '../../trading/orders/numberText';
import { formatMaxAmount, readAmount, tidyAmount } from '../amountText';
import { useReloadBalance } from '../useReloadBalance';
import { useWalletRequest } from '../useWalletRequest';
import { useAccountBalance } from './useAccountBalance';
import { useTransferForm } from './useTransferForm';

const LIMIT_CROSSED = 13028;

type Options = {
  currency: string;
  /** The recipient of a transfer to another user. */
  selectedAddress: AddressBookEntryRecord | undefined;
};

/** The form of a transfer. Its amount is reset when the currency or the paying account changes. */
export function useTransfer({ currency, selectedAddress }: Options) {
  const client = useZolvantClient();
  const reloadBalance = useReloadBalance();
  const { showToast } = useToast();
  const { send, isSending } = useWalletRequest('transfer');
  const userId = useAppSelector(userIdSelector);
  const { state, ...form } = useTransferForm();
  const { transferType, source, destination } = state;

  // Transfers to other users are paid from the logged-in account
  const isToOther = transferType === 'otherZolvantAccount';
  const payer = isToOther ? userId : source;
  const balance = useAccountBalance(currency, payer);
  const [{ amount: entered }, field] = useOwnedState({ amount: '' }, [currency, payer], true);

  const { transfers: decimals } = getCurrencySettings(currency).decimals;
  const max = balance && Math.max(0, transferType === 'feeBalance' ? balance.feeBalance : balance.available);
  // The balance may have fallen since the user typed the amount
  const amount = readAmount(entered, { decimals, max }) ?? entered;
  useEffect(() => {
    if (amount !== entered) field.set({ amount });
  }, [amount, entered, field]);

  /** Returns whether the amount was accepted. */
  const changeAmount = (entry: string, isPasted = false) => {
    const next = readAmount(entry, { decimals, max, isPasted });
    if (next !== null) field.set({ amount: next });
    return next !== null;
  };
  const onSetMaxAmount = () => {
    if (balance && max !== undefined)
      field.set({ amount: balance.available < 0 ? '0' : formatMaxAmount(max, decimals) });
  };

  const explainRefusal = (error: unknown) => {
    if (!isZolvantError(error) || error.code !== LIMIT_CROSSED || errorReason(error) !== 'transfer_limit') return;
    const { limit, value } = errorDetails(error);
    const sums = { limit: writeNumber(Number(limit)), current: writeNumber(Number(value)) };
    return t('TransferScreen.transferLimitCrossed', { ...sums, currency });
  };
  const order = { currency, amount: Number(amount) };
  const rest = { explainRefusal, reload: () => reloadBalance(currency) };

  /** Returns the function that sends the form's transfer, or undefined while the form is incomplete. */
  const prepare = () => {
    if (balance === undefined || !(order.amount > 0)) return undefined;
    if (isToOther) {
      if (!selectedAddress) return undefined;
      const params = { ...order, destination: selectedAddress.address };
      return () => send({ request: client.submitTransferToUser, params, ...rest });
    }
    if (source === undefined || destination === undefined) return undefined;
    const request = transferType === 'feeBalance' ? client.transferFeeBalance : client.submitTransferBetweenSubaccounts;
    return () => send({ request, params: { ...order, source, destination }, ...rest });
  };
  const transfer = prepare();

  const describeSuccess = () => {
    const sent = { amount: tidyAmount(amount), currency };
    if (!isToOther || !selectedAddress) return t('TransferScreen.onTransfer', sent);
    const name = selectedAddress.name || selectedAddress.label;
    return selectedAddress.requires_confirmation
      ? t('TransferScreen.transferWaitingForConfirmation', { addressName: name })
      : t('TransferScreen', { ...sent, destination: name });
  };

  const onTransfer = async () => {
    if (!transfer) return;
    const { status } = await transfer();
    // Cleared, so that another press can't send the same transfer again
    if (status === 'done' || status === 'unanswered') field.set({ amount: '' });
    if (status === 'done') showToast({ variant: 'success', bottomText: describeSuccess() });
  };

  return {
    ...form,
    state,
    /** Undefined until the paying account's balance is known. */
    balanceState: balance,
    amount,
    transferBtnDisabled: !transfer || isSending,
    changeAmount,
    onSetMaxAmount,
    onTransfer,
  };
}
