import type { TransactionLogRecord } from '../../../api-client/types/records';
import { ZolvantTypes } from '../../../model/instruments/ZolvantTypes';
import { floatDivide, floatMultiply } from '../../../model/numbers/decimalArithmetic';
import { roundWithStepBase } from '../../../model/numbers/roundWithStepBase';

const UNKNOWN = '-';

/** The fee rate in percent; for options in coins per coin. "-" if there is no fee or the rate can't be calculated. */
export function getFeeRate(transaction: TransactionLogRecord): number | typeof UNKNOWN {
  const { type, side, instrument_name, currency, commission, amount, price, index_price } = transaction;
  const parts = ZolvantTypes.splitInstrument(instrument_name);
  const hasFee = (type === 'trade' || type === 'delivery') && side !== 'zero' && amount !== 0;
  if (!hasFee || !parts || commission === null || commission === undefined) return UNKNOWN;

  const override = transaction.fee_base_amount_override;
  const rateOf = (fee: number, base: number | undefined, step: number) => {
    const rate = floatDivide(fee, base);
    return Number.isFinite(rate) ? roundWithStepBase(rate, step) : UNKNOWN;
  };

  const percent = floatMultiply(commission, 100);
  if (parts.isLinear) {
    if (!index_price) return UNKNOWN;
    if (parts.isOption) return rateOf(commission, floatMultiply(amount, index_price), 0.000001);
    const base = override ? floatDivide(override, index_price) : amount;
    return rateOf(percent, floatMultiply(base, price), 0.001);
  }
  if (parts.isFuture) {
    const base = override && index_price ? floatMultiply(override, index_price) : amount;
    return rateOf(floatMultiply(percent, price), base, 0.001);
  }
  if (parts.isSpot) {
    // Each side of a spot trade has its own entry, with the fee in that side's currency
    const base = currency === parts.quote_currency ? floatMultiply(amount, price) : amount;
    return rateOf(percent, base, 0.000001);
  }
  return rateOf(commission, amount, 0.000001);
}
