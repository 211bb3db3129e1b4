import type { BlockRfqPage } from '../../src/api-client/methods/blockTrades.ts';
import type {
  BlockRfqQuoteRecord,
  BlockRfqRecord,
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
import { ExchangeError } from '../ExchangeError.ts';
import type { MethodTable } from './MethodTable.ts';

/** Requests for quotes. Nobody has any yet. */
export function blockRfqMethods(): MethodTable {
  return {
    'private/get_block_rfqs': (): BlockRfqPage<BlockRfqRecord> => ({ block_rfqs: [], continuation: null }),
    'private/get_block_rfq_quotes': (): BlockRfqQuoteRecord[] => [],
    'private/get_block_rfq_user_info': (_, { account }): BlockRfqUserInfoRecord => ({
      users: [{ user_id: account.id, identity: account.username.toUpperCase(), is_maker: false }],
    }),
  };
}

/** Block trades and brokers. No demo account works with a broker before one invites it. */
export function blockTradeMethods(): MethodTable {
  return {
    'private/get_pending_block_trades': (): BrokerTradeRecord[] => [],
    'private/get_broker_trade_requests': (): { requests: BrokerTradeRecord[] } => ({ requests: [] }),
    'private/get_broker_profile': (): BrokerProfileRecord => ({}),
    'private/get_broker_clients': (): BrokerClientRecord[] => [],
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
