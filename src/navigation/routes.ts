import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { OrderRecord } from '../api-client/types/orders';
import type { AddressBookType, DepositRecord } from '../api-client/types/wallet';
import type { BlockRfqInitialStrategy, BlockRfqToSend } from '../model/block-rfq/builderRecords';
import type { BlockRfqTradeAllocation } from '../model/block-rfq/tradeAllocations';

/** Routes that are navigators. */
export const Stacks = {
  Root: 'RootStack',
  BottomTabs: 'BottomTabsStack',
  Home: 'HomeStack',
  Futures: 'FuturesStack',
  Options: 'OptionsStack',
  Blocks: 'BlocksStack',
  Menu: 'MenuStack',
  Login: 'LoginStack',
} as const;

export const Screens = {
  Home: 'HomeScreen',
  Announcements: 'AnnouncementsScreen',
  Announcement: 'Announcement',
  Account: 'AccountScreen',
  Settings: 'SettingsScreen',
  Instrument: 'InstrumentScreen',
  OpenOrders: 'OpenOrdersScreen',
  EditOrder: 'EditOrder',
  EditTriggerOrder: 'EditTriggerOrder',
  Positions: 'PositionsScreen',
  TradeHistory: 'TradeHistoryScreen',
  OrderHistory: 'OrderHistoryScreen',
  TransactionLog: 'TransactionLog',
  Futures: 'FuturesScreen',
  Options: 'OptionsScreen',
  PinCode: 'PinCodeScreen',
  Wallet: 'WalletScreen',
  Deposit: 'DepositScreen',
  AddAddress: 'AddAddressScreen',
  DepositHistory: 'DepositHistoryScreen',
  Withdraw: 'WithdrawScreen',
  WithdrawalsHistory: 'WithdrawHistoryScreen',
  Logs: 'LogsScreen',
  NativeVersionUpdate: 'NativeVersionUpdateScreen',
  WalletSettings: 'WalletSettings',
  Transfer: 'TransferScreen',
  TransferHistory: 'TransferHistoryScreen',
  Verification: 'VerificationScreen',
  Subaccounts: 'SubaccountsScreen',
  PersonalInformation: 'PersonalInformation',
  FinancialProfile: 'FinancialProfileScreen',
  MarginTypes: 'MarginTypesScreen',
  InsuranceFund: 'InsuranceFundScreen',
  ProofOfReserves: 'ProofOfReserves',
  ZolvantAcademy: 'ZolvantAcademyScreen',
  FundingRate: 'FundingRateScreen',
  CreateBlockRFQScreen: 'CreateBlockRFQScreen',
  SecurityKeys: 'SecurityKeysScreen',
  BlockRFQSelectMakersScreen: 'BlockRFQSelectMakersScreen',
  Legal: 'LegalScreen',
  DepositMissingInfo: 'DepositMissingInfoScreen',
  BlocksScreen: 'BlocksScreen',
  BlockRFQSettings: 'BlockRFQSettings',
  Brokers: 'BrokersScreen',
  Brokerage: 'BrokerageScreen',
  InvestorClassification: 'InvestorClassificationScreen',
  BlockRFQSelectTakersScreen: 'BlockRFQSelectTakersScreen',
  SearchInstruments: 'SearchInstrumentsScreen',
  TaxInformation: 'TaxInformationScreen',
} as const;

/** The screens of the login stack. */
export const Modals = {
  Login: 'LoginModal',
  LoginByQR: 'LoginByQRModal',
  LoginByAPI: 'LoginByAPIModal',
  Signup: 'SignupModal',
  ForgotPassword: 'ForgotPasswordModal',
  PasswordReset: 'PasswordReset',
} as const;

type Names<Table> = Table[keyof Table];
export type RouteName = Names<typeof Stacks> | Names<typeof Screens> | Names<typeof Modals>;

/** `addingAccount` has no effect. */
type LoginParams = { addingAccount?: boolean; virtualIsTest?: boolean } | undefined;
type CurrencyParams = { currency: string };
/** `missingData` marks unanswered questions as errors when the form opens. */
type QuestionnaireParams = { missingData: boolean } | undefined;

/** Parameters by route. Routes that are not listed have none. */
interface KnownParams {
  Announcement: { announcementId: number };
  InstrumentScreen: { instrumentName: string };
  EditOrder: { order: OrderRecord };
  EditTriggerOrder: { order: OrderRecord };
  WalletScreen: { openAction?: 'deposit' | 'withdraw' | 'transfer' } | undefined;
  DepositScreen: CurrencyParams;
  DepositHistoryScreen: CurrencyParams;
  DepositMissingInfoScreen: CurrencyParams & { deposit: DepositRecord };
  AddAddressScreen: CurrencyParams & {
    addressType: AddressBookType;
    initialLabel?: string;
    initialAddress?: string;
    /** Completes an existing entry that lacks required information. */
    isMissingInfo?: boolean;
    isEdit?: boolean;
  };
  WithdrawScreen: CurrencyParams;
  WithdrawHistoryScreen: CurrencyParams;
  TransferScreen: CurrencyParams;
  TransferHistoryScreen: CurrencyParams;
  PersonalInformation: QuestionnaireParams;
  FinancialProfileScreen: QuestionnaireParams;
  FundingRateScreen: { currency?: string; instrument?: string } | undefined;
  LoginModal: { expiredEmail?: string; addingAccount?: boolean; virtualIsTest?: boolean } | undefined;
  LoginByQRModal: LoginParams;
  LoginByAPIModal: LoginParams;
  SignupModal: LoginParams;
  PasswordReset: { code: string };
  CreateBlockRFQScreen:
    | {
        /** Strategy that is selected when the screen opens. */
        strategy?: string;
        initialStrategy?: BlockRfqInitialStrategy;
        /** "BTC" by default. */
        initialCurrency?: string;
        selectedMakers?: string[];
        draftId?: string;
        /** Set when a later screen of the RFQ returns to this one. */
        isDiscloseIdentity?: boolean;
      }
    | undefined;
  BlockRFQSelectTakersScreen: BlockRfqToSend & { totalAmount?: number };
  BlockRFQSelectMakersScreen: BlockRfqToSend & { tradeAllocations?: BlockRfqTradeAllocation[] };
}

type ScreenName = Names<typeof Screens> | Names<typeof Modals>;
type ScreenParams = { [Name in ScreenName]: Name extends keyof KnownParams ? KnownParams[Name] : undefined };

/** A route inside a navigator, to any depth. */
export type Target = (
  | { [Name in ScreenName]: { screen: Name; params?: ScreenParams[Name] } }[ScreenName]
  | { screen: Names<typeof Stacks>; params?: Target }
) & {
  /** False also puts the navigator's first screen on the stack, so that "back" leads there. */
  initial?: boolean;
};

/** Parameters of all routes. Those of a navigator are the route to show in it. */
export type RouteParams = ScreenParams & { [Name in Names<typeof Stacks>]: Target | undefined };

/** The typed navigation object of the calling screen or navigator. */
export const useAppNavigation = () => useNavigation<NativeStackNavigationProp<RouteParams>>();

/** The current route. Its name types the parameters: `useAppRoute<'InstrumentScreen'>()`. */
export const useAppRoute = <Name extends RouteName = RouteName>() => useRoute<RouteProp<RouteParams, Name>>();
