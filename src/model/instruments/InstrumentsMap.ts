import type { InstrumentRecord } from '../../api-client/types/instruments.ts';

type Instruments = Record<string, InstrumentRecord>;

/**
 * The registered instruments by name, for code without access to the store. Empty until the first instrument list has
 * loaded. `removeInstrument` modifies the record that was set, so pass a copy.
 */
export const InstrumentsMap = {
  instruments: {} as Instruments,

  setInstruments(instruments: Instruments): void {
    InstrumentsMap.instruments = instruments;
  },

  removeInstrument(name: string): void {
    delete InstrumentsMap.instruments[name];
  },

  getInstrumentData(name: string): InstrumentRecord | undefined {
    return Object.hasOwn(InstrumentsMap.instruments, name) ? InstrumentsMap.instruments[name] : undefined;
  },

  getInstruments(): Instruments {
    return InstrumentsMap.instruments;
  },
};
