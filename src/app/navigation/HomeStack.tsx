/*
 * Builds the stack of the home tab, which opens on `Home`. Account, wallet, order and block
 * screens are listed here too, so they can open on top of it without leaving the tab.
 */
import { t } from '../../i18n/translate';
import { Screens } from '../../navigation/routes';
import { ScreenStack } from './ScreenStack';

const ROUTES = [
  Screens.Home,
  Screens.OpenOrders,
  Screens.EditOrder,
  Screens.EditTriggerOrder,
  Screens.TradeHistory,
  Screens.OrderHistory,
  Screens.Positions,
  Screens.Announcements,
  Screens.Announcement,
  Screens.Verification,
  Screens.PersonalInformation,
  Screens.FinancialProfile,
  Screens.InvestorClassification,
  Screens.TaxInformation,
  Screens.Instrument,
  Screens.FundingRate,
  Screens.MarginTypes,
  Screens.Deposit,
  Screens.DepositHistory,
  Screens.SecurityKeys,
  Screens.Legal,
  Screens.Wallet,
  Screens.Withdraw,
  Screens.AddAddress,
  Screens.DepositMissingInfo,
  Screens.WithdrawalsHistory,
  Screens.WalletSettings,
  Screens.Transfer,
  Screens.TransferHistory,
  Screens.BlocksScreen,
  Screens.BlockRFQSelectTakersScreen,
  Screens.CreateBlockRFQScreen,
  Screens.BlockRFQSelectMakersScreen,
  Screens.BlockRFQSettings,
] as const;

/**
 * Still a string and not undefined, so `ScreenStack` keeps the header of these screens.
 */
const untitled = () => '';
/**
 * These go before the titles from `getScreen`, and only in this stack; a route without an entry
 * here falls back to its shared title.
 */
const TITLES = {
  [Screens.FundingRate]: () => t('accountScreen.fundingRate'),
  [Screens.PersonalInformation]: untitled,
  [Screens.FinancialProfile]: untitled,
  [Screens.InvestorClassification]: untitled,
  [Screens.TaxInformation]: untitled,
};

export const HomeStack = () => <ScreenStack routes={ROUTES} titles={TITLES} />;
