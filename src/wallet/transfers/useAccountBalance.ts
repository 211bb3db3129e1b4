import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import type { AccountSummaryRecord } from '../../api-client/types/account';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { useOwnedState } from '../../live/useOwnedState';
import { floatAdd } from '../../model/numbers/decimalArithmetic';
import { useAppSelector } from '../../store/hooks';
import { portfolioForCurrencySelector } from '../../store/selectors/orderSelectors';
import { userIdSelector } from '../../store/selectors/userSelectors';

/** Amounts in the requested currency. */
export type AccountBalance = {
  /** What can be transferred out of the account. */
  available: number;
  tradingBalance: number;
  currentSessionProfits: number;
  feeBalance: number;
};

const UNKNOWN: { record?: AccountSummaryRecord } = { record: undefined };

/** The balances of one of the user's accounts in a currency; undefined until the exchange has reported them. */
export function useAccountBalance(currency: string, accountId: number | undefined): AccountBalance | undefined {
  const client = useZolvantClient();
  const isOwn = useAppSelector(userIdSelector) === accountId;
  const own = useAppSelector((state) => portfolioForCurrencySelector(state, currency));
  const [{ record: other }, owned] = useOwnedState(UNKNOWN, [currency, accountId], true);

  useIsomorphicEffect(() => {
    if (accountId === undefined || isOwn) return;
    return client.subscribe<AccountSummaryRecord | null>(
      `user.portfolio.${currency.toLowerCase()}.${accountId}`,
      ({ data }) => data && owned.set({ record: data }),
      { onLost: () => owned.set(UNKNOWN) },
    );
  }, [client, currency, accountId, isOwn, owned]);

  const record = isOwn ? own : other;
  if (!record) return undefined;
  return {
    available: record.available_withdrawal_funds,
    tradingBalance: record.available_funds,
    currentSessionProfits: floatAdd(record.session_rpl, record.futures_session_upl),
    feeBalance: record.fee_balance ?? 0,
  };
}
