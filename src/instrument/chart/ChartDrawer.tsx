export function ChartDrawer(_props: { instrumentName: string }) {
  return null;
}
