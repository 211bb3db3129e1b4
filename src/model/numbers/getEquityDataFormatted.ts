import type { AccountSummaryRecord } from '../../api-client/types/account.ts';
import { getCurrencySettings } from '../currencies/currencySettings.ts';
import { floatMultiply } from './decimalArithmetic.ts';

/** An account's figures for one currency, in that currency unless the name ends with "Usd". */
export type EquityData = {
  /** In dollars; undefined while unknown, when the dollar values are 0 */
  indexPrice: number | undefined;
  equity: number;
  equityUsd: number;
  availableBalance: number;
  availableBalanceUsd: number;
  marginBalance: number;
  pnl: number;
  initialMargin: number;
  maintenanceMargin: number;
  /** Realized profit and loss of the session */
  rspl: number;
  /** Unrealized profit and loss of the session */
  uspl: number;
  feeBalance: number;
  /** Displayed decimals of equity in this currency */
  decimals: number;
  // Undefined if the exchange leaves them out
  deltaTotal?: number;
  withdrawalBalance?: number;
  cashBalance?: number;
  spotReserve?: number;
};

/** `portfolio` has upper-case currency codes as keys. All amounts are 0 if it lacks the currency. */
export function getEquityDataFormatted(
  portfolio: Readonly<Record<string, Partial<AccountSummaryRecord>>> | null | undefined,
  indexPrice: number | undefined,
  currency: string,
): EquityData {
  const { decimals } = getCurrencySettings(currency);
  const record = portfolio?.[currency];
  const inDollars = (amount: number | undefined) => floatMultiply(amount, indexPrice) || 0;
  const unknown = record ? undefined : 0;
  return {
    indexPrice,
    equity: record?.equity || 0,
    equityUsd: inDollars(record?.equity),
    availableBalance: record?.available_funds || 0,
    availableBalanceUsd: inDollars(record?.available_funds),
    marginBalance: record?.margin_balance || 0,
    pnl: record?.total_pl || 0,
    initialMargin: record?.initial_margin || 0,
    maintenanceMargin: record?.maintenance_margin || 0,
    rspl: record?.session_rpl || 0,
    uspl: record?.session_upl || 0,
    feeBalance: record?.fee_balance || 0,
    decimals: decimals.equity,
    deltaTotal: record?.delta_total ?? unknown,
    withdrawalBalance: record?.available_withdrawal_funds ?? unknown,
    cashBalance: record?.balance ?? unknown,
    spotReserve: record?.spot_reserve ?? unknown,
  };
}
