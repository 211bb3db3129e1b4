import type { CurrencyRecord } from '../../api-client/types/instruments.ts';
import { Decimal } from '../../model/numbers/Decimal';

/** What a withdrawal costs, and the name of the priority that it then has. */
export type FeeOption = { name?: string; fee: number };

/** In the exchange's order. The last one is the default. */
export function getFeeOptions(currency: CurrencyRecord): FeeOption[] {
  const { withdrawal_fee, fee_precision, withdrawal_priorities } = currency;
  const feeTimes = (factor: number) => new Decimal(withdrawal_fee).times(factor).dp(fee_precision).toNumber();
  if (!withdrawal_priorities?.length) return [{ fee: feeTimes(1) }];
  return withdrawal_priorities.map(({ name, value }) => ({ name, fee: feeTimes(value) }));
}
