import { StyleSheet } from 'react-native';
import { SheetHost } from '../../design-system/sheet/SheetHost';
import { Modals } from '../../navigation/routes';
import { ClippingView } from '../../platform/touch/ClippingView';
import { ScreenStack } from './ScreenStack';

const ROUTES = [
  Modals.Login,
  Modals.LoginByAPI,
  Modals.ForgotPassword,
  Modals.PasswordReset,
  Modals.LoginByQR,
  Modals.Signup,
] as const;

/** What a user logs in, signs up or gets a new password with. Its sheets lie over its own screens. */
export const LoginStack = () => (
  <ClippingView testID="login-stack" style={styles.stack}>
    <SheetHost>
      <ScreenStack routes={ROUTES} />
    </SheetHost>
  </ClippingView>
);

const styles = StyleSheet.create({ stack: { flex: 1 } });
