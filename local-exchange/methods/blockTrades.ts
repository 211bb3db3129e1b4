import type { BlockRfqPage, BlockRfqsParams } from '../../src/api-client/methods/blockTrades.ts';
import type {
  BlockRfqQuoteRecord,
  BlockRfqRecord,
  BlockRfqRequest,
  BlockRfqUserInfoRecord,
} from '../../src/api-client/types/blockRfq.ts';
import type {
  BrokerClientRecord,
  BrokerHistoryRecord,
  BrokerProfileRecord,
  BrokerTradeRecord,
  LinkedBrokerChanges,
  LinkedBrokerRecord,
} from '../../src/api-client/types/brokers.ts';
import { getRfqCurrency } from '../../src/model/block-rfq/instrumentNames.ts';
import { MAKERS } from '../block-rfq/makers.ts';
import type { Exchange } from '../Exchange.ts';
import { ExchangeError } from '../ExchangeError.ts';
import type { MethodTable } from './MethodTable.ts';

/** Requests for quotes. No demo account is a maker. */
export function blockRfqMethods({ blockRfqs, people }: Exchange): MethodTable {
  return {
    'private/get_block_rfq_makers': (): string[] => MAKERS,
    'private/create_block_rfq': (request: BlockRfqRequest, { account }) => blockRfqs.create(account, request),
    'private/get_block_rfqs': (filter: BlockRfqsParams, { account }): BlockRfqPage<BlockRfqRecord> => {
      const { state, currency, role = 'taker', block_rfq_id, count = 20, continuation } = filter;
      const found = blockRfqs
        .list(account)
        .filter((rfq) => role === rfq.role && (!state || state === rfq.state))
        .filter((rfq) => !block_rfq_id || block_rfq_id === rfq.block_rfq_id)
        .filter(({ legs }) => !currency || legs.some((leg) => getRfqCurrency(leg.instrument_name) === currency));
      const from = Number(continuation ?? 0);
      const next = from + count;
      return { block_rfqs: found.slice(from, next), continuation: next < found.length ? String(next) : null };
    },
    'private/get_block_rfq_quotes': (): BlockRfqQuoteRecord[] => [],
    'private/get_block_rfq_user_info': (_, { account: { main } }): BlockRfqUserInfoRecord => ({
      ...(main.rfqIdentity && { parent: { identity: main.rfqIdentity, is_maker: false } }),
      users: people.accounts
        .filter((one) => one.main === main)
        .map(({ id, rfqIdentity, isMain }) => ({
          user_id: id,
          identity: rfqIdentity,
          is_maker: false,
          taker_rating: isMain && rfqIdentity ? '1-10' : '',
        })),
    }),
  };
}

/** Block trades and brokers. No demo account lets a broker trade for it before one invites it. */
export function blockTradeMethods(): MethodTable {
  return {
    'private/get_pending_block_trades': (): BrokerTradeRecord[] => [],
    'private/get_broker_trade_requests': (): { requests: BrokerTradeRecord[] } => ({ requests: [] }),
    'private/get_broker_profile': (_, { account }): BrokerProfileRecord =>
      account.clients.length > 0 ? { state: 'active' } : {},
    'private/get_broker_clients': (_, { account }): BrokerClientRecord[] => account.clients,
    'private/get_broker_links': (_, { account }): { links: LinkedBrokerRecord[] } => ({
      links: [...account.brokers.values()],
    }),
    'private/edit_broker_link': (changes: LinkedBrokerChanges, { account }): LinkedBrokerRecord => {
      const link = account.brokers.get(changes.broker_code);
      if (!link) throw new ExchangeError(13020, 'not_found', { param: 'broker_code' });
      return Object.assign(link, changes);
    },
    'private/get_brokers_history': (): { history: BrokerHistoryRecord[]; continuation: null } => ({
      history: [],
      continuation: null,
    }),
  };
}
