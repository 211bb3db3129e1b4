/*
 * Turns the answers to user requests into changes of the user state, and keeps track of the
 * requests that are still pending. A pending request is noted with the number of live changes held
 * so far. When its answer arrives, the case for that request stores the data first. Orders,
 * positions and RFQs then get the live changes since the request was sent applied on top. The
 * matchers run after the cases, in the order in which they are added: they drop older requests,
 * set the load status and delete the request's entry. That entry therefore has to last until the
 * final matcher.
 */
import {
  type Action,
  type ActionReducerMapBuilder,
  isAnyOf,
  isFulfilled,
  isPending,
  isRejected,
  original,
  type PayloadAction,
} from '@reduxjs/toolkit';
import { shallowEqual } from 'react-redux';
import type { AccountSettingsRecord, AccountSummariesRecord } from '../../api-client/types/account';
import type { OrderRecord } from '../../api-client/types/orders';
import { userRequests } from '../thunks/userRequests';
import { applyBlockRfqs, applyOrders, applyPositions, joinChanges } from './applyChanges';
import { isBlockTradePending, isBrokerTrade, isNotExpired, setExpiryTimestamp } from './blockTrades';
import { isTriggerOrder } from './orderRules';
import { initialState, type OrdersByInstrument, type UserChanges, type UserState } from './UserState';

/**
 * If two entries have the same key, the later one wins.
 */
const byKey = <Entry>(entries: readonly Entry[], keyOf: (entry: Entry) => string): Record<string, Entry> =>
  Object.fromEntries(entries.map((entry) => [keyOf(entry), entry]));

/**
 * Goes through `byKey` first, so that an id listed twice ends up in one group only. If order "A"
 * comes first as a trigger order and then as an open one, only the open record is kept. Without
 * that step "A" would be in both groups.
 */
function groupOrders(orders: readonly OrderRecord[]): Pick<UserState, 'openOrders' | 'triggerOrders'> {
  const openOrders: OrdersByInstrument = {};
  const triggerOrders: OrdersByInstrument = {};
  for (const order of Object.values(byKey(orders, ({ order_id }) => order_id))) {
    const group = isTriggerOrder(order) ? triggerOrders : openOrders;
    const held = group[order.instrument_name] ?? {};
    held[order.order_id] = order;
    group[order.instrument_name] = held;
  }
  return { openOrders, triggerOrders };
}

/** The initial state for another account. Keeps what belongs to the device or to the new login. */
const forOtherAccount = (state: UserState): UserState => ({
  ...initialState,
  countryCode: state.countryCode,
  showWelcomeMessage: state.showWelcomeMessage,
  showSecurityMessage: state.showSecurityMessage,
  showVerificationMessage: state.showVerificationMessage,
  scope: state.scope,
  enabledFeatures: state.enabledFeatures,
});

/** Called for both the account's id and the list of makers, as they arrive in either order. */
function updateIsBlockRfqMaker(state: UserState): void {
  // Before the RFQ user info has loaded, both parts are missing and the result is false. Callers
  // store the new id or info first, because both are read from the state here.
  const { parent, users = [] } = state.blockRfqUserInfo ?? {};
  state.isBlockRfqMaker = !!parent?.is_maker || users.some(({ user_id, is_maker }) => user_id === state.id && is_maker);
}

function storeAccountSettings(state: UserState, { payload }: PayloadAction<AccountSettingsRecord>): void {
  // The object is replaced as a whole. The language has requests of its own, so it is carried over
  // from the state.
  state.accountSettings = {
    emailLanguage: state.accountSettings.emailLanguage,
    emailMarginCall: payload.email_margin_call,
    emailAutoliquidation: payload.email_autoliquidation,
    emailRebalance: payload.email_rebalance,
    activateSafeSessionDuration: payload.activate_safe_session_duration,
    ipPinning: payload.ip_pinning,
    emailSettingsChanged: payload.email_settings_changed,
    googleLogin: payload.google_login,
    appleLogin: payload.apple_login,
  };
}

/**
 * Returns either the draft it got or a new object for another account. The new object shares its
 * nested values with `initialState`, so assign whole fields here and don't change anything inside
 * them.
 */
