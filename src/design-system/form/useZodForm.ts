import { zodResolver } from '@hookform/resolvers/zod';
import { useCallback, useMemo } from 'react';
import { type FieldValues, type Path, type PathValue, type UseFormProps, useForm } from 'react-hook-form';
import type { ZodType } from 'zod';

type ZodFormOptions<Values extends FieldValues> = Pick<UseFormProps<Values>, 'defaultValues' | 'mode'>;

/**
 * A form of react-hook-form whose fields take their state from `field`:
 *
 *     <FormInput {...field('email')} label="Email" />
 *
 * A field shows its error once it has been left or the form was sent; with the mode "onTouched" also one that was left
 * empty. Another `getSchema` is another set of rules for the same values.
 */
export function useZodForm<Values extends FieldValues>(
  getSchema: () => ZodType<Values, Values>,
  { mode = 'onChange', defaultValues }: ZodFormOptions<Values>,
) {
  // Made when the form shows, since the texts of its errors are in the language of that time
  const resolver = useMemo(() => zodResolver(getSchema()), [getSchema]);
  const form = useForm<Values>({ resolver, mode, defaultValues });
  const values = form.watch();
  const { errors, isSubmitted, isValid } = form.formState;

  const setValue = useCallback(
    <Name extends Path<Values>>(name: Name, value: PathValue<Values, Name>) => {
      form.setValue(name, value, { shouldDirty: true });
      // A rule may concern several fields, so those that were filled in are judged again
      const names = Object.keys(form.getValues()) as Path<Values>[];
      void form.trigger(names.filter((other) => other === name || form.getFieldState(other).isDirty));
    },
    [form],
  );

  const field = <Name extends Path<Values>>(name: Name) => {
    const { isTouched, error } = form.getFieldState(name, form.formState);
    return {
      value: form.getValues(name),
      onChangeText: (text: PathValue<Values, Name>) => setValue(name, text),
      onBlur: () => {
        form.setValue(name, form.getValues(name), { shouldTouch: true, shouldValidate: mode === 'onTouched' });
      },
      isInvalid: error !== undefined && (isTouched || isSubmitted),
      errorText: error?.message,
    };
  };

  return { field, values, errors, isValid, isSubmitted, setValue, handleSubmit: form.handleSubmit };
}
