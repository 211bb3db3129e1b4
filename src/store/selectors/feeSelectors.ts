import { weakMapMemoize } from '@reduxjs/toolkit';
import type { AccountSummaryRecord, FeeDiscount } from '../../api-client/types/account.ts';
import type { RootState } from '../store';

type Summaries = RootState['user']['accountSummaries'];
type Fees = AccountSummaryRecord['fees'];

const feesForCurrency = weakMapMemoize((summaries: Summaries, currency: string): Fees | null =>
  currency ? (Object.values(summaries).find((summary) => summary.currency === currency)?.fees ?? null) : null,
);
/** What the user pays in a currency, as the exchange gives it. Null where it says nothing. */
export const feesForCurrencySelector = (state: RootState, currency: string) =>
  feesForCurrency(state.user.accountSummaries, currency);

function toList(fees: Fees): FeeDiscount[] | undefined {
  if (!fees || Array.isArray(fees)) return fees;
  return Object.entries(fees).flatMap(([index_name, byKind]) =>
    Object.entries(byKind).map(([kind, value]) => ({ index_name, kind, value })),
  );
}

const feeDiscounts = weakMapMemoize((summaries: Summaries) =>
  Object.fromEntries(Object.values(summaries).map(({ currency, fees }) => [currency, toList(fees)])),
);
/** The same for all currencies, always as lists. */
export const feeDiscountsSelector = (state: RootState) => feeDiscounts(state.user.accountSummaries);
