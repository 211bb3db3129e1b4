import { InstrumentsMap } from '../instruments/InstrumentsMap.ts';
import { ZolvantTypes } from '../instruments/ZolvantTypes.ts';
import { floatDivide } from './decimalArithmetic.ts';

/** Whether sizes of the instrument are entered and shown in contracts. */
export function isAmountInContracts({ instrument }: { instrument: string | null | undefined }): boolean {
  return (
    ZolvantTypes.isLinearOptionInstrument(instrument) ||
    (ZolvantTypes.isLinearInstrument(instrument) && ZolvantTypes.isOptionComboInstrument(instrument))
  );
}

/** Converts an amount to contracts. If the contract size is unknown, it is taken as 1. */
export function getAmountInContracts(name: string, amount: number): number {
  return floatDivide(amount, InstrumentsMap.getInstrumentData(name)?.contract_size || 1);
}

/** The smallest amount of an order in contracts; 0 for a name that is not registered. The app doesn't use it. */
export function getContractsStep(name: string): number {
  return getAmountInContracts(name, InstrumentsMap.getInstrumentData(name)?.min_trade_amount ?? 0);
}
