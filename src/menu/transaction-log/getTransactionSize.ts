import type { TransactionLogRecord } from '../../api-client/types/records.ts';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes.ts';
import { isAmountInContracts } from '../../model/numbers/contracts.ts';
import { getDecimalsAndSteps } from '../../model/numbers/DecimalsAndSteps.ts';
import { decimalsOf } from './decimalsOf';

type Entry = Pick<TransactionLogRecord, 'instrument_name' | 'amount' | 'contracts' | 'currency'>;

/** The size of a trade, or the amount of another entry. `currencyDecimals` applies to entries without an instrument. */
export function getTransactionSize({ instrument_name, amount, contracts, currency }: Entry, currencyDecimals: number) {
  const parts = ZolvantTypes.splitInstrument(instrument_name);
  if (!parts) return { value: amount, decimals: currencyDecimals, unit: currency };
  const isInContracts = isAmountInContracts({ instrument: instrument_name });
  const value = isInContracts ? contracts : amount;
  const decimals = decimalsOf(value, getDecimalsAndSteps(instrument_name).sizeDecimals);
  return { value, decimals, unit: isInContracts ? undefined : parts.orderCurrency };
}
