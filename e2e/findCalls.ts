import type { RunningExchange } from '../local-exchange/server.ts';

/** Names of the calls of the first monthly expiry, by strike. */
export async function findCalls({ url }: RunningExchange): Promise<string[]> {
  const response = await fetch(`${url}/api/v2/public/get_instruments?currency=BTC&kind=option`);
  const { result } = (await response.json()) as {
    result: { instrument_name: string; settlement_period: string; expiration_timestamp: number; option_type: string }[];
  };
  const calls = result.filter((one) => one.settlement_period === 'month' && one.option_type === 'call');
  return calls
    .filter((one) => one.expiration_timestamp === calls[0]?.expiration_timestamp)
    .map(({ instrument_name }) => instrument_name);
}
