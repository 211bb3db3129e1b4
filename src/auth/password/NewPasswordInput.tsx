import { t } from '../../i18n/translate';
import { PasswordValidationComponent } from './PasswordValidationComponent';
import { SignupInput, type SignupInputProps } from './SignupInput';

type NewPasswordInputProps = Omit<SignupInputProps, 'isHidden' | 'HintComponent' | 'errorMessage'> & {
  value: string;
  /** Null until it is known */
  isPasswordCompromised: boolean | null;
};

/** A field for a new password. Below it are the rules that the password meets, or a warning that it has leaked. */
export function NewPasswordInput({ isPasswordCompromised, ...props }: NewPasswordInputProps) {
  // Trimmed, as in logins
  const password = props.value.trim();
  return (
    <SignupInput
      {...props}
      isHidden
      showErrorWhenValid
      errorMessage={password && isPasswordCompromised ? t('common.passwordCompromised') : undefined}
      HintComponent={password && !isPasswordCompromised && <PasswordValidationComponent password={password} />}
      textContentType="password"
      autoComplete="new-password"
    />
  );
}
