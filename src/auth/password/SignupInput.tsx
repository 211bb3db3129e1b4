import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import { ErrorText } from '../../design-system/form/ErrorText';
import { Input, type InputProps } from '../../design-system/inputs/Input';
import { VStack } from '../../design-system/layout/VStack';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { PasswordInput } from '../layout/PasswordInput';

export type SignupInputProps = Omit<InputProps, 'label' | 'isInvalid'> & {
  title: string;
  errorMessage?: string;
  /** Only false marks the field as invalid, once it has lost the focus. */
  isValid?: boolean;
  showErrorWhenValid?: boolean;
  /** Hides the text, with a button to show it. */
  isHidden?: boolean;
  HintComponent?: ReactNode;
  /** Whether the form was submitted. If so, errors show without waiting for the field to lose the focus. */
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
  const [wasBlurred, setWasLeft] = useState(false);
  const isInvalid = isValid === false && (wasBlurred || wasSubmitted);
  const Field = isHidden ? PasswordInput : Input;
  const Message = isInvalid ? ErrorText : Typography;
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
        <Message
          variant="body3"
          color={isValid === false ? theme.color.error[200] : theme.color.lightGray[80]}
          style={styles.message}
        >
          {errorMessage}
        </Message>
      )}
    </VStack>
  );
}

const styles = StyleSheet.create({ field: { marginTop: theme.space(2) }, message: { marginTop: theme.space(1) } });
