import { weakMapMemoize } from '@reduxjs/toolkit';
import type { BlockRfqBookEntry, BlockRfqQuoteRecord, BlockRfqRecord } from '../../api-client/types/blockRfq';
import type { RootState } from '../store';
import type { UserState } from '../user/UserState';
import { userIdSelector } from './userSelectors';

/** `numberOfQuotes` is set for RFQs that the user has quoted as a maker. */
export type BlockRfqWithQuotes = BlockRfqRecord & { numberOfQuotes?: number };

type UserInfo = Partial<NonNullable<UserState['blockRfqUserInfo']>['users'][number]>;

export const blockRfqIsMaker = (state: RootState): boolean => state.user.isBlockRfqMaker;
export const blockRfqUserInfoSelector = (state: RootState) => state.user.blockRfqUserInfo;

const currentUserInfo = weakMapMemoize(
  (info: UserState['blockRfqUserInfo'], userId: number): UserInfo => ({
    ...info?.parent,
    ...info?.users.find(({ user_id }) => user_id === userId),
  }),
);
/** The user's identity in Block RFQs: that of their account or, as far as it has none, of the parent account. */
export const blockRfqCurrentUserInfoSelector = (state: RootState): UserInfo =>
  currentUserInfo(blockRfqUserInfoSelector(state), userIdSelector(state));

const openSelector = (state: RootState) => state.user.blockRfq.open.block_rfqs;

export const blockRfqByIdSelector = (state: RootState, id: number): BlockRfqRecord | undefined =>
  openSelector(state).find(({ block_rfq_id }) => block_rfq_id === id);

function withQuotes(rfq: BlockRfqRecord, quotes: BlockRfqQuoteRecord[] | undefined): BlockRfqWithQuotes {
  if (!quotes) return rfq;
  const bookOf = (side: 'buy' | 'sell'): BlockRfqBookEntry[] =>
    quotes
      .filter(({ direction }) => direction === side)
      .map((quote) => ({ ...quote, expires_at: quote.expires_at ?? rfq.expiration_timestamp, makers: [] }))
      .sort((a, b) => (side === 'buy' ? b.price - a.price : a.price - b.price));
  return { ...rfq, bids: bookOf('buy'), asks: bookOf('sell'), numberOfQuotes: quotes.length };
}

function hasTraded({ state, role, trades = [] }: BlockRfqRecord): boolean {
  return role === 'taker' ? state === 'filled' : trades.some(({ maker }) => maker);
}

const filteredBlockRfqs = weakMapMemoize(
  (
    open: BlockRfqRecord[],
    quotes: UserState['blockRfq']['quotes'],
    sortOrder: string,
    currency: string,
    role: string,
    status: string,
    search: string,
  ): BlockRfqWithQuotes[] => {
    const sign = sortOrder === 'oldestFirst' ? 1 : -1;
    const text = search.toLowerCase();
    return open
      .filter(({ legs }) => currency === 'all' || legs.some((leg) => leg.instrument_name.includes(currency)))
      .filter((rfq) => role === 'showAll' || (role === 'myRfqs') === (rfq.role === 'taker'))
      .filter((rfq) => status === 'showAll' || hasTraded(rfq))
      .filter(({ legs, state }) =>
        [state, ...legs.map((leg) => leg.instrument_name)].some((name) => name.toLowerCase().includes(text)),
      )
      .sort((a, b) => sign * (a.expiration_timestamp - b.expiration_timestamp))
      .map((rfq) => withQuotes(rfq, quotes[rfq.block_rfq_id]));
  },
);

/**
 * The open RFQs, sorted and filtered. `sortOrder`: "oldestFirst", else latest expiration first. `currency`: of any leg,
 * or "all". `role`: "myRfqs" as taker, "showAll", else as maker. `status`: "showAll", else only traded ones. `search`:
 * a text in their state or in the instrument names of their legs.
 */
export const filteredBlockRfqsSelector = (
  state: RootState,
  _listKey: string,
  sortOrder: string,
  currency: string,
  role: string,
  status: string,
  search: string,
): BlockRfqWithQuotes[] =>
  filteredBlockRfqs(openSelector(state), state.user.blockRfq.quotes, sortOrder, currency, role, status, search);

/** The user's open RFQs as a taker. */
export const ownOpenBlockRfqsSelector = (state: RootState): BlockRfqWithQuotes[] =>
  filteredBlockRfqsSelector(state, 'open', '', '', 'myRfqs', 'showAll', '');
