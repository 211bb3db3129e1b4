import type { AccountSummaryRecord } from '../../api-client/types/account.ts';
import { getCurrencySettings } from '../currencies/currencySettings.ts';
import { floatMultiply } from './decimalArithmetic.ts';

/** What an account holds of one currency, in that currency unless a name says otherwise. */
export type EquityData = {
  /** In dollars; absent while unknown, and the dollar values are then 0 */
  indexPrice: number | undefined;
  equity: number;
  equityUsd: number;
  availableBalance: number;
  availableBalanceUsd: number;
  marginBalance: number;
  pnl: number;
  initialMargin: number;
  maintenanceMargin: number;
  /** Realised in this session */
  rspl: number;
  /** Unrealised in this session */
  uspl: number;
  feeBalance: number;
  /** How many decimals the currency's equity shows */
  decimals: number;
  // Absent when the exchange doesn't tell
  deltaTotal?: number;
  withdrawalBalance?: number;
  cashBalance?: number;
  spotReserve?: number;
};

/** The portfolio goes by upper-case currency codes. Without a record of the currency all amounts are 0. */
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
