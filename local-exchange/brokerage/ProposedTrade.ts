/*
 * Describes a broker's trade between a maker and a taker, each side with its own decision, next to
 * the state of the request as a whole. The stored trade is neutral, and recordOf turns it into the
 * view of one side, with the other side's decision as the counterparty's.
 */
import type { BrokerTradeRecord } from '../../src/api-client/types/brokers.ts';
import { getRfqCurrency } from '../../src/model/block-rfq/instrumentNames.ts';
import type { Account } from '../accounts/Account.ts';

export type Role = BrokerTradeRecord['role'];
export type Decision = 'approved' | 'rejected';

/** One side of the trade and its decision. Clients outside this exchange have no account. */
export type Side = { account?: Account; name: string; state: 'initial' | Decision };

export type ProposedTrade = Pick<
  BrokerTradeRecord,
  'timestamp' | 'nonce' | 'broker_code' | 'combo_id' | 'trades' | 'id'
> & {
  requestState: 'pending' | 'executed' | 'rejected' | 'cancelled' | 'expired';
} & Record<Role, Side>;

/**
 * Searches that stop at the first match find the maker first when a user owns both sides.
 */
export const ROLES: readonly Role[] = ['maker', 'taker'];

/** The trade's record for the user on one of its sides. */
export function recordOf(trade: ProposedTrade, role: Role): BrokerTradeRecord {
  const { maker, taker, requestState, ...record } = trade;
  // A side without an account is reported with user id 0 and its plain name.
  const { account, name, state } = trade[role];
  return {
    ...record,
    role,
    user_id: account?.id ?? 0,
    username: account?.username ?? name,
    state: { value: state },
    counterparty_state: { value: trade[role === 'maker' ? 'taker' : 'maker'].state },
    request_state: requestState,
    maker: { client_link_name: maker.name },
    taker: { client_link_name: taker.name },
  };
}

export const currenciesOf = ({ trades }: Pick<ProposedTrade, 'trades'>): string[] => [
  ...new Set(trades.map(({ instrument_name }) => getRfqCurrency(instrument_name))),
];
