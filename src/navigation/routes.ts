import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { OrderRecord } from '../api-client/types/orders';
import type { AddressBookType, DepositRecord } from '../api-client/types/wallet';
import type { BlockRfqInitialStrategy, BlockRfqToSend } from '../model/block-rfq/builderRecords';
import type { BlockRfqTradeAllocation } from '../model/block-rfq/tradeAllocations';

/** The navigators that are routes themselves. */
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

type LoginParams = { addingAccount?: boolean; virtualIsTest?: boolean } | undefined;
type OfCurrency = { currency: string };
/** Whether the exchange lacks answers, which the form then shows at once. */
type OfQuestionnaire = { missingData: boolean } | undefined;

/** Parameters of the routes that take any. */
interface KnownParams {
  Announcement: { announcementId: number };
  InstrumentScreen: { instrumentName: string };
  EditOrder: { order: OrderRecord };
  EditTriggerOrder: { order: OrderRecord };
  WalletScreen: { openAction?: 'deposit' | 'withdraw' | 'transfer' } | undefined;
  DepositScreen: OfCurrency;
  DepositHistoryScreen: OfCurrency;
  DepositMissingInfoScreen: OfCurrency & { deposit: DepositRecord };
  AddAddressScreen: OfCurrency & {
    addressType: AddressBookType;
    initialLabel?: string;
    initialAddress?: string;
    /** Completes an entry that lacks what the exchange asks for. */
    isMissingInfo?: boolean;
    isEdit?: boolean;
  };
  WithdrawScreen: OfCurrency;
  WithdrawHistoryScreen: OfCurrency;
  TransferScreen: OfCurrency;
  TransferHistoryScreen: OfCurrency;
  PersonalInformation: OfQuestionnaire;
  FinancialProfileScreen: OfQuestionnaire;
  FundingRateScreen: { currency?: string; instrument?: string } | undefined;
  LoginModal: { expiredEmail?: string; addingAccount?: boolean; virtualIsTest?: boolean } | undefined;
  LoginByQRModal: LoginParams;
  LoginByAPIModal: LoginParams;
  SignupModal: LoginParams;
  PasswordReset: { code: string };
  CreateBlockRFQScreen:
    | {
        /** Laid out when the screen opens. */
        strategy?: string;
        initialStrategy?: BlockRfqInitialStrategy;
        /** "BTC" unless given. */
        initialCurrency?: string;
        selectedMakers?: string[];
        draftId?: string;
        /** What a later screen of the RFQ has made of it. */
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
  /** False opens the navigator's first screen too, for the way back. */
  initial?: boolean;
};

/** What each route is opened with. A navigator takes the route to show inside it. */
export type RouteParams = ScreenParams & { [Name in Names<typeof Stacks>]: Target | undefined };

/** The navigation handle of the screen, or navigator, that calls it. */
export const useAppNavigation = () => useNavigation<NativeStackNavigationProp<RouteParams>>();

/** The current route. Name it for the type of its parameters: `useAppRoute<'InstrumentScreen'>()`. */
export const useAppRoute = <Name extends RouteName = RouteName>() => useRoute<RouteProp<RouteParams, Name>>();
