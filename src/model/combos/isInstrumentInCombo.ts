import { getComboLegsFromInstrumentName } from './comboNames.ts';

/** Whether the instrument is a leg of the combo; false when the first name is no combo. */
export const isInstrumentInCombo = (comboName: string, instrumentName: string): boolean =>
  !!getComboLegsFromInstrumentName(comboName)?.some((leg) => leg.instrument_name === instrumentName);
