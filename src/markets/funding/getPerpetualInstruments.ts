/** The perpetuals among instruments that go by their names. */
export const getPerpetualInstruments = (instruments: Readonly<Record<string, unknown>>): string[] =>
  Object.keys(instruments).filter((name) => name.includes('PERPETUAL'));
