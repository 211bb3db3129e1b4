import { Screens } from '../../navigation/routes';
import { ScreenStack } from './ScreenStack';

const ROUTES = [
  Screens.Options,
  Screens.Instrument,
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

export const OptionsStack = () => <ScreenStack routes={ROUTES} />;
