import type { ComponentType } from 'react';
import { Modals } from '../../navigation/routes';

export type LoginScreen = (typeof Modals)[keyof typeof Modals];

/**
 * All screens of the login, in one file for browsers, so that moving between them needs no loading. Each screen's
 * module only runs when it is first needed: all at once would block slow phones.
 */
export const loginScreens: Record<LoginScreen, () => ComponentType> = {
  [Modals.Login]: () => require('../../auth/login/LoginModal').LoginModal,
  [Modals.LoginByAPI]: () => require('../../auth/login/LoginByAPI').LoginByAPI,
  [Modals.LoginByQR]: () => require('../../auth/login/LoginByQR').LoginByQR,
  [Modals.ForgotPassword]: () => require('../../auth/password/ForgotPasswordScreen').ForgotPasswordScreen,
  [Modals.PasswordReset]: () => require('../../auth/password/ResetPasswordScreen').ResetPasswordScreen,
  [Modals.Signup]: () => require('../../auth/signup/SignupModal').SignupModal,
};