function storeAccountSummary(previous: UserState, { payload }: PayloadAction<AccountSummariesRecord>): UserState {
  // An id of 0 means that no account has been stored yet, so what loaded before the first summary
  // is kept. With 7 held, an answer for 7 updates the state, and one for 9 starts from
  // `forOtherAccount`.
  const isOtherAccount = previous.id !== 0 && previous.id !== payload.id;
  const state = isOtherAccount ? forOtherAccount(previous) : previous;
  const account: Partial<UserState> = {
    username: payload.username,
    systemName: payload.system_name,
    email: payload.email,
    id: payload.id,
    type: payload.type,
    creationTimestamp: payload.creation_timestamp,
    interuserTransfersEnabled: payload.interuser_transfers_enabled,
    loginEnabled: payload.type === 'main' || !!payload.login_enabled,
    allowBackend: !!payload.allow_backend,
    disableKycVerification: !!payload.disable_kyc_verification,
    selfTradingRejectMode: payload.self_trading_reject_mode,
    blockRfqSelfMatchPrevention: payload.block_rfq_self_match_prevention,
    selfTradingExtendedToSubaccounts: payload.self_trading_extended_to_subaccounts,
    changeMarginModelApiLimit: payload.change_margin_model_api_limit,
    securityKeysEnabled: payload.security_keys_enabled,
    mandatoryTfa: payload.mandatory_tfa,
    isRetailBroker: !!payload.is_retail_broker || !!payload.retail_broker_uid,
    retailBrokerUid: payload.retail_broker_uid,
    accountSummaries: byKey(payload.summaries, ({ currency }) => currency),
  };
  // Also copies undefined values, so an optional setting that is absent from the answer clears the
  // one held before.
  Object.assign(state, account);
  // Limits and the margining flag are taken from the first summary for the whole account. Without
  // summaries both stay as they are. A first summary without limits keeps the old limits, but one
  // without the flag sets it to false.
  const [first] = payload.summaries;
  if (first?.limits) state.limits = first.limits;
  if (first) state.portfolioMarginingEnabled = !!first.portfolio_margining_enabled;
  // The last review in the list counts: of A, none, B it is B. If no summary has one, the margin
  // buffer stays.
  const review = payload.summaries.findLast(({ account_balance_review }) => account_balance_review);
  if (review?.account_balance_review) state.marginBuffer = { CROSS: review.account_balance_review };
  // Has to follow the assignment above, as it looks for the new id among the makers.
  updateIsBlockRfqMaker(state);
  return state;
}

/** Live changes since a request was sent. Its answer may be older than them. */
const changesSince = (state: UserState, requestId: string): UserChanges =>
  joinChanges(state.changesMeanwhile.slice(state.requests[requestId]?.changesBefore));

/** Sets the load status of a request. A failed reload doesn't change "loaded". */
export function setLoadStatus(state: UserState, { type }: Action<string>): void {
  // Cuts off the last part of the action type, so "a/b/fulfilled" and "a/b/rejected" share the key
  // "a/b". A success replaces an earlier "failed", while a failure is written only if there is no
  // entry.
  const request = type.slice(0, type.lastIndexOf('/'));
  if (type.endsWith('/fulfilled')) state.loads[request] = 'loaded';
  else state.loads[request] ??= 'failed';
}

export function endRequest(state: UserState, requestId: string): void {
  delete state.requests[requestId];
  // `changesBefore` is an index into this list, so the list is never shortened while a request is
  // pending. If A was sent at 0 changes and B at 2, the end of A leaves the list whole, and B
  // still reads from index 2.
  if (Object.keys(state.requests).length === 0) state.changesMeanwhile = [];
}

/** Drops older requests of the same type, whose answers are now out of date. */
function dropOlderRequests({ requests }: UserState, requestId: string): void {
  // Undefined if the request has no entry, for example after a change of account. No entry matches
  // then, and nothing is dropped.
  const type = requests[requestId]?.type;
  // Keys come in the order in which the requests were sent, so the loop can stop at the request
  // itself. With orders A, positions B, orders C and orders D pending, the answer to C drops A and
  // keeps B and D.
  for (const id of Object.keys(requests)) {
    if (id === requestId) return;
    if (requests[id]?.type === type) delete requests[id];
  }
}

