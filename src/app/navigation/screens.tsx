/*
 * Maps each route name to its component, header and behaviour, and preloads the code of some of
 * them. Apart from the home screen, the components are made by `lazyScreen`, so an `import()` here
 * runs when its screen is first rendered or preloaded, not when the table is built. The login
 * screens share one import and two pictures, while the others each import their own module.
 * `preloadLogin` and `preloadTabs` walk through the same table that `getScreen` reads, so a
 * preloaded screen and a rendered one use the same component and load function.
 */
import type { ComponentType, ReactNode } from 'react';
import loginBackground from '../../assets/login-background.png';
import loginHeaderBackground from '../../assets/login-header-background.png';
import { CloseLoginButton } from '../../auth/layout/CloseLoginButton';
import {
  CreateBlockRFQHeaderRight,
  SelectMakersHeaderRight,
  SelectTakersHeaderRight,
} from '../../block-rfq/headers/headerButtons';
import { whenIdle } from '../../design-system/layout/whenIdle';
import { HomeScreen } from '../../home/screen/HomeScreen';
import { t } from '../../i18n/translate';
import { Modals, Screens } from '../../navigation/routes';
import { loadPicture } from '../../platform/pictures/loadPicture';
import { FIRST_SCREEN_MS, lazyScreen } from './lazyScreen';
import type { LoginScreen } from './loginScreens';

/**
 * Builds the lazy component for one screen of the login. It is called once per name while the
 * table below is created, which loads nothing yet: the async function only runs on the first
 * render or a preload. Calling it during a render instead would give React a new component type
 * each time, and the screen would be mounted anew and lose its state.
 */
const loginScreen = (name: LoginScreen) =>
  lazyScreen(async () => {
    // The module and both backgrounds are requested together, so the wait is that of the slowest
    // one, not the sum. If one of the three promises rejects, the whole load does, and no screen
    // is returned. Only the first result is used; the pictures are awaited just for being loaded.
    const [{ loginScreens }] = await Promise.all([
      import('./loginScreens'),
      loadPicture(loginBackground),
      loadPicture(loginHeaderBackground),
    ]);
    // Runs the module of this one screen, and only after the awaits above. `require` returns the
    // same module when it is called again, so a repeated load gives the same component, not a
    // second copy with a state of its own.
    return loginScreens[name]();
  });

/**
 * What the table may say about a screen. `component` takes no props, and the wrapper made by
 * `lazyScreen` passes none on, so a lazily loaded screen can't receive its route or navigation as
 * props and has to get them in another way. Flags that are left out are undefined, which counts as
 * false.
 */
type Screen = {
  component: ComponentType;
  /** Title in the app's header. Without one, the screen renders its own header. */
  title?: () => string;
  /**
   * Used below only by screens that also have a title, as the others render a header of their own.
   */
  headerRight?: () => ReactNode;
  /** Keeps working while it is hidden. */
  isNeverFrozen?: boolean;
  /** Resets for another user, so that nothing one user has typed or chosen is sent for the next. */
  isPersonal?: boolean;
};

