/*
 * Builds the stack of the futures tab, which opens on `Futures`. It lists shared screens such as
 * `Instrument` itself, so they can open inside this tab.
 */
import { t } from '../../i18n/translate';
import { Screens } from '../../navigation/routes';
import { ScreenStack } from './ScreenStack';

const ROUTES = [
  Screens.Futures,
  Screens.Instrument,
  Screens.OpenOrders,
  Screens.EditOrder,
  Screens.EditTriggerOrder,
  Screens.TradeHistory,
  Screens.FundingRate,
  Screens.BlocksScreen,
  Screens.CreateBlockRFQScreen,
  Screens.BlockRFQSelectTakersScreen,
  Screens.BlockRFQSelectMakersScreen,
  Screens.BlockRFQSettings,
  Screens.SearchInstruments,
] as const;

/**
 * A function, so the text is translated on render, not on import.
 */
const TITLES = { [Screens.FundingRate]: () => t('accountScreen.fundingRate') };

export const FuturesStack = () => <ScreenStack routes={ROUTES} titles={TITLES} />;
