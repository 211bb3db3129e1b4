/*
 * Holds the state of the logged-in user and the actions that change it. Orders, positions and
 * Block RFQs go through `applyChanges`, whether they come one kind at a time or as a batch of
 * notifications, so the same rules apply to both. The answers to requests are handled by
 * `addRequestReducers`. `userReducer` wraps the slice's own reducer and is the one to use in a
 * store: it drops answers that no longer have an entry in `requests`, and turns an answer that
 * makes the reducer throw into a failed load.
 */
import {
  createSlice,
  isAnyOf,
  isFulfilled,
  isRejected,
  type PayloadAction,
  type UnknownAction,
} from '@reduxjs/toolkit';
import { describeError } from '../../api-client/connection/apiErrors';
import type { ScopeRecord } from '../../api-client/connection/scopes';
import type {
  AccountBalanceReview,
  AccountSummaryRecord,
  MmpTriggerRecord,
  SubaccountRecord,
  WalletTypeRecord,
} from '../../api-client/types/account';
import type { BlockRfqQuoteRecord, BlockRfqRecord } from '../../api-client/types/blockRfq';
import type { BrokerTradeRecord } from '../../api-client/types/brokers';
import type { OrderRecord, PositionRecord } from '../../api-client/types/orders';
import type { CustodyAccountRecord } from '../../api-client/types/wallet';
import { addRequestReducers, endRequest, setLoadStatus } from './addRequestReducers';
import { applyChanges, joinChanges } from './applyChanges';
import { getBlockTradeId, isBrokerTrade, updateTradeList } from './blockTrades';
import { initialState, type UserChanges, type UserState } from './UserState';

const DEFAULT_MMP_GROUP = 'Default';

/**
 * Trades whose id isn't listed stay the same objects, and ids without a trade are ignored.
 */
const markExpired = (trades: readonly BrokerTradeRecord[], ids: readonly string[]): BrokerTradeRecord[] =>
  trades.map((trade) => (ids.includes(getBlockTradeId(trade)) ? { ...trade, request_state: 'expired' } : trade));

