import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Input, type InputProps } from '../../design-system/inputs/Input';
import { VStack } from '../../design-system/layout/VStack';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { PasswordInput } from '../layout/PasswordInput';

export type SignupInputProps = Omit<InputProps, 'label' | 'isInvalid'> & {
  title: string;
  errorMessage?: string;
  /** Only false counts as invalid, and shows once the field has been left. */
  isValid?: boolean;
  showErrorWhenValid?: boolean;
  /** The text is hidden until the user wants to see it. */
  isHidden?: boolean;
  HintComponent?: ReactNode;
  /** The form was sent once: nothing waits for the field to be left any more. */
  wasSubmitted?: boolean;
};

export function SignupInput({
  title,
  errorMessage,
  isValid,
  showErrorWhenValid,
  isHidden,
  onBlur,
  HintComponent,
  wasSubmitted,
  ...props
}: SignupInputProps) {
  const [wasLeft, setWasLeft] = useState(false);
  const isInvalid = isValid === false && (wasLeft || wasSubmitted);
  const Field = isHidden ? PasswordInput : Input;
  return (
    <VStack style={styles.field}>
      <Field
        autoCapitalize="none"
        autoCorrect={false}
        {...props}
        label={title}
        isInvalid={isInvalid}
        onBlur={(event) => {
          onBlur?.(event);
          setWasLeft(true);
        }}
      />
      {HintComponent}
      {errorMessage && (showErrorWhenValid || isInvalid) && (
        <Typography
          variant="body3"
          role={isInvalid ? 'alert' : undefined}
          color={isValid === false ? theme.color.error[200] : theme.color.lightGray[80]}
          style={styles.message}
        >
          {errorMessage}
        </Typography>
      )}
    </VStack>
  );
}

const styles = StyleSheet.create({ field: { marginTop: theme.space(2) }, message: { marginTop: theme.space(1) } });
