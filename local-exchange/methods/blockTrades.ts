/*
 * Turns requests about block RFQs, block trades and broker links into calls to the services of the
 * exchange, in three tables, so that each can get its own guard or none. RFQs and trades are
 * looked up for the logged-in account itself. Broker links and their history sit on the main
 * account, so that its subaccounts see and edit the same ones. A change of a link's state is also
 * passed to `logBrokerLink`.
 */
import type {
  BlockRfqPage,
  BlockRfqsParams,
  BlockRfqTradesParams,
  BlockTradeDecision,
} from '../../src/api-client/methods/blockTrades.ts';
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
import { logBrokerLink } from '../brokerage/logBrokerLink.ts';
import type { Exchange } from '../Exchange.ts';
import { ExchangeError } from '../ExchangeError.ts';
import type { MethodTable } from './MethodTable.ts';

/** Block RFQs of the account. */
export function blockRfqMethods({ blockRfqs, people }: Exchange): MethodTable {
  // `cancelTrigger` takes the account first, but `cancel` takes it last. The list of quotes is
  // always empty. In the user info, `parent` is present only when the main account has an
  // identity. `users` has an entry for each account under the same main account, and only a main
  // account with an identity gets a taker rating.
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

/** Anonymous trades from block RFQs. */
export function publicBlockRfqMethods({ blockRfqs }: Exchange): MethodTable {
  // Filtered by currency before paging, so that pages are cut from the matching trades only.
  return {
    'public/get_block_rfq_trades': ({ currency, ...page }: BlockRfqTradesParams): BlockRfqPage<PublicBlockRfqRecord> =>
      pageOfRfqs(
        blockRfqs.past.publicTrades().filter((rfq) => isIn(rfq, currency)),
        page,
        ({ id }) => id,
      ),
  };
}

/** Block trades, their approval, and the user's links to brokers. */
export function blockTradeMethods({ brokerTrades, clock }: Exchange): MethodTable {
  // Approving and rejecting are the same call with a different answer. The broker profile is
  // active as soon as the account has a client; without any, it is an empty object.
  return {
    'private/get_pending_block_trades': (_, { account }): BrokerTradeRecord[] => brokerTrades.listPending(account),
    'private/approve_block_trade': (decision: BlockTradeDecision, { account }) =>
      brokerTrades.answer(account, decision, 'approved'),
    'private/reject_block_trade': (decision: BlockTradeDecision, { account }) =>
      brokerTrades.answer(account, decision, 'rejected'),
    'private/get_block_trade_requests': ({ currency }: { currency?: string }, { account }): BrokerTradeRecord[] =>
      brokerTrades.listRequests(account, currency),
    'private/get_block_trades': (
      page: { count?: number; start_id?: string; currency?: string },
      { account },
    ): BrokerTradeRecord[] => brokerTrades.listExecuted(account, page),
    'private/get_broker_trade_requests': (): { requests: BrokerTradeRecord[] } => ({ requests: [] }),

    'private/get_broker_profile': (_, { account }): BrokerProfileRecord =>
      account.clients.length > 0 ? { state: 'active' } : {},
    'private/get_broker_clients': (_, { account }): BrokerClientRecord[] => account.clients,
    'private/get_broker_links': (_, { account: { main } }): { links: LinkedBrokerRecord[] } => ({
      links: [...main.brokers.values()],
    }),
    'private/edit_broker_link': (changes: LinkedBrokerChanges, { account: { main } }): LinkedBrokerRecord => {
      const link = main.brokers.get(changes.broker_code);
      if (!link) throw new ExchangeError(13020, 'not_found', { param: 'broker_code' });
      // Read before the assignment below, which changes the stored link itself; afterwards the old
      // state is gone.
      const { state } = link;
      Object.assign(link, changes);
      // Other edits aren't logged, and neither is setting the state that the link already has.
      if (link.state !== state) logBrokerLink(main, link, clock.now());
      return link;
    },
    'private/get_brokers_history': (
      { count = 20, continuation }: { count?: number; continuation?: string },
      { account: { main } },
    ): { history: BrokerHistoryRecord[]; continuation: string | null } => {
      // The continuation is the index of the next entry, as text. With 45 entries and a count of
      // 20, the pages start at 0, 20 and 40, and the last one returns null because 60 is past the
      // end.
      const from = Number(continuation ?? 0);
      const end = from + count;
      const { brokerHistory: history } = main;
      return { history: history.slice(from, end), continuation: end < history.length ? String(end) : null };
    },
  };
}
