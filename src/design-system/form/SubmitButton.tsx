import { useContext, useEffect } from 'react';
import { Button, type ButtonProps } from '../buttons/Button';
import { FormContext } from './FieldOrder';

type SubmitButtonProps = Omit<ButtonProps, 'onPress' | 'disabled'> & { onPress: () => void };

/** Sends the `Form` around it, at a press or at Enter in the last field. Not for what moves money or changes an order. */
export function SubmitButton({ onPress, isDisabled, ...props }: SubmitButtonProps) {
  const form = useContext(FormContext);
  useEffect(() => {
    if (!form || isDisabled) return;
    form.submit = onPress;
    return () => {
      form.submit = undefined;
    };
  }, [form, isDisabled, onPress]);

  return <Button {...props} isDisabled={isDisabled} onPress={onPress} />;
}
