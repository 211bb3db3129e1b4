import { useState } from 'react';
import type { Direction } from '../../api-client/types/instruments';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { getDecimalsAndSteps } from '../../model/numbers/DecimalsAndSteps';
import { floatDivide, floatMultiply, floatSubs } from '../../model/numbers/decimalArithmetic';
import { roundWithStepBaseAndBoundaries } from '../../model/numbers/roundWithStepBase';
import { convertAmount } from '../../trading/orders/convertAmount';
import { readNumber, writeNumber } from '../../trading/orders/numberText';

/** The texts of the fields. Both sizes are the same amount, in the quote currency and in the coin. */
type Fields = { sizeUSD: string; sizeCrypto: string; entryPrice: string; exitPrice: string };

export type CalculatorOrder = {
  instrumentName: string;
  /** In the instrument's order currency, as in the order form; NaN for an unfinished text */
  orderAmount: number | null | undefined;
  orderPrice: number | null | undefined;
  markPrice: number | null | undefined;
};

const numberOf = (text: string) => readNumber(text) || 0;

const convertToCrypto = (fields: Fields): Fields => {
  const [amount, price] = [numberOf(fields.sizeUSD), numberOf(fields.entryPrice)];
  return { ...fields, sizeCrypto: writeNumber(convertAmount({ amount, from: 'quote', to: 'base', price })) };
};

const convertToUSD = (fields: Fields): Fields => {
  const [amount, price] = [numberOf(fields.sizeCrypto), numberOf(fields.entryPrice)];
  return { ...fields, sizeUSD: writeNumber(convertAmount({ amount, from: 'base', to: 'quote', price })) };
};

/**
 * The profit or loss of a position between two prices. Starts with the figures of the order form, and never changes
 * them.
 */
export function useCalculator({
  instrumentName,
  orderAmount,
  orderPrice,
  markPrice,
  direction,
}: CalculatorOrder & { direction: Direction }) {
  const { isLinear, base_currency, quote_currency } = ZolvantTypes.splitInstrument(instrumentName) ?? {};
  const [ownSize, convertOwnSize] = isLinear
    ? (['sizeCrypto', convertToUSD] as const)
    : (['sizeUSD', convertToCrypto] as const);

  const [fields, setFields] = useState(() => {
    const price = writeNumber(orderPrice || markPrice || 0);
    const empty = { sizeUSD: '', sizeCrypto: '', entryPrice: price, exitPrice: price };
    return convertOwnSize({ ...empty, [ownSize]: writeNumber(orderAmount || 0) });
  });

  const [sizeUSD, sizeCrypto] = [numberOf(fields.sizeUSD), numberOf(fields.sizeCrypto)];
  const [entryPrice, exitPrice] = [numberOf(fields.entryPrice), numberOf(fields.exitPrice)];
  const isFormValid = [sizeUSD, sizeCrypto, entryPrice, exitPrice].every((value) => value > 0);
  const gain = floatDivide(floatMultiply(sizeUSD, floatSubs(exitPrice, entryPrice)), entryPrice);
  const pnl = direction === 'buy' ? gain : 0 - gain;

  return {
    ...fields,
    baseCurrency: base_currency ?? '',
    quoteCurrency: quote_currency ?? '',
    isFormValid,
    /** In the quote currency */
    pnl,
    /** In the coin, at the exit price */
    profitLoss: floatDivide(pnl, exitPrice),
    onChangeInput: (field: keyof Fields, text: string) => {
      setFields((before) => {
        const next = { ...before, [field]: text };
        if (field === 'exitPrice') return next;
        return field === 'sizeCrypto' ? convertToUSD(next) : convertToCrypto(next);
      });
    },
    /** Rounds the size to one that can be ordered. */
    onBlurAmount: () => {
      const { sizeStep } = getDecimalsAndSteps(instrumentName);
      setFields((before) => {
        const size = roundWithStepBaseAndBoundaries(numberOf(before[ownSize]), sizeStep, 'nearest', { min: sizeStep });
        return convertOwnSize({ ...before, [ownSize]: writeNumber(size) });
      });
    },
  };
}
