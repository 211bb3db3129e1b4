/** The names of the perpetuals in a record that is keyed by instrument name. */
export const getPerpetualInstruments = (instruments: Readonly<Record<string, unknown>>): string[] =>
  Object.keys(instruments).filter((name) => name.includes('PERPETUAL'));
