/*
 * Wraps calls to the exchange client as thunks: what the function returns becomes the payload of
 * the fulfilled action, and what it throws becomes the error of the rejected one.
 * `initializeUserData` picks the loads by their key here, but looks up their status by the type
 * prefix, and the two can differ: `fetchWithdrawalDelay` has the type `user/getWithdrawalDelay`.
 * Some loads turn certain refusals into empty results, so that they count as loaded. Scope and
 * enabled features come from the login's data and send no request.
 */
import {
  describeError,
  errorReason,
  isNotImplementedError,
  isNotSentError,
  isUserGoneError,
  isZolvantError,
} from '../../api-client/connection/apiErrors';
import { parseScope } from '../../api-client/connection/scopes';
import type { AccountSettingsRecord, MarginModel } from '../../api-client/types/account';
import type { BlockRfqQuoteRecord } from '../../api-client/types/blockRfq';
import type { BrokerTradeRecord, LinkedBrokerChanges } from '../../api-client/types/brokers';
import type { Language } from '../../api-client/types/enums';
import type { BlockRfqs } from '../user/UserState';
import { createClientThunk } from './createClientThunk';

/**
 * Quotes that are refused with this code are left out without a log entry.
 */
const UNAUTHORIZED = 13009;

type SelfTradingConfig = { mode: string; extended_to_subaccounts: boolean; block_rfq_self_match_prevention: boolean };

/**
 * Keeps the order of the quotes within each RFQ. Quotes of the RFQs 1, 2, 1 give two groups: 1
 * with the first and third quote, 2 with the second. An RFQ without quotes has no key, so a lookup
 * can give undefined.
 */
function groupByRfq(quotes: readonly BlockRfqQuoteRecord[]): BlockRfqs['quotes'] {
  const groups: BlockRfqs['quotes'] = {};
  for (const quote of quotes) groups[quote.block_rfq_id] = [...(groups[quote.block_rfq_id] ?? []), quote];
  return groups;
}

