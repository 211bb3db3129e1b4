/*
 * Builds the stack of the menu tab, which opens on `Account`. It passes no titles, so each route
 * uses the one from `getScreen`, even `FundingRate` and the personal data screens, whose titles
 * the home stack replaces.
 */
import { Screens } from '../../navigation/routes';
import { ScreenStack } from './ScreenStack';

const ROUTES = [
  Screens.Account,
  Screens.ZolvantAcademy,
  Screens.InsuranceFund,
  Screens.Settings,
  Screens.TransactionLog,
  Screens.Verification,
  Screens.Legal,
  Screens.SecurityKeys,
  Screens.Brokers,
  Screens.Subaccounts,
  Screens.MarginTypes,
  Screens.ProofOfReserves,
  Screens.FundingRate,
  Screens.PersonalInformation,
  Screens.FinancialProfile,
  Screens.InvestorClassification,
  Screens.TaxInformation,
  Screens.Deposit,
  Screens.DepositHistory,
  Screens.Wallet,
  Screens.Withdraw,
  Screens.AddAddress,
  Screens.DepositMissingInfo,
  Screens.WithdrawalsHistory,
  Screens.WalletSettings,
  Screens.Transfer,
  Screens.TransferHistory,
] as const;

export const MenuStack = () => <ScreenStack routes={ROUTES} />;
