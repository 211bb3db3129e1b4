import { useState } from 'react';
import type { SelectOption } from '../../design-system/select/SelectOption';
import { useSubaccounts } from '../../session/useSubaccounts';
import { useAppSelector } from '../../store/hooks';
import {
  accountTypeSelector,
  isInitiallyLoggedOnMainAccountSelector,
  userIdSelector,
} from '../../store/selectors/userSelectors';
import { type TransferType, useTransferTypesOptions } from './useTransferTypesOptions';

/** `source` and `destination` are ids of the user's accounts. */
export type TransferForm = { transferType: TransferType; source?: number; destination?: number };

const pick = <Value extends string | number>(options: SelectOption<Value>[], wanted: Value | undefined) =>
  options.find(({ value }) => value === wanted)?.value;

/** The kind of a transfer and its two accounts. Choices that are no longer on offer are dropped. */
export function useTransferForm() {
  const [form, setForm] = useState<TransferForm>({ transferType: 'subaccount' });
  const transferTypes = useTransferTypesOptions();
  const { subaccounts, status, initSubaccounts } = useSubaccounts();
  const userId = useAppSelector(userIdSelector);
  const isOnMain = useAppSelector(accountTypeSelector) === 'main';
  const isLoginOfMain = useAppSelector(isInitiallyLoggedOnMainAccountSelector) || isOnMain;

  // A login of a subaccount can only transfer from that subaccount to the main account
  const wanted = isLoginOfMain
    ? form
    : { source: userId, destination: subaccounts.find(({ type }) => type === 'main')?.id };
  const accounts = subaccounts.map(({ id, username }) => ({ value: id, label: username }));
  const others = accounts.filter(({ value }) => value !== wanted.source);

  const state: TransferForm = {
    transferType: pick(transferTypes, form.transferType) ?? 'subaccount',
    source: pick(accounts, wanted.source),
    destination: pick(others, wanted.destination),
  };
  const setState = <Key extends keyof TransferForm>(key: Key, value: TransferForm[Key]) =>
    setForm((before) => {
      const next = { ...before, [key]: value };
      // Source and destination must differ
      return key === 'source' && value === before.destination ? { ...next, destination: undefined } : next;
    });

  return {
    state,
    setState,
    transferTypes,
    accountsStatus: status,
    sourceSubaccountsOptions: accounts,
    destinationSubaccountsOptions: others,
    areAccountsFixed: !isLoginOfMain,
    /** Loads the accounts again if the list stayed empty because they failed to load. */
    loadMissingAccounts: () => {
      if (subaccounts.length === 0) void initSubaccounts();
    },
  };
}
