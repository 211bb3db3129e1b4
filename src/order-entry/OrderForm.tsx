export function OrderForm(_props: { instrumentName: string; initialPrice?: number; initialAmount?: number }) {
  return null;
}
