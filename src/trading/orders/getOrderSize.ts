import type { OrderRecord } from '../../api-client/types/orders';
import { type InstrumentNameParts, ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { isAmountInContracts } from '../../model/numbers/contracts';
import { getPriceAndSizeInfo } from '../../model/numbers/DecimalsAndSteps';
import { floatDivide } from '../../model/numbers/decimalArithmetic';

type OrderSize = { amount: number; filled: number | undefined; unit: string; decimals: number };

/** An order's size and filled amount as screens show them: for some options, in contracts. */
export function getOrderSize({
  instrument_name,
  amount,
  filled_amount,
  contracts,
}: Pick<OrderRecord, 'instrument_name' | 'amount' | 'filled_amount' | 'contracts'>): OrderSize {
  const parts: Partial<InstrumentNameParts> = ZolvantTypes.splitInstrument(instrument_name) ?? {};
  const { sizeUnit, sizeDecimals } = getPriceAndSizeInfo(parts);
  const size = { amount, filled: filled_amount, unit: sizeUnit, decimals: sizeDecimals };
  if (!isAmountInContracts({ instrument: instrument_name })) return size;
  const contractSize = contracts
    ? floatDivide(amount, contracts)
    : ZolvantTypes.getInstrumentData(instrument_name)?.contract_size;
  // The amount is in coins then, and must not be labelled as contracts
  if (!contractSize) return { ...size, unit: parts.orderCurrency ?? '' };
  return {
    ...size,
    amount: floatDivide(amount, contractSize),
    filled: filled_amount && floatDivide(filled_amount, contractSize),
  };
}
