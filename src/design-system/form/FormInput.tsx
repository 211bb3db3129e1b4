import { Input, type InputProps } from '../inputs/Input';
import { VStack } from '../layout/VStack';
import { ErrorText } from './ErrorText';

export type FormInputProps = InputProps & {
  /** Shown below the field while it is invalid. */
  errorText?: string;
};

/** A text field with an error message. */
export function FormInput({ errorText, isInvalid, ...props }: FormInputProps) {
  return (
    <VStack space={1}>
      <Input {...props} isInvalid={isInvalid} />
      {isInvalid && errorText ? <ErrorText>{errorText}</ErrorText> : null}
    </VStack>
  );
}
