/*
 * Binds a menu entry to one of the screens that can be opened without parameters. The handler and
 * the test ID come after the spread props, so both are derived from the screen and a caller's own
 * testID has no effect.
 */
import { MenuItem, type MenuItemProps } from '../../design-system/menu/MenuItem';
import type { Screens } from '../../navigation/routes';
import { useAppNavigation } from '../../navigation/routes';

/** The screens without parameters. */
type MenuScreen = (typeof Screens)[
  | 'Settings'
  | 'TransactionLog'
  | 'Subaccounts'
  | 'Verification'
  | 'Brokers'
  | 'Legal'
  | 'SecurityKeys'
  | 'MarginTypes'
  | 'InsuranceFund'
  | 'ProofOfReserves'
  | 'FundingRate'
  | 'ZolvantAcademy'];

/** A menu entry that opens a screen. */
export function ScreenMenuItem({ screen, ...props }: Omit<MenuItemProps, 'onPress'> & { screen: MenuScreen }) {
  const navigation = useAppNavigation();
  return <MenuItem {...props} onPress={() => navigation.navigate(screen)} testID={`menu-${screen}`} />;
}
