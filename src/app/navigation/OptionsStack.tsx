/*
 * Builds the stack of the options tab, which opens on `Options`; the order of the other routes
 * doesn't affect where it starts.
 */
import { t } from '../../i18n/translate';
import { Screens } from '../../navigation/routes';
import { ScreenStack } from './ScreenStack';

const ROUTES = [
  Screens.Options,
  Screens.Instrument,
  Screens.FundingRate,
  Screens.OpenOrders,
  Screens.EditOrder,
  Screens.EditTriggerOrder,
  Screens.TradeHistory,
  Screens.BlocksScreen,
  Screens.CreateBlockRFQScreen,
  Screens.BlockRFQSelectMakersScreen,
  Screens.BlockRFQSelectTakersScreen,
  Screens.BlockRFQSettings,
] as const;

/**
 * Replaces the shared title in this stack only, and is translated on each render.
 */
const TITLES = { [Screens.FundingRate]: () => t('accountScreen.fundingRate') };

export const OptionsStack = () => <ScreenStack routes={ROUTES} titles={TITLES} />;
