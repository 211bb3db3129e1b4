import type { CurrencyRecord } from '../../api-client/types/instruments';
import { Decimal } from '../../model/numbers/Decimal';

/** A withdrawal fee, with the name of its priority. */
export type FeeOption = { name?: string; fee: number };

/** The fees in the exchange's order; the last one is the default. */
export function getFeeOptions(currency: CurrencyRecord): FeeOption[] {
  const { withdrawal_fee, fee_precision, withdrawal_priorities } = currency;
  const feeTimes = (factor: number) => new Decimal(withdrawal_fee).times(factor).dp(fee_precision).toNumber();
  if (!withdrawal_priorities?.length) return [{ fee: feeTimes(1) }];
  return withdrawal_priorities.map(({ name, value }) => ({ name, fee: feeTimes(value) }));
}
