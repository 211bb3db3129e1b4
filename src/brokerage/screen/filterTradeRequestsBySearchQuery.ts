import type { BrokerTrade } from '../BrokerTrade';

type Request = Pick<BrokerTrade, 'maker' | 'taker'>;

/** Keeps the requests where the name of either side starts with the query. */
export function filterTradeRequestsBySearchQuery<R extends Request>(requests: readonly R[], query: string): R[] {
  const start = query.trimStart().toLowerCase();
  return requests.filter(({ maker, taker }) =>
    [maker, taker].some((side) => side?.client_link_name?.toLowerCase().startsWith(start)),
  );
}
