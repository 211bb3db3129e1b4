import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { RouteParams } from '../../navigation/routes';

type PinCodeRoute = { route: { params?: RouteParams['PinCodeScreen'] } };

/** The route's options in a stack without headers: the screen has its own buttons. */
export const pinCodeOptions = ({ route }: PinCodeRoute): NativeStackNavigationOptions => ({
  gestureEnabled: false,
  // Nothing of the app may shine through while the lock closes
  ...(!route.params?.setPinCodeMode && { animation: 'none' }),
});
