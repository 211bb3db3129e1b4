import type { ComponentType } from 'react';
import { Modals } from '../../navigation/routes';

export type LoginScreen = (typeof Modals)[keyof typeof Modals];

/**
 * All that the login consists of, in one file for browsers, so that it goes from screen to screen without a pause. The
 * code of each screen runs when it is first asked for: all at once would hold up a slow phone.
 */
export const loginScreens: Record<LoginScreen, () => ComponentType> = {
  [Modals.Login]: () => require('../../auth/login/LoginModal').LoginModal,
  [Modals.LoginByAPI]: () => require('../../auth/login/LoginByAPI').LoginByAPI,
  [Modals.LoginByQR]: () => require('../../auth/login/LoginByQR').LoginByQR,
  [Modals.ForgotPassword]: () => require('../../auth/password/ForgotPasswordScreen').ForgotPasswordScreen,
  [Modals.PasswordReset]: () => require('../../auth/password/ResetPasswordScreen').ResetPasswordScreen,
  [Modals.Signup]: () => require('../../auth/signup/SignupModal').SignupModal,
};
