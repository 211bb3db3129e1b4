/*
 * Joins the user's accounts with the index prices and gives each account one total in dollars. The
 * totals are computed again when the records or the prices change; whatever else `useSubaccounts`
 * returns is passed on as it is.
 */
import { useMemo } from 'react';
import type { SubaccountRecord } from '../api-client/types/account';
import { usePriceIndexes } from '../live/usePriceIndexes';
import { floatAdd, floatMultiply } from '../model/numbers/decimalArithmetic';
import { formatNumber } from '../model/numbers/formatNumber';
import { useSubaccounts } from '../session/useSubaccounts';
import { useAppSelector } from '../store/hooks';
import { currencySymbolsSelector } from '../store/selectors/inventorySelectors';

/** `totalBalance` is the account's value in whole US dollars, or "-" until it is known. */
export type SwitchAccount = SubaccountRecord & { totalBalance: string };

/**
 * One shared array, so that the argument keeps its identity between renders while there are no
 * accounts.
 */
const NONE: string[] = [];

/** The user's accounts with their values, updated at most every `interval` ms. */
export function useSwitchAccounts({ interval = 1000 }: { interval?: number } = {}) {
  const { subaccounts: records, ...rest } = useSubaccounts({ withPortfolio: true });
  const currencies = useAppSelector(currencySymbolsSelector);
  const prices = usePriceIndexes(records.length ? currencies : NONE, interval);

  const subaccounts = useMemo(
    () =>
      records.map((record): SwitchAccount => {
        const { portfolio } = record;
        // Without this check, the sum over no prices would show 0 for an account whose value is
        // unknown.
        if (!portfolio || Object.keys(prices).length === 0) return { ...record, totalBalance: '-' };
        // Equities of 0.5 and 2 at prices of 20000 and 1000 give 10000 + 2000 = 12000. A currency
        // without a price adds nothing.
        const total = Object.entries(prices).reduce(
          (sum, [currency, price]) => floatAdd(sum, floatMultiply(portfolio[currency]?.equity, price)),
          0,
        );
        return { ...record, totalBalance: formatNumber(total, 0) };
      }),
    [records, prices],
  );
  return { ...rest, subaccounts };
}
