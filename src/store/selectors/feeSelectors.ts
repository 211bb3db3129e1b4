import { weakMapMemoize } from '@reduxjs/toolkit';
import type { AccountSummaryRecord, FeeDiscount } from '../../api-client/types/account';
import type { RootState } from '../store';

// The app doesn't use these selectors.

type Summaries = RootState['user']['accountSummaries'];
type Fees = AccountSummaryRecord['fees'];

const feesForCurrency = weakMapMemoize((summaries: Summaries, currency: string): Fees | null =>
  currency ? (Object.values(summaries).find((summary) => summary.currency === currency)?.fees ?? null) : null,
);
/** The user's fees in a currency, in the exchange's format. Null if unknown. */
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
/** The user's fees by currency, always as lists. */
export const feeDiscountsSelector = (state: RootState) => feeDiscounts(state.user.accountSummaries);
