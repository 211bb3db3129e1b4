import type { RunningExchange } from '../local-exchange/server.ts';

/** Calls a public method of the exchange directly, without the app. */
export const callExchange = async <Result>(
  { port }: RunningExchange,
  method: string,
  params: Record<string, string>,
) => {
  const answer = await fetch(`http://localhost:${port}/api/v2/public/${method}?${new URLSearchParams(params)}`);
  return ((await answer.json()) as { result: Result }).result;
};
