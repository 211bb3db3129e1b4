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

/**
 * The screens for login, sign-up and a new password. It has its own host for sheets, which cover only these screens.
 */
export const LoginStack = () => (
  <ClippingView testID="login-stack" style={styles.stack}>
    <SheetHost>
      <ScreenStack routes={ROUTES} />
    </SheetHost>
  </ClippingView>
);

const styles = StyleSheet.create({ stack: { flex: 1 } });
