import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { Header } from '../../design-system/header/Header';

/** What the stacks of the tabs and of the login start from. A new record each time, so that a stack may change it. */
export const getDefaultScreenOptions = (): NativeStackNavigationOptions => ({
  headerShown: true,
  headerTransparent: true,
  header: (props) => <Header {...props} />,
});
