/*
 * Reads account, rights, positions and broker data from the user slice. Plain selectors return
 * what the slice holds, while those that search or filter pass just the parts they need to a
 * memoized function. An update elsewhere in the slice thus neither repeats the work nor changes
 * the identity of the result. Missing rights fall back to a shared constant for the same reason.
 */
import { weakMapMemoize } from '@reduxjs/toolkit';
import type { ScopeRecord } from '../../api-client/connection/scopes';
import type { PositionRecord } from '../../api-client/types/orders';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import type { LoadStatus } from '../LoadStatus';
import type { RootState } from '../store';
import { userRequests } from '../thunks/userRequests';
import type { UserState } from '../user/UserState';
import { pick } from './pick';

export type Rights = ScopeRecord['account'];

/**
 * One object for all three kinds of rights. A literal in each selector would be a new object per
 * call and make subscribed components render again. It is frozen because it is handed out to all
 * callers.
 */
const NO_RIGHTS: Rights = Object.freeze({ write: false, read: false });

/** Whether the data of a request have loaded. Always "loaded" while nobody is logged in. */
export const loadStatusSelector = ({ user }: RootState, request: keyof typeof userRequests): LoadStatus =>
  user.username ? (user.loads[userRequests[request].typePrefix] ?? 'loading') : 'loaded';

export const userIdSelector = (state: RootState) => state.user.id;
/** Empty while nobody is logged in. */
export const usernameSelector = (state: RootState) => state.user.username;
/**
 * The empty string is the only value that counts as logged out here, so a logout has to reset the
 * name to exactly that. Undefined would pass as logged in, while loadStatusSelector would treat it
 * as logged out.
 */
export const isLoggedInSelector = (state: RootState) => state.user.username !== '';
export const logoutsSelector = (state: RootState) => state.user.logouts;
export const countryCodeSelector = (state: RootState) => state.user.countryCode;
export const allowBackendSelector = (state: RootState) => state.user.allowBackend;
export const impersonatedSelector = (state: RootState) => state.user.scope.impersonated;
export const isInitiallyLoggedOnMainAccountSelector = (state: RootState) => state.user.scope.mainaccount;
export const lastLoginInfoSelector = (state: RootState) => state.user.lastLoginInfo;
export const showWelcomeMessageSelector = (state: RootState) => state.user.showWelcomeMessage;
export const emailSelector = (state: RootState) => state.user.email;
export const accountTypeSelector = (state: RootState) => state.user.type;
export const isPositionLockedSelector = (state: RootState) => state.user.isPositionLocked;
export const portfolioMarginingEnabledSelector = (state: RootState) => state.user.portfolioMarginingEnabled;
export const accountSummariesSelector = (state: RootState) => state.user.accountSummaries;
export const walletTypeSelector = (state: RootState) => state.user.walletType;
export const interuserTransfersEnabledSelector = (state: RootState) => state.user.interuserTransfersEnabled;
export const accountSettingsSelector = (state: RootState) => state.user.accountSettings;
export const brokerProfileSelector = (state: RootState) => state.user.brokerProfile;
export const hasBrokerHistorySelector = (state: RootState) => state.user.hasBrokerHistory;
export const securityKeysSelector = (state: RootState) => state.user.securityKeys;
export const mandatoryTfaSelector = (state: RootState) => state.user.mandatoryTfa;
export const subaccountsSelector = (state: RootState) => state.user.subaccounts;

/**
 * Finds the account in use by its id among the subaccounts and looks up the product there. A
 * perpetual is looked up as perpetual, other instruments by the plural of their kind, such as
 * options for option. Perpetuals must be tested first, or they would fall under their kind. Only
 * an explicit enabled: false disables a product; an unknown account, missing details or a product
 * without an entry all give false.
 */
const isProductDisabled = weakMapMemoize((subaccounts: UserState['subaccounts'], userId: number, name: string) => {
  const parts = ZolvantTypes.splitInstrument(name);
  const product = parts?.isPerpetual ? 'perpetual' : `${parts?.kind}s`;
  const products = subaccounts.find(({ id }) => id === userId)?.trading_products_details;
  return products?.find((entry) => entry.product === product)?.enabled === false;
});
/** Whether the account may not trade instruments of this kind. */
export const isProductDisabledSelector = ({ user }: RootState, instrumentName: string): boolean =>
  isProductDisabled(user.subaccounts, user.id, instrumentName);

/** The same for all currencies of the account. Read from BTC, which every account has. */
export const crossCollateralEnabledSelector = ({ user }: RootState): boolean | undefined =>
  user.portfolio?.BTC?.cross_collateral_enabled ?? user.accountSummaries.BTC?.cross_collateral_enabled;

/** Undefined until the first notification of the portfolio. */
export const marginModelSelector = (state: RootState) => state.user.portfolio?.BTC?.margin_model;

/**
 * A scope without an entry for trading means neither reading nor writing, so callers needn't
 * handle a missing value.
 */
export const userTradeRightsSelector = (state: RootState): Rights => state.user.scope.trade ?? NO_RIGHTS;
export const userWalletRightsSelector = (state: RootState): Rights => state.user.scope.wallet ?? NO_RIGHTS;
export const userAccountRightsSelector = (state: RootState): Rights => state.user.scope.account ?? NO_RIGHTS;

export const estimatedLiquidationRatioMapSelector = (state: RootState) => state.user.estimatedLiquidationRatioMap;

/**
 * Keyed by instrument name, which the filters below split to find the currency.
 */
export const positionsSelector = (state: RootState) => state.user.positions;

/** Returns null without a name, and undefined without a position. */
export const positionForInstrumentSelector = (
  state: RootState,
  name: string | null | undefined,
): PositionRecord | null | undefined => (name ? state.user.positions[name] : null);

export const brokerClientsSelector = (state: RootState) => state.user.brokerClients;

/**
 * One connected link is enough to keep a client, and a client without links is dropped. Since
 * filter creates a new array each time, even for no match, the cache is what keeps the result
 * stable until brokerClients is replaced.
 */
const connectedClients = weakMapMemoize((clients: UserState['brokerClients']) =>
  clients.filter(({ links }) => links.some((link) => link.state === 'connected')),
);
/** The clients for whom the broker can trade. */
export const connectedBrokerClientsSelector = (state: RootState) => connectedClients(brokerClientsSelector(state));

// The app doesn't use the selectors below.

const positionsForCurrency = weakMapMemoize((positions: UserState['positions'], currency: string) =>
  pick(positions, (name) => ZolvantTypes.splitInstrument(name)?.currency === currency),
);
/**
 * A linear contract belongs to the currency it is quoted in: BTC_USDC-PERPETUAL is found under
 * USDC and not under BTC.
 */
export const positionsForCurrencySelector = (state: RootState, currency: string) =>
  positionsForCurrency(state.user.positions, currency);

/**
 * BTC_USDC-PERPETUAL matches both BTC_USDC, as its pair, and USDC, as its currency. BTC-PERPETUAL
 * matches neither of them.
 */
const positionsForCurrencyPair = weakMapMemoize((positions: UserState['positions'], pair: string) =>
  pick(positions, (name) => {
    const parts = ZolvantTypes.splitInstrument(name);
    // A name that can't be split gives undefined on both sides of the condition, which equals no
    // string, so its position is left out.
    return parts?.currencyPair === pair || parts?.currency === pair;
  }),
);
/** Takes a currency or a pair. */
export const positionsForCurrencyPairSelector = (state: RootState, pair: string) =>
  positionsForCurrencyPair(state.user.positions, pair);
