/*
 * Gives the block trade screens a stack of their own, which opens on `BlocksScreen`, the first of
 * `ROUTES`.
 */
import { Screens } from '../../navigation/routes';
import { ScreenStack } from './ScreenStack';

const ROUTES = [
  Screens.BlocksScreen,
  Screens.CreateBlockRFQScreen,
  Screens.BlockRFQSelectTakersScreen,
  Screens.BlockRFQSelectMakersScreen,
  Screens.BlockRFQSettings,
  Screens.Brokerage,
] as const;

export const BlocksStack = () => <ScreenStack routes={ROUTES} />;