/** All screens in the stacks of the tabs and the login. */
export const screens = {
  // Not lazy, as it is always shown first
  [Screens.Home]: {
    component: HomeScreen,
    isNeverFrozen: true,
  },
  [Screens.Futures]: {
    component: lazyScreen(async () => (await import('../../markets/futures/FuturesScreen')).FuturesScreen),
  },
  [Screens.Options]: {
    component: lazyScreen(async () => (await import('../../markets/options/OptionsScreen')).OptionsScreen),
  },
  [Screens.BlocksScreen]: {
    component: lazyScreen(async () => (await import('../../block-rfq/screen/BlocksScreen')).BlocksScreen),
    isPersonal: true,
  },
  [Screens.Account]: {
    component: lazyScreen(async () => (await import('../../menu/account/AccountScreen')).AccountScreen),
  },

  [Screens.Instrument]: {
    component: lazyScreen(
      async () => (await import('../../instrument/screen/TradeInstrumentScreen')).TradeInstrumentScreen,
    ),
  },
  [Screens.SearchInstruments]: {
    component: lazyScreen(
      async () => (await import('../../markets/search/SearchInstrumentsScreen')).SearchInstrumentsScreen,
    ),
  },
  [Screens.FundingRate]: {
    component: lazyScreen(async () => (await import('../../markets/funding/FundingRateScreen')).FundingRateScreen),
    // A function, not a string: the translation is looked up when the title is asked for. A plain
    // `t(...)` would run once, while this table is created, and keep the language of that moment.
    title: () => t('homeStack.fundingRate'),
  },
  [Screens.OpenOrders]: {
    component: lazyScreen(async () => (await import('../../orders/screen/OpenOrdersScreen')).OpenOrdersScreen),
  },
  [Screens.EditOrder]: {
    component: lazyScreen(async () => (await import('../../orders/edit/EditOrderScreen')).EditOrderScreen),
    title: () => t('OpenOrderEdit.editOrder'),
  },
  [Screens.EditTriggerOrder]: {
    component: lazyScreen(
      async () => (await import('../../orders/edit/EditTriggerOrderScreen')).EditTriggerOrderScreen,
    ),
    title: () => t('TriggerOrderEdit.editOrder'),
  },
  [Screens.TradeHistory]: {
    component: lazyScreen(async () => (await import('../../orders/history/TradeHistoryScreen')).TradeHistoryScreen),
  },
  [Screens.OrderHistory]: {
    component: lazyScreen(async () => (await import('../../orders/history/OrderHistoryScreen')).OrderHistoryScreen),
  },
  [Screens.Positions]: {
    component: lazyScreen(async () => (await import('../../positions/screen/PositionsScreen')).PositionsScreen),
  },
  [Screens.MarginTypes]: {
    component: lazyScreen(
      async () => (await import('../../positions/margin-model/PortfolioMarginScreen')).PortfolioMarginScreen,
    ),
    title: () => t('homeStack.marginTypes'),
  },

  [Screens.CreateBlockRFQScreen]: {
    component: lazyScreen(
      async () => (await import('../../block-rfq/create/CreateBlockRFQScreen')).CreateBlockRFQScreen,
    ),
    title: () => t('BlockRFQStack.createStrategy'),
    // The button is imported at the top of the module and not with the screen, so it can be
    // rendered while the screen's own code is still loading. The price is that its module is
    // loaded together with this table, so it should stay small.
    headerRight: () => <CreateBlockRFQHeaderRight />,
  },
  [Screens.BlockRFQSelectTakersScreen]: {
    component: lazyScreen(
      async () => (await import('../../block-rfq/sending/BlockRFQSelectTakersScreen')).BlockRFQSelectTakersScreen,
    ),
    title: () => t('BlockRFQStack.selectTakers'),
    headerRight: () => <SelectTakersHeaderRight />,
  },
  [Screens.BlockRFQSelectMakersScreen]: {
    component: lazyScreen(
      async () => (await import('../../block-rfq/sending/BlockRFQSelectMakersScreen')).BlockRFQSelectMakersScreen,
    ),
    title: () => t('BlockRFQStack.selectMakers'),
    headerRight: () => <SelectMakersHeaderRight />,
  },
  [Screens.BlockRFQSettings]: {
    component: lazyScreen(
      async () => (await import('../../block-rfq/settings/BlockRfqSettingsScreen')).BlockRfqSettingsScreen,
    ),
    isPersonal: true,
    // Only the last word is translated; the first two are the same in all languages.
    title: () => `Block RFQ ${t('BlockRFQStack.settings')}`,
  },
  [Screens.Brokerage]: {
    component: lazyScreen(async () => (await import('../../brokerage/screen/BrokerageScreen')).BrokerageScreen),
    title: () => t('BlocksScreen.brokerage'),
    isPersonal: true,
  },
  [Screens.Brokers]: {
    component: lazyScreen(async () => (await import('../../brokerage/brokers/BrokersScreen')).BrokersScreen),
    title: () => t('menuStack.brokers'),
    isPersonal: true,
  },

  [Screens.Wallet]: {
    component: lazyScreen(async () => (await import('../../wallet/screen/WalletScreen')).WalletScreen),
    isPersonal: true,
  },
  [Screens.WalletSettings]: {
    component: lazyScreen(
      async () => (await import('../../wallet/settings/WalletSettingsScreen')).WalletSettingsScreen,
    ),
    isPersonal: true,
    title: () => t('WalletStack.WalletSettings'),
  },
  [Screens.Deposit]: {
    component: lazyScreen(async () => (await import('../../wallet/deposit/DepositScreen')).DepositScreen),
    isPersonal: true,
    title: () => t('DepositScreen.header'),
  },
  [Screens.DepositHistory]: {
    component: lazyScreen(async () => (await import('../../wallet/history/DepositHistory')).DepositHistory),
    isPersonal: true,
    title: () => t('WalletStack.DepositHistory'),
  },
  [Screens.DepositMissingInfo]: {
    component: lazyScreen(
      async () => (await import('../../wallet/address-book/DepositMissingInfoScreen')).DepositMissingInfoScreen,
    ),
    isPersonal: true,
    title: () => t('DepositMissingInfoDrawer.title'),
  },
  [Screens.Withdraw]: {
    component: lazyScreen(async () => (await import('../../wallet/withdrawal/WithdrawScreen')).WithdrawScreen),
    isPersonal: true,
    title: () => t('WalletStack.Withdraw'),
  },
  [Screens.WithdrawalsHistory]: {
    component: lazyScreen(
      async () => (await import('../../wallet/history/WithdrawalsHistoryScreen')).WithdrawalsHistoryScreen,
    ),
    isPersonal: true,
    title: () => t('WalletStack.WithdrawHistory'),
  },
  [Screens.AddAddress]: {
    component: lazyScreen(async () => (await import('../../wallet/address-book/AddAddressScreen')).AddAddressScreen),
    isPersonal: true,
    title: () => t('WalletStack.addWithdrawalAddress'),
  },
  [Screens.Transfer]: {
    component: lazyScreen(async () => (await import('../../wallet/transfers/TransferScreen')).TransferScreen),
    isPersonal: true,
    title: () => t('WalletStack.Transfer'),
  },
  [Screens.TransferHistory]: {
    component: lazyScreen(
      async () => (await import('../../wallet/transfers/history/TransferHistoryScreen')).TransferHistoryScreen,
    ),
    isPersonal: true,
    title: () => t('WalletStack.TransferHistory'),
  },

  [Screens.Verification]: {
    component: lazyScreen(
      async () => (await import('../../verification/screen/VerificationScreen')).VerificationScreen,
    ),
    isPersonal: true,
    title: () => t('homeStack.verification'),
  },
  [Screens.PersonalInformation]: {
    component: lazyScreen(
      async () => (await import('../../verification/personal/PersonalInformationScreen')).PersonalInformationScreen,
    ),
    isPersonal: true,
    title: () => t('MenuStack.personalInformation'),
  },
  [Screens.FinancialProfile]: {
    component: lazyScreen(
      async () => (await import('../../verification/financial/FinancialProfileScreen')).FinancialProfileScreen,
    ),
    isPersonal: true,
    title: () => t('MenuStack.financialProfile'),
  },
  [Screens.InvestorClassification]: {
    component: lazyScreen(
      async () =>
        (await import('../../verification/classification/InvestorClassificationScreen')).InvestorClassificationScreen,
    ),
    isPersonal: true,
    title: () => t('MenuStack.investorClassification'),
  },
  [Screens.TaxInformation]: {
    component: lazyScreen(
      async () => (await import('../../verification/tax/TaxInformationScreen')).TaxInformationScreen,
    ),
    isPersonal: true,
    title: () => t('MenuStack.taxInformation'),
  },
  [Screens.Legal]: {
    component: lazyScreen(async () => (await import('../../verification/legal/LegalScreen')).LegalScreen),
    isPersonal: true,
    title: () => t('homeStack.legal'),
  },

  [Screens.Announcements]: {
    component: lazyScreen(
      async () => (await import('../../home/announcements/AnnouncementsScreen')).AnnouncementsScreen,
    ),
    title: () => t('homeStack.announcementsTitle'),
  },
  [Screens.Announcement]: {
    component: lazyScreen(async () => (await import('../../home/announcements/AnnouncementScreen')).AnnouncementScreen),
    // The same text as for the list of announcements, so the header doesn't depend on which one
    // was opened.
    title: () => t('homeStack.announcementsTitle'),
  },
  [Screens.SecurityKeys]: {
    component: lazyScreen(async () => (await import('../../auth/security-keys/SecurityKeysScreen')).SecurityKeysScreen),
    title: () => t('menuStack.securityKeys'),
  },
  [Screens.Settings]: {
    component: lazyScreen(async () => (await import('../../menu/settings/Settings')).Settings),
    title: () => t('homeStack.appSettings'),
  },
  [Screens.Subaccounts]: {
    component: lazyScreen(async () => (await import('../../accounts/subaccounts/SubaccountsScreen')).SubaccountsScreen),
    title: () => t('homeStack.subaccounts'),
    isPersonal: true,
  },
  [Screens.TransactionLog]: {
    component: lazyScreen(
      async () => (await import('../../menu/transaction-log/TransactionLogScreen')).TransactionLogScreen,
    ),
    isPersonal: true,
  },
  [Screens.ZolvantAcademy]: {
    component: lazyScreen(async () => (await import('../../menu/academy/ZolvantAcademy')).ZolvantAcademy),
    title: () => t('homeStack.zolvantAcademy'),
  },
  [Screens.InsuranceFund]: {
    component: lazyScreen(async () => (await import('../../menu/insurance/InsuranceFundWrapper')).InsuranceFundWrapper),
    title: () => t('homeStack.insurenceFund'),
  },
  [Screens.ProofOfReserves]: {
    component: lazyScreen(async () => (await import('../../menu/reserves/ProofOfReserves')).ProofOfReserves),
    title: () => t('homeStack.proofOfReserves'),
  },

  [Modals.Login]: { component: loginScreen(Modals.Login) },
  [Modals.LoginByAPI]: { component: loginScreen(Modals.LoginByAPI) },
  [Modals.ForgotPassword]: {
    component: loginScreen(Modals.ForgotPassword),
  },
  [Modals.PasswordReset]: {
    component: loginScreen(Modals.PasswordReset),
  },
  [Modals.LoginByQR]: {
    component: loginScreen(Modals.LoginByQR),
    // The only login screen with a title, and so the only one that uses the app's header. That is
    // why its close button is given here as `headerRight`.
    title: () => t('loginStack.headerTitle.loginByQR'),
    headerRight: () => <CloseLoginButton />,
  },
  [Modals.Signup]: { component: loginScreen(Modals.Signup) },
} satisfies Record<string, Screen>;

