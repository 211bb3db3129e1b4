import type { Account } from '../accounts/Account.ts';
import type { Exchange } from '../Exchange.ts';
import type { ProposedTrade } from './ProposedTrade.ts';
import { tradedStructures } from './tradedStructures.ts';

const HOUR = 3600 * 1000;

/** Clients of the demo brokers who have no account on this exchange. */
export const EXTERNAL_CLIENTS = ['Lindqvist Trading', 'Okafor Capital', 'Marek Options'];

type Past = {
  count: number;
  /** Broker of the trades; without one, the user made them directly. */
  broker_code?: string;
  /** Outcomes that the trades take in turn. By default, all are executed. */
  outcomes?: Exclude<ProposedTrade['requestState'], 'pending'>[];
};

/** Adds `count` past block trades to an account, an hour apart and older than those it already has. */
export function addBrokerTradeHistory(
  { markets, brokerTrades, clock }: Exchange,
  account: Account,
  { count, broker_code, outcomes = ['executed'] }: Past,
): void {
  const structures = tradedStructures(markets);
  const known = [...brokerTrades.listRequests(account), ...brokerTrades.listExecuted(account, { count: Infinity })];
  const now = clock.now();
  const oldest = Math.min(now, ...known.map(({ timestamp }) => timestamp));
  for (let index = 0; index < count; index++) {
    const structure = structures[index % structures.length];
    const requestState = outcomes[index % outcomes.length] ?? 'executed';
    if (!structure) continue;
    const state = { executed: 'approved', rejected: 'rejected', cancelled: 'initial', expired: 'initial' } as const;
    const own = { account, name: account.username, state: state[requestState] };
    const other = {
      name: EXTERNAL_CLIENTS[index % EXTERNAL_CLIENTS.length] ?? '',
      state: index % 2 ? 'approved' : own.state,
    } as const;
    const [maker, taker] = index % 3 ? [own, other] : [other, own];
    brokerTrades.add(
      { ...structure, ...(broker_code && { broker_code }), requestState, maker, taker },
      now - oldest + (index + 1) * HOUR,
    );
  }
}
