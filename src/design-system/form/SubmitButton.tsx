import { useContext, useEffect } from 'react';
import { Button, type ButtonProps } from '../buttons/Button';
import { FormContext } from './FieldOrder';

type SubmitButtonProps = Omit<ButtonProps, 'onPress' | 'disabled'> & { onPress: () => void };

/**
 * Submits the surrounding `Form`, on a press or on Enter in its last field. Not for forms that move money or change an
 * order.
 */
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
