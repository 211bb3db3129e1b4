export function RecentTrades(_props: { instrumentName: string; isListDisplayed: boolean }) {
  return null;
}
