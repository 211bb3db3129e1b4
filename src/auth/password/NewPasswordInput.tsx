import { t } from '../../i18n/translate';
import { PasswordValidationComponent } from './PasswordValidationComponent';
import { SignupInput, type SignupInputProps } from './SignupInput';

type NewPasswordInputProps = Omit<SignupInputProps, 'isHidden' | 'HintComponent' | 'errorMessage'> & {
  value: string;
  /** Null as long as it isn't known */
  isPasswordCompromised: boolean | null;
};

/** Shows below the field which rules the password keeps, or that it has leaked. */
export function NewPasswordInput({ isPasswordCompromised, ...props }: NewPasswordInputProps) {
  // Logins trim what is typed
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
