import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { LoginCoverContext } from '../../auth/LoginCoverContext';
import { SheetHost } from '../../design-system/sheet/SheetHost';
import { Modals } from '../../navigation/routes';
import { ClippingView } from '../../platform/touch/ClippingView';
import { useAppSelector } from '../../store/hooks';
import { isLoggedInSelector } from '../../store/selectors/userSelectors';
import { ConnectingCover } from './ConnectingCover';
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
export function LoginStack() {
  const [isLoggingIn, setIsLoggingIn] = useState(false);
  // Without a user, the whole app is covered
  const isReplacingUser = useAppSelector(isLoggedInSelector) && isLoggingIn;
  return (
    <ClippingView testID="login-stack" style={styles.stack}>
      <ConnectingCover isShown={isReplacingUser}>
        <LoginCoverContext value={setIsLoggingIn}>
          <SheetHost>
            <ScreenStack routes={ROUTES} />
          </SheetHost>
        </LoginCoverContext>
      </ConnectingCover>
    </ClippingView>
  );
}

const styles = StyleSheet.create({ stack: { flex: 1 } });
