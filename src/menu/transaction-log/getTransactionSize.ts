/*
 * Chooses the number, precision and unit that represent a log entry. Entries whose name can't be
 * split as an instrument keep their amount and currency with the caller's decimals; for the others
 * the instrument decides between contracts and amount.
 */
import type { TransactionLogRecord } from '../../api-client/types/records';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { isAmountInContracts } from '../../model/numbers/contracts';
import { getDecimalsAndSteps } from '../../model/numbers/DecimalsAndSteps';
import { decimalsOf } from './decimalsOf';

type Entry = Pick<TransactionLogRecord, 'instrument_name' | 'amount' | 'contracts' | 'currency'>;

/** The size of a trade, or the amount of another entry. `currencyDecimals` applies to entries without an instrument. */
export function getTransactionSize({ instrument_name, amount, contracts, currency }: Entry, currencyDecimals: number) {
  const parts = ZolvantTypes.splitInstrument(instrument_name);
  if (!parts) return { value: amount, decimals: currencyDecimals, unit: currency };
  const isInContracts = isAmountInContracts({ instrument: instrument_name });
  const value = isInContracts ? contracts : amount;
  // Starts from the size decimals of the instrument. Contracts get no unit, amounts the order
  // currency.
  const decimals = decimalsOf(value, getDecimalsAndSteps(instrument_name).sizeDecimals);
  return { value, decimals, unit: isInContracts ? undefined : parts.orderCurrency };
}
