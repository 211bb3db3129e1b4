/*
 * Turns a route name into a translated label and a bundled picture with one switch, so that a
 * tab's text and icon are chosen together.
 */
import blocks from '../../assets/bottomTabs/blocks.png';
import deltaOne from '../../assets/bottomTabs/deltaOne.png';
import home from '../../assets/bottomTabs/home.png';
import menu from '../../assets/bottomTabs/menu.png';
import options from '../../assets/bottomTabs/options.png';
import { t } from '../../i18n/translate';
import { Screens, Stacks } from '../../navigation/routes';

/** Label and icon of a tab. */
export function getBottomTabNavigationIcon(routeName: string): { name: string; icon: number } {
  switch (routeName) {
    case Stacks.Futures:
      return { name: t('bottomTab.deltaOne'), icon: deltaOne };
    case Stacks.Options:
      return { name: t('bottomTab.options'), icon: options };
    case Stacks.Blocks:
      return { name: t('bottomTab.blocks'), icon: blocks };
    case Stacks.Menu:
      return { name: t('bottomTab.menu'), icon: menu };
    case Screens.Logs:
      return { name: 'Logs', icon: menu };
    // Any other string, known route or not, gets the home label and picture instead of an error.
    default:
      return { name: t('bottomTab.home'), icon: home };
  }
}
