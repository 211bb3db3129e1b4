import type { OrderRecord } from '../../api-client/types/orders.ts';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes.ts';
import { isAmountInContracts } from '../../model/numbers/contracts.ts';
import { getPriceAndSizeInfo } from '../../model/numbers/DecimalsAndSteps.ts';
import { floatDivide } from '../../model/numbers/decimalArithmetic.ts';

type OrderSize = { amount: number; filled: number | undefined; unit: string; decimals: number };

/** How large an order is and how much of it has filled, as screens show it: for some options in contracts. */
export function getOrderSize({
  instrument_name,
  amount,
  filled_amount,
  contracts,
}: Pick<OrderRecord, 'instrument_name' | 'amount' | 'filled_amount' | 'contracts'>): OrderSize {
  const { sizeUnit, sizeDecimals } = getPriceAndSizeInfo(ZolvantTypes.splitInstrument(instrument_name) ?? {});
  const size = { amount, filled: filled_amount, unit: sizeUnit, decimals: sizeDecimals };
  if (!contracts || !isAmountInContracts({ instrument: instrument_name })) return size;
  const contractSize = floatDivide(amount, contracts);
  return { ...size, amount: contracts, filled: filled_amount && floatDivide(filled_amount, contractSize) };
}
