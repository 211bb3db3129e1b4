import { type ComponentRef, type RefObject, useContext, useEffect } from 'react';
import type { TextInput, TextInputProps } from 'react-native';
import { FormContext } from './FieldOrder';

/** Gives a text field its place in the `Form` around it, and what the field needs for that. */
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
      // A browser repeats a key that is held down, which would run through the whole form
      const isRepeated = 'repeat' in nativeEvent && nativeEvent.repeat === true;
      if (field.current && !isRepeated) form.handleEnter(field.current);
    },
    // The keyboard stays while the next field takes the focus: one name for browsers, one for phones
    blurOnSubmit: false,
    submitBehavior: 'submit',
  };
}
