import { zodResolver } from '@hookform/resolvers/zod';
import { useCallback, useMemo } from 'react';
import { type FieldValues, type Path, type PathValue, type UseFormProps, useForm } from 'react-hook-form';
import type { ZodType } from 'zod';

type ZodFormOptions<Values extends FieldValues> = Pick<UseFormProps<Values>, 'defaultValues' | 'mode'>;

/**
 * A react-hook-form form whose fields get their state from `field`:
 *
 *     <FormInput {...field('email')} label="Email" />
 *
 * A field shows its error once it was left or the form was submitted. If it was left without typing, it shows one only
 * in the mode "onTouched". Passing another `getSchema` changes the rules and keeps the values.
 */
export function useZodForm<Values extends FieldValues>(
  getSchema: () => ZodType<Values, Values>,
  { mode = 'onChange', defaultValues }: ZodFormOptions<Values>,
) {
  // Created with the form, as its error texts are in the language of that moment
  const resolver = useMemo(() => zodResolver(getSchema()), [getSchema]);
  const form = useForm<Values>({ resolver, mode, defaultValues });
  const values = form.watch();
  const { errors, isSubmitted, isValid } = form.formState;

  const setValue = useCallback(
    <Name extends Path<Values>>(name: Name, value: PathValue<Values, Name>) => {
      form.setValue(name, value, { shouldDirty: true });
      // A rule may compare several fields, so all that were changed are validated again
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