const userSlice = createSlice({
  name: 'user',
  initialState,
  reducers: {
    setAreOrdersCurrent(state, { payload }: PayloadAction<boolean>) {
      state.areOrdersCurrent = payload;
    },
    /** Applies a batch of notifications, oldest first. */
    applyUserChanges(state, { payload }: PayloadAction<UserChanges[]>) {
      // The notifications are joined first, so that a long batch is applied as one change instead
      // of one per notification.
      applyChanges(state, joinChanges(payload));
    },
    /** Takes one record per changed currency, oldest first. */
    updatePortfolio(state, { payload }: PayloadAction<AccountSummaryRecord | AccountSummaryRecord[]>) {
      // An empty list of summaries also turns a missing portfolio into an empty one.
      state.portfolio ??= {};
      for (const summary of [payload].flat()) {
        // Copies the summary instead of changing it, because the payload belongs to whoever
        // dispatched the action.
        const record = summary.available_withdrawal_funds < 0 ? { ...summary, available_withdrawal_funds: 0 } : summary;
        const ratios = state.estimatedLiquidationRatioMap;
        // The ratios that this currency reported last time. They have to be read before the new
        // record takes its place below.
        const before = state.portfolio[record.currency]?.estimated_liquidation_ratio_map ?? {};
        for (const [index, ratio] of Object.entries(before)) {
          // Another currency may have set the ratio of this index since
          if (ratios[index] === ratio) delete ratios[index];
        }
        // Runs after the removal, so an index that is reported again gets its new ratio. A record
        // without a ratio map adds nothing.
        Object.assign(ratios, record.estimated_liquidation_ratio_map);
        state.portfolio[record.currency] = record;
        // If several records in the list have cross collateral enabled, the last one stays here.
        if (record.cross_collateral_enabled) state.portfolio.CROSS = record;
      }
    },
    updateIsPositionLocked(state, { payload }: PayloadAction<boolean>) {
      state.isPositionLocked = payload;
    },
    setWalletType(state, { payload }: PayloadAction<WalletTypeRecord>) {
      state.walletType = payload;
    },
    /** Keeps the country, which belongs to the connection. */
    clearUserData: ({ countryCode, logouts }) => ({ ...initialState, countryCode, logouts }),
    countLogout(state) {
      state.logouts++;
    },
    setShowWelcomeMessage(state, { payload }: PayloadAction<boolean>) {
      state.showWelcomeMessage = payload;
    },
    setCountryCode(state, { payload }: PayloadAction<string>) {
      state.countryCode = payload;
    },
    removeLock(state, { payload }: PayloadAction<string[]>) {
      // Writes an unlocked entry instead of deleting the old one, so the currency keeps a record,
      // now with no message.
      for (const currency of payload) state.userLocks[currency] = { locked: false, message: '', currency };
    },
    failRequest(state, { payload: requestId }: PayloadAction<string>) {
      // Looked up before `endRequest` is called, as the load status is set from this entry. For an
      // unknown id no status is set.
      const request = state.requests[requestId];
      if (request) setLoadStatus(state, request);
      endRequest(state, requestId);
    },

    // The app doesn't dispatch the actions below.
    getScope(state, { payload }: PayloadAction<ScopeRecord>) {
      state.scope = payload;
    },
    updatePositions(state, { payload }: PayloadAction<PositionRecord[] | undefined>) {
      if (payload) applyChanges(state, { positions: payload });
    },
    updateOrders(state, { payload }: PayloadAction<OrderRecord[] | undefined>) {
      if (payload) applyChanges(state, { orders: payload });
    },
    updateMarginBuffer(state, { payload }: PayloadAction<AccountBalanceReview>) {
      // Null stands for a disabled calculation. Otherwise the review is kept under the single key
      // `CROSS`.
      state.marginBuffer = payload.margin_buffer_calculations === 'disabled' ? null : { CROSS: payload };
    },
    addMmpTrigger(state, { payload }: PayloadAction<MmpTriggerRecord>) {
      // The default applies only if the group is undefined, not if it is null.
      const { mmp_group = DEFAULT_MMP_GROUP, index_name, frozen_until, block_rfq } = payload;
      // Keeps the group's other indices. A second trigger for the same index replaces the first
      // one entirely.
      state.mmpTriggers[mmp_group] = {
        ...state.mmpTriggers[mmp_group],
        [index_name]: { frozenUntil: frozen_until, block_rfq },
      };
    },
    removeMmpTrigger(state, { payload }: PayloadAction<{ mmp_group: string; index_name: string }>) {
      const group = state.mmpTriggers[payload.mmp_group];
      if (!group) return;
      delete group[payload.index_name];
      // A group exists only as long as it has an entry, so its presence alone shows that something
      // in it is frozen.
      if (Object.keys(group).length === 0) delete state.mmpTriggers[payload.mmp_group];
    },
    updateCustody(state, { payload }: PayloadAction<CustodyAccountRecord>) {
      state.custody[payload.name] = payload;
    },
    updatePendingBlockTrades(state, { payload }: PayloadAction<BrokerTradeRecord>) {
      const list = isBrokerTrade(payload) ? 'brokerTrades' : 'pendingBlockTrades';
      // `updateTradeList` returns the list to keep, so its result has to be assigned.
      state[list] = updateTradeList(state[list], payload);
    },
    updateBrokerTradeRequests({ brokerTradeRequests }, { payload }: PayloadAction<BrokerTradeRecord>) {
      const index = brokerTradeRequests.findIndex((trade) => getBlockTradeId(trade) === getBlockTradeId(payload));
      // New requests go to the front, while a known one is replaced where it is, so the list
      // doesn't jump when its state changes.
      if (index < 0) brokerTradeRequests.unshift(payload);
      else brokerTradeRequests[index] = payload;
    },
    updateBlockRfqs(state, { payload }: PayloadAction<BlockRfqRecord>) {
      applyChanges(state, { blockRfqs: [payload] });
    },
    updateBlockRfqQuotes({ blockRfq: { quotes } }, { payload }: PayloadAction<BlockRfqQuoteRecord[]>) {
      for (const quote of payload) {
        // A new list isn't part of the state yet. It's stored only for an open quote, so
        // cancelling a quote of an unknown RFQ leaves no empty entry behind.
        const held = quotes[quote.block_rfq_id] ?? [];
        const index = held.findIndex(({ block_rfq_quote_id }) => block_rfq_quote_id === quote.block_rfq_quote_id);
        if (quote.quote_state === 'open') {
          quotes[quote.block_rfq_id] = held;
          // Without a match the index is -1, and the quote goes to the end. With two quotes held,
          // that is index 2.
          held[index < 0 ? held.length : index] = quote;
        } else if (quote.quote_state === 'cancelled' && index >= 0) held.splice(index, 1);
      }
    },
    setExpiredBrokerTradeRequestsById(state, { payload }: PayloadAction<string[]>) {
      state.brokerTradeRequests = markExpired(state.brokerTradeRequests, payload);
    },
    setExpiredBrokerTradesById(state, { payload }: PayloadAction<string[]>) {
      state.brokerTrades = markExpired(state.brokerTrades, payload);
    },
    setShowVerificationMessage(state, { payload }: PayloadAction<boolean>) {
      state.showVerificationMessage = payload;
    },
    setShowSecurityMessage(state, { payload }: PayloadAction<boolean>) {
      state.showSecurityMessage = payload;
    },
    setSubaccounts(state, { payload }: PayloadAction<SubaccountRecord[]>) {
      // Leaves out each subaccount's portfolio, so `state.portfolio` isn't joined by a second set
      // of balances here.
      state.subaccounts = payload.map(({ portfolio: _, ...account }) => account);
    },
  },
  extraReducers: addRequestReducers,
});

/**
 * Matches the final action of any async thunk. The pending action isn't matched, so it always
 * reaches the slice.
 */
const isAnswer = isAnyOf(isFulfilled, isRejected);

/**
 * Ignores answers to requests from before the last `clearUserData`, as they belong to the previous user. An answer of
 * the wrong shape leaves the data as they were, and counts as a failed load.
 */
export function userReducer(state: UserState = initialState, action: UnknownAction): UserState {
  if (!isAnswer(action)) return userSlice.reducer(state, action);
  // Returns the same state object, so an ignored answer causes no update in components.
  if (!(action.meta.requestId in state.requests)) return state;
  try {
    return userSlice.reducer(state, action);
  } catch (error) {
    console.error(`An answer that can't be used, ${action.type}: ${describeError(error)}`);
    // The slice's reducer works on a draft that is discarded when it throws, so this starts from
    // the untouched `state`. It also ends the request, which would otherwise remain in `requests`.
    return userSlice.reducer(state, userSlice.actions.failRequest(action.meta.requestId));
  }
}

export const userActions = userSlice.actions;
