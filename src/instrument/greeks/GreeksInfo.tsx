export function GreeksInfo(_props: { instrumentName: string }) {
  return null;
}
