import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { Header } from '../../design-system/header/Header';

/**
 * The default options for the stacks of the tabs and the login. A new object each time, so that stacks may change it.
 */
export const getDefaultScreenOptions = (): NativeStackNavigationOptions => ({
  headerShown: true,
  headerTransparent: true,
  header: (props) => <Header {...props} />,
});
