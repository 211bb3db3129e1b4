import type { BlockRfqPage, BlockRfqsParams, BlockRfqTradesParams } from '../../src/api-client/methods/blockTrades.ts';
import type {
  BlockRfqOrder,
  BlockRfqQuoteRecord,
  BlockRfqRecord,
  BlockRfqRequest,
  BlockRfqUserInfoRecord,
  PublicBlockRfqRecord,
} from '../../src/api-client/types/blockRfq.ts';
import type {
  BrokerClientRecord,
  BrokerHistoryRecord,
  BrokerProfileRecord,
  BrokerTradeRecord,
  LinkedBrokerChanges,
  LinkedBrokerRecord,
} from '../../src/api-client/types/brokers.ts';
import { findRfqs, isIn, pageOfRfqs } from '../block-rfq/findRfqs.ts';
import { MAKERS } from '../block-rfq/makers.ts';
import type { Exchange } from '../Exchange.ts';
import { ExchangeError } from '../ExchangeError.ts';
import type { MethodTable } from './MethodTable.ts';

/** Requests for quotes. */
export function blockRfqMethods({ blockRfqs, people }: Exchange): MethodTable {
  return {
    'private/get_block_rfq_makers': (): string[] => MAKERS,
    'private/create_block_rfq': (request: BlockRfqRequest, { account }) => blockRfqs.create(account, request),
    'private/accept_block_rfq': (order: BlockRfqOrder, { account }) => blockRfqs.accept(account, order),
    'private/cancel_block_rfq_trigger': ({ block_rfq_id }: { block_rfq_id: number }, { account }) =>
      blockRfqs.cancelTrigger(account, block_rfq_id),
    'private/cancel_block_rfq': ({ block_rfq_id }: { block_rfq_id: number }, { account }) =>
      blockRfqs.cancel(block_rfq_id, account),
    'private/get_block_rfqs': (params: BlockRfqsParams, { account }): BlockRfqPage<BlockRfqRecord> =>
      findRfqs(blockRfqs.list(account), params),
    'public/get_block_rfq_trades': ({ currency, ...page }: BlockRfqTradesParams): BlockRfqPage<PublicBlockRfqRecord> =>
      pageOfRfqs(
        blockRfqs.past.publicTrades().filter((rfq) => isIn(rfq, currency)),
        page,
        ({ id }) => id,
      ),
    'private/get_block_rfq_quotes': (): BlockRfqQuoteRecord[] => [],
    'private/get_block_rfq_user_info': (_, { account: { main } }): BlockRfqUserInfoRecord => ({
      ...(main.rfqIdentity && { parent: { identity: main.rfqIdentity, is_maker: MAKERS.includes(main.rfqIdentity) } }),
      users: people.accounts
        .filter((one) => one.main === main)
        .map(({ id, rfqIdentity, isMain }) => ({
          user_id: id,
          identity: rfqIdentity,
          is_maker: MAKERS.includes(rfqIdentity),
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