/** Stores the results of `userRequests`. After a failed load, the old data stay. */
export function addRequestReducers(builder: ActionReducerMapBuilder<UserState>): void {
  builder
    .addCase(userRequests.fetchOrders.fulfilled, (state, { payload, meta }) => {
      // Replaces both groups, so orders that are missing from the answer disappear.
      Object.assign(state, groupOrders(payload));
      // An order filled after the request was sent may still be open in the answer. Its live
      // report removes it again here.
      applyOrders(state, changesSince(state, meta.requestId).orders);
    })
    .addCase(userRequests.fetchPositions.fulfilled, (state, { payload, meta }) => {
      const names = new Set(payload.map(({ instrument_name }) => instrument_name));
      // `applyPositions` touches only the instruments it is given, so positions missing from the
      // answer are deleted here.
      for (const name of Object.keys(state.positions)) if (!names.has(name)) delete state.positions[name];
      // Positions reload often. Keep equal records, as each new object renders again
      const held = original(state)?.positions;
      // `held` is the state from before this action, without drafts. The deletions above don't
      // matter to it, since they concern only names that are not in the answer. An instrument that
      // wasn't held never compares as equal, so its position is stored.
      applyPositions(
        state,
        payload.filter((position) => !shallowEqual(held?.[position.instrument_name], position)),
      );
      applyPositions(state, changesSince(state, meta.requestId).positions);
    })
    .addCase(userRequests.fetchAccountSummary.fulfilled, storeAccountSummary)
    .addCase(userRequests.fetchAccountSettings.fulfilled, storeAccountSettings)
    .addCase(userRequests.setAccountSettings.fulfilled, storeAccountSettings)
    .addCase(userRequests.fetchEmailLanguage.fulfilled, (state, { payload }) => {
      state.accountSettings.emailLanguage = payload;
    })
    .addCase(userRequests.setEmailLanguage.fulfilled, (state, { payload }) => {
      state.accountSettings.emailLanguage = payload.language;
    })
    .addCase(userRequests.setSelfTradingRejectMode.fulfilled, (state, { payload }) => {
      state.selfTradingRejectMode = payload.mode;
      state.selfTradingExtendedToSubaccounts = payload.extended_to_subaccounts;
      state.blockRfqSelfMatchPrevention = payload.block_rfq_self_match_prevention;
    })
    .addCase(userRequests.fetchCustody.fulfilled, (state, { payload }) => {
      // An answer that isn't a list leaves the accounts as they are. Those without a name are
      // skipped, because the name is their key.
      if (!Array.isArray(payload)) return;
      state.custody = byKey(
        payload.filter(({ name }) => name),
        ({ name }) => name,
      );
    })
    .addCase(userRequests.fetchLastLoginInfo.fulfilled, (state, { payload }) => {
      // Takes the second successful login, as the first is the current one. This relies on the
      // newest coming first. For success, failure, success it is the third entry. With fewer than
      // two successes nothing changes.
      const [, before] = payload.filter(({ log }) => log === 'success');
      if (!before) return;
      const { timestamp, ip, city, country } = before;
      state.lastLoginInfo = { timestamp, ip, city, country };
    })
    .addCase(userRequests.fetchLastLoginInfo.rejected, (state) => {
      // Unlike the other loads, a failure here clears the old data.
      state.lastLoginInfo = initialState.lastLoginInfo;
    })
    .addCase(userRequests.changeSubaccountName.fulfilled, (state, { payload: { requestParams } }) => {
      if (requestParams.sid === state.id) state.username = requestParams.name;
    })
    .addCase(userRequests.fetchScope.fulfilled, (state, { payload }) => {
      state.scope = payload;
    })
    .addCase(userRequests.fetchEnabledFeatures.fulfilled, (state, { payload }) => {
      state.enabledFeatures = payload;
    })
    .addCase(userRequests.togglePortfolioMargining.fulfilled, (state, { payload: { requestParams, response } }) => {
      // The new value comes from the request, and only a list as response counts as success.
      if (Array.isArray(response)) state.portfolioMarginingEnabled = requestParams.enabled;
    })
    .addCase(userRequests.changeMarginModel.fulfilled, (state, { payload: { requestParams, response } }) => {
      if (!Array.isArray(response) || !state.portfolio) return;
      const { margin_model } = requestParams;
      // For example, "cross_pm" gives true and "cross_sm" gives false.
      const isPortfolioMargining = margin_model.includes('_pm');
      // The model applies to the whole account, so each currency's record gets it, as does
      // "CROSS".
      for (const record of Object.values(state.portfolio)) {
        record.margin_model = margin_model;
        record.portfolio_margining_enabled = isPortfolioMargining;
      }
      state.portfolioMarginingEnabled = isPortfolioMargining;
    })
    .addCase(userRequests.fetchUserLocks.fulfilled, (state, { payload }) => {
      const locks = payload.map((lock) => ({ ...lock, message: lock.message ?? '' }));
      state.userLocks = byKey(locks, ({ currency }) => currency);
    })
    .addCase(userRequests.fetchWithdrawalDelay.fulfilled, (state, { payload }) => {
      state.withdrawalDelay = payload.value;
    })
    .addCase(userRequests.fetchPendingBlockTrades.fulfilled, (state, { payload }) => {
      // The expiry is filled in first, because `isNotExpired` below needs a number. Only brokers'
      // trades are also filtered by expiry.
      const pending = payload.map(setExpiryTimestamp).filter(isBlockTradePending);
      state.pendingBlockTrades = pending.filter((trade) => !isBrokerTrade(trade));
      state.brokerTrades = pending.filter((trade) => isBrokerTrade(trade) && isNotExpired(trade));
    })
    .addCase(userRequests.fetchBrokerTradeRequests.fulfilled, (state, { payload }) => {
      state.brokerTradeRequests = payload.requests.map(setExpiryTimestamp).filter(isNotExpired);
    })
    .addCase(userRequests.fetchBlockRfqs.fulfilled, (state, { payload, meta }) => {
      state.blockRfq = payload;
      // An RFQ that closed while the request was under way may be open in the answer, and is taken
      // out again here.
      applyBlockRfqs(state, changesSince(state, meta.requestId).blockRfqs);
    })
    .addCase(userRequests.fetchBlockRfqUserInfo.fulfilled, (state, { payload }) => {
      state.blockRfqUserInfo = payload;
      updateIsBlockRfqMaker(state);
    })
    .addCase(userRequests.fetchSecurityKeys.fulfilled, (state, { payload }) => {
      state.securityKeys = payload;
    })
    .addCase(userRequests.fetchBrokerProfile.fulfilled, (state, { payload }) => {
      // An answer without a state is not stored, so an earlier profile stays.
      if (payload.state) state.brokerProfile = payload;
    })
    .addCase(userRequests.editLinkedBroker.fulfilled, ({ linkedBrokers }, { payload }) => {
      // `linkedBrokers` is a draft too, so changing it in place reaches the state. A link that
      // isn't pending replaces the one with the same code, and is ignored if there is none.
      if (payload.state === 'pending') linkedBrokers.push(payload);
      else {
        const index = linkedBrokers.findIndex(({ broker_code }) => broker_code === payload.broker_code);
        if (index >= 0) linkedBrokers[index] = payload;
      }
    })
    .addCase(userRequests.fetchLinkedBrokers.fulfilled, (state, { payload }) => {
      state.linkedBrokers = payload.links;
    })
    .addCase(userRequests.fetchBrokerHistory.fulfilled, (state, { payload }) => {
      state.hasBrokerHistory = payload.history.length > 0;
    })
    .addCase(userRequests.fetchBrokerClients.fulfilled, (state, { payload }) => {
      state.brokerClients = payload;
    })
    .addCase(userRequests.fetchSubaccounts.fulfilled, (state, { payload }) => {
      state.subaccounts = payload;
    })
    .addMatcher(isPending, (state, { type, meta }) => {
      // With 3 changes held, `changesBefore` is 3, and the answer gets those from index 3 on.
      state.requests[meta.requestId] = { type, changesBefore: state.changesMeanwhile.length };
    })
    .addMatcher(isFulfilled, (state, { meta }) => {
      // Requests with an argument change something, or load one of several things
      if (meta.arg === undefined) dropOlderRequests(state, meta.requestId);
    })
    .addMatcher(isAnyOf(isFulfilled, isRejected), (state, action) => {
      setLoadStatus(state, action);
      // Comes last, since the cases and `dropOlderRequests` still need the entry. A failed request
      // ends here too, but doesn't drop older ones.
      endRequest(state, action.meta.requestId);
    });
}