/** Thunks that load or change the user's data at the exchange. The user slice stores their results. */
export const userRequests = {
  fetchAccountSettings: createClientThunk('users/fetchAccountSettings', (client) => client.getAccountSettings()),

  fetchAccountSummary: createClientThunk('user/fetchAccountSummary', (client) =>
    client.getAccountSummaries({ extended: true }),
  ),

  fetchEmailLanguage: createClientThunk('users/fetchEmailLanguage', (client) => client.getEmailLanguage()),

  fetchLastLoginInfo: createClientThunk(
    'user/fetchLastLoginInfo',
    async (client) => (await client.getAccessLog()).data,
  ),

  fetchOrders: createClientThunk('user/fetchOrders', (client) => client.getOpenOrders()),

  fetchPositions: createClientThunk('user/fetchPositions', async (client) => {
    try {
      // Without `await`, a rejected promise would leave the `try` block unnoticed and the `catch`
      // would not run.
      return await client.getPositionsByCurrency({ currency: 'any' });
    } catch (error) {
      if (isNotSentError(error) && !isUserGoneError(error))
        console.debug('fetchPositions', describeError(error), client.getErrorLogs());
      // Rethrown as it is, because `initializeUserData` reads the code to tell a missing scope
      // from a failure.
      throw error;
    }
  }),

  changeSubaccountName: createClientThunk(
    'user/changeSubaccountName',
    async (client, requestParams: { sid: number; name: string }) => {
      const response = await client.changeSubaccountName(requestParams);
      // An answer other than `ok` arrives without an error, so it has to be turned into one here.
      if (response !== 'ok') throw new Error('Change subaccount name error');
      return { requestParams, response };
    },
  ),

  setAccountSettings: createClientThunk('users/setAccountSettings', (client, changes: Partial<AccountSettingsRecord>) =>
    client.setAccountSettings(changes),
  ),

  fetchScope: createClientThunk('user/fetchScope', (client) => parseScope(client.getScopeStringFromAuthData() ?? '')),

  fetchEnabledFeatures: createClientThunk(
    'user/fetchEnabledFeatures',
    (client) => client.getEnabledFeaturesFromAuthData() ?? [],
  ),

  changeMarginModel: createClientThunk(
    'user/changeMarginModel',
    async (client, requestParams: { margin_model: MarginModel }) => ({
      requestParams,
      response: await client.changeMarginModel(requestParams),
    }),
  ),

  fetchUserLocks: createClientThunk('user/fetchUserLocks', (client) => client.getUserLocks()),

  fetchWithdrawalDelay: createClientThunk('user/getWithdrawalDelay', (client) => client.getWithdrawalDelay()),

  fetchPendingBlockTrades: createClientThunk(
    'user/getPendingBlockTrades',
    async (client): Promise<BrokerTradeRecord[]> => {
      try {
        return await client.getPendingBlockTrades();
      } catch (error) {
        // Only the refusal for exactly this scope gives an empty list, and the load then counts as
        // done. `fetchPositions` treats a missing scope differently: it rejects, and the old
        // positions stay.
        const isRefused = isZolvantError(error) && errorReason(error) === 'required scope block_trade:read';
        if (isRefused || isNotImplementedError(error)) return [];
        throw error;
      }
    },
  ),

  fetchBlockRfqs: createClientThunk('user/getBlockRfqs', async (client): Promise<BlockRfqs> => {
    try {
      const open = await client.getBlockRfqs({ state: 'open', count: 100 });
      // Has its own `catch`, so that the open RFQs are kept when only the quotes fail. Every
      // failure gives an empty list; the code 13009 is the one that isn't logged.
      const quotes = await client.getBlockRfqQuotes().catch((error: unknown) => {
        if (!isZolvantError(error) || error.code !== UNAUTHORIZED) {
          console.error('No quotes of Block RFQs:', describeError(error));
        }
        return [];
      });
      return { open, quotes: groupByRfq(quotes) };
    } catch (error) {
      // An exchange without Block RFQs gives the same shape with nothing in it, so the load counts
      // as done; other errors reject.
      if (isNotImplementedError(error)) return { open: { block_rfqs: [] }, quotes: {} };
      throw error;
    }
  }),

  fetchBlockRfqUserInfo: createClientThunk('user/getBlockRfqUserInfo', (client) => client.getBlockRfqUserInfo()),

  fetchSecurityKeys: createClientThunk('user/getSecurityKeys', async (client) =>
    [...(await client.listSecurityKeys())].sort((a, b) => b.timestamp - a.timestamp),
  ),

  fetchBrokerProfile: createClientThunk('user/getBrokerProfile', (client) => client.getBrokerProfile()),

  fetchLinkedBrokers: createClientThunk('user/getLinkedBrokers', (client) => client.getLinkedBrokers()),

  fetchBrokerHistory: createClientThunk('user/getBrokerHistory', (client) => client.getBrokerHistory({ count: 1 })),

  fetchBrokerTradeRequests: createClientThunk('user/getBrokerTradeRequests', (client) =>
    client.getBrokerTradeRequests(),
  ),

  fetchBrokerClients: createClientThunk('user/getBrokerClients', (client) => client.getBrokerClients()),

  fetchSubaccounts: createClientThunk('user/fetchSubaccounts', (client) => client.getSubaccounts()),

  // The app doesn't send the requests below.

  fetchCustody: createClientThunk('user/fetchCustody', (client, currency: string) =>
    client.getListCustodyAccounts({ currency }),
  ),

  setEmailLanguage: createClientThunk('users/setEmailLanguage', async (client, params: { language: Language }) => {
    await client.setEmailLanguage(params);
    // The parameters are the payload, as the answer is dropped. An empty answer is therefore no
    // failure here, unlike in thunks that return it.
    return params;
  }),

  setSelfTradingRejectMode: createClientThunk(
    'users/setSelfTradingRejectMode',
    async (client, params: SelfTradingConfig) => {
      await client.setSelfTradingRejectMode(params);
      return params;
    },
  ),

  togglePortfolioMargining: createClientThunk(
    'user/togglePortfolioMargining',
    async (client, requestParams: { enabled: boolean }) => ({
      requestParams,
      response: await client.togglePortfolioMargining(requestParams),
    }),
  ),

  editLinkedBroker: createClientThunk('user/editBrokerLink', (client, changes: LinkedBrokerChanges) =>
    client.editLinkedBroker(changes),
  ),
};
