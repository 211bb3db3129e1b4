export function OrderBook(_props: { instrumentName: string }) {
  return null;
}
