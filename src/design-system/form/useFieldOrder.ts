import { type ComponentRef, type RefObject, useContext, useEffect } from 'react';
import type { TextInput, TextInputProps } from 'react-native';
import { FormContext } from './FieldOrder';

/** Adds a text field to the order of the surrounding `Form`, and returns the props that the field needs for it. */
export function useFieldOrder(
  field: RefObject<ComponentRef<typeof TextInput> | null>,
  isInOrder: boolean,
): TextInputProps | undefined {
  const form = useContext(FormContext);
  useEffect(() => {
    if (form && isInOrder && field.current) return form.add(field.current);
  }, [form, isInOrder, field]);

  if (!form || !isInOrder) return undefined;
  return {
    onSubmitEditing: ({ nativeEvent }) => {
      // A held key repeats in browsers, and would run through the whole form
      const isRepeated = 'repeat' in nativeEvent && nativeEvent.repeat === true;
      if (field.current && !isRepeated) form.handleEnter(field.current);
    },
    // Keeps the keyboard open between fields: one name is for browsers, the other for phones
    blurOnSubmit: false,
    submitBehavior: 'submit',
  };
}