/** The tabs, and screens that are often opened from them */
const TABS = [
  Screens.Futures,
  Screens.Options,
  Screens.Account,
  Screens.Instrument,
  Screens.BlocksScreen,
  Screens.Settings,
] as const;

/** Loads the code of screens ahead, one after the other while the app is idle. */
async function preload(names: readonly (LoginScreen | (typeof TABS)[number])[]) {
  // Counts from the call, not from the start of the app: the first import begins 2000 ms after it
  // at the earliest. The loop then waits for an idle moment before each screen and for that
  // screen's code before the next one, so the loads never compete with each other. The type of
  // `names` admits only lazy screens; `Screens.Home` has no `preload` and must not be added to the
  // lists.
  await new Promise((resolve) => setTimeout(resolve, FIRST_SCREEN_MS));
  for (const name of names) {
    await new Promise<void>((resolve) => whenIdle(resolve));
    await screens[name].component.preload();
  }
}

/**
 * Takes the names in the order in which `Modals` declares them. The first one fetches the shared
 * module and the backgrounds; `import()` doesn't evaluate that module again for the rest, so what
 * remains for them is mostly to run their own modules, each in its own idle moment.
 */
export const preloadLogin = () => preload(Object.values(Modals));
/**
 * Goes by the order of `TABS`, so what should be ready soonest belongs at its front.
 */
export const preloadTabs = () => preload(TABS);

/**
 * Follows from the keys of the table, so a new entry is a valid name at once. This needs
 * `satisfies` above: annotated as `Record<string, Screen>`, the table would have plain strings as
 * keys, and the type of `component` would no longer include the `preload` that is called above.
 */
export type StackScreenName = keyof typeof screens;

/**
 * Widens the entry to `Screen`. The entries have different sets of fields, so without this callers
 * couldn't read `title` or `isPersonal` from an arbitrary one without a type error.
 */
export const getScreen = (name: StackScreenName): Screen => screens[name];
