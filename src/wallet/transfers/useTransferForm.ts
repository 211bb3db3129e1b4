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

/** What is to move between which accounts. Only what its fields show counts: an account may leave the list. */
export function useTransferForm() {
  const [form, setForm] = useState<TransferForm>({ transferType: 'subaccount' });
  const transferTypes = useTransferTypesOptions();
  const { subaccounts, status, initSubaccounts } = useSubaccounts();
  const userId = useAppSelector(userIdSelector);
  const isOnMain = useAppSelector(accountTypeSelector) === 'main';
  const isLoginOfMain = useAppSelector(isInitiallyLoggedOnMainAccountSelector) || isOnMain;

  // A subaccount's own login pays from there to the main account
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
      // The two can't be the same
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
    /** For when the user leaves a list that is empty because its load has failed. */
    loadMissingAccounts: () => {
      if (subaccounts.length === 0) void initSubaccounts();
    },
  };
}
