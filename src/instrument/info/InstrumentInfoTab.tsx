export function InstrumentInfoTab(_props: { instrumentName: string }) {
  return null;
}
