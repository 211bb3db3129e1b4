import type { RunningExchange } from '../local-exchange/server.ts';
import { EXAMPLE_RFQ } from './exampleRfq.ts';
import { findCalls } from './findCalls.ts';

/** `route` and `params` open the screen, whose own route name is `screen`. `presses` are then pressed on it in turn. */
export type ScreenToOpen = { title: string; screen: string; route: string; params?: object; presses?: string[] };

const BTC = { currency: 'BTC' };

const within = (stack: string, screen: string): ScreenToOpen => ({
  title: screen,
  screen,
  route: stack,
  params: { screen },
});
const open = (screen: string, params?: object, kind?: string): ScreenToOpen => ({
  title: kind ? `${screen}-${kind}` : screen,
  screen,
  route: screen,
  params,
});

const press = (screen: ScreenToOpen, ...presses: string[]): ScreenToOpen => ({
  ...screen,
  title: `${screen.title}-${presses.join('-')}`,
  presses,
});

/** Almost all screens of the app, in an order in which each can be opened from the one before. */
export async function listScreens(exchange: RunningExchange) {
  const [call] = await findCalls(exchange);
  const perpetual = open('InstrumentScreen', { instrumentName: 'BTC-PERPETUAL' });
  return {
    login: [
      within('LoginStack', 'LoginModal'),
      within('LoginStack', 'LoginByQRModal'),
      within('LoginStack', 'LoginByAPIModal'),
      within('LoginStack', 'SignupModal'),
      within('LoginStack', 'ForgotPasswordModal'),
    ],
    trading: [
      within('FuturesStack', 'FuturesScreen'),
      within('OptionsStack', 'OptionsScreen'),
      within('HomeStack', 'HomeScreen'),
      perpetual,
      open('InstrumentScreen', { instrumentName: call }, 'option'),
      open('InstrumentScreen', { instrumentName: 'BTC_USDC' }, 'spot'),
      open('OpenOrdersScreen'),
      open('PositionsScreen'),
      open('OrderHistoryScreen'),
      open('TradeHistoryScreen'),
      open('SearchInstrumentsScreen'),
      open('FundingRateScreen'),
    ],
    sheets: [
      press(perpetual, 'orderForm.buy'),
      press(open('PositionsScreen'), 'position-card-BTC-PERPETUAL'),
      press(perpetual, 'orderForm.tpsl', 'TPSLWarning.confirm'),
      press(open('WithdrawScreen', BTC), 'recipient'),
      press(perpetual, 'orderForm.orderType'),
      press(open('DepositScreen', BTC), 'currency-card'),
      press(perpetual, 'chart-button'),
      press(within('HomeStack', 'HomeScreen'), 'account-switcher'),
    ],
    wallet: [
      open('WalletScreen'),
      open('WalletSettings'),
      open('DepositScreen', BTC),
      open('WithdrawScreen', BTC),
      open('TransferScreen', BTC),
      open('AddAddressScreen', { ...BTC, addressType: 'withdrawal' }),
      open('DepositHistoryScreen', BTC),
      open('WithdrawHistoryScreen', BTC),
      open('TransferHistoryScreen', BTC),
      open('DepositMissingInfoScreen', { ...BTC, deposit: { ...BTC, address: '1', transaction_id: '1', amount: 1 } }),
    ],
    blocks: [
      within('BlocksStack', 'BlocksScreen'),
      open('BrokerageScreen'),
      open('CreateBlockRFQScreen'),
      open('BlockRFQSelectMakersScreen', EXAMPLE_RFQ),
      open('BlockRFQSelectTakersScreen', EXAMPLE_RFQ),
      open('BlockRFQSettings'),
    ],
    menu: [
      within('MenuStack', 'AccountScreen'),
      open('SettingsScreen'),
      open('TransactionLog'),
      open('SubaccountsScreen'),
      open('BrokersScreen'),
      open('SecurityKeysScreen'),
      open('MarginTypesScreen'),
      open('InsuranceFundScreen'),
      open('ProofOfReserves'),
      open('ZolvantAcademyScreen'),
      open('AnnouncementsScreen'),
      open('PinCodeScreen'),
    ],
    verification: [
      open('VerificationScreen'),
      open('PersonalInformation'),
      open('FinancialProfileScreen'),
      open('LegalScreen'),
      open('InvestorClassificationScreen'),
      open('TaxInformationScreen'),
    ],
  };
}
