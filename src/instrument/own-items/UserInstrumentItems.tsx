export function UserInstrumentItems(_props: { instrument: string }) {
  return null;
}
