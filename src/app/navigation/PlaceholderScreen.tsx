import { Screen } from '../../design-system/screen/Screen';

/** A screen that is yet to be built. Its title stands in the header. */
export const PlaceholderScreen = () => <Screen />;

/** "OpenOrdersScreen" gives "Open Orders". */
export const placeholderTitle = (routeName: string) =>
  routeName.replace(/(Screen|Modal)$/, '').replace(/([a-z])(?=[A-Z])/g, '$1 ');
