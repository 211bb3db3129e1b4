// One piece of code, so that the login shows whole and goes from screen to screen without a pause

export { LoginByAPI } from '../../auth/login/LoginByAPI';
export { LoginByQR } from '../../auth/login/LoginByQR';
export { LoginModal } from '../../auth/login/LoginModal';
export { ForgotPasswordScreen } from '../../auth/password/ForgotPasswordScreen';
export { ResetPasswordScreen } from '../../auth/password/ResetPasswordScreen';
export { SignupModal } from '../../auth/signup/SignupModal';
