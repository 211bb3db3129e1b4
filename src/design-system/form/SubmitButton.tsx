import { useContext, useEffect } from 'react';
import { CoveredContext } from '../../platform/modal/CoveredContext';
import { Button, type ButtonProps } from '../buttons/Button';
import { FormContext } from './FieldOrder';

type SubmitButtonProps = Omit<ButtonProps, 'onPress' | 'disabled'> & { onPress: () => void };

/**
 * Submits the surrounding `Form`, on a press or on Enter in its last field. Not for forms that move money or change an
 * order.
 */
export function SubmitButton({ onPress, isDisabled, ...props }: SubmitButtonProps) {
  const form = useContext(FormContext);
  // On Android, a connected keyboard also reaches what is covered, such as a form below the lock
  const submit = useContext(CoveredContext) ? ignore : onPress;
  useEffect(() => {
    if (!form || isDisabled) return;
    form.submit = submit;
    return () => {
      form.submit = undefined;
    };
  }, [form, isDisabled, submit]);

  return <Button {...props} isDisabled={isDisabled} onPress={submit} />;
}

const ignore = () => {};
