import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { RouteParams } from '../../navigation/routes';

type PinCodeRoute = { route: { params?: RouteParams['PinCodeScreen'] } };

/** The route's options. The screen puts its own buttons into the platform's header. */
export const pinCodeOptions = ({ route }: PinCodeRoute): NativeStackNavigationOptions => ({
  headerShown: true,
  headerTransparent: true,
  headerShadowVisible: false,
  headerStyle: { backgroundColor: 'transparent' },
  headerTitle: '',
  headerLeft: () => null,
  headerBackVisible: false,
  gestureEnabled: false,
  // Nothing of the app may shine through while the lock closes
  ...(!route.params?.setPinCodeMode && { animation: 'none' }),
});
