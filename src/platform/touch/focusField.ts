import { Keyboard, type TextInput } from 'react-native';

/** Opens the keyboard for a field, also for one that kept the focus when the user put the keyboard away. */
export function focusField(field: React.ComponentRef<typeof TextInput> | null): void {
  // Android does nothing for a field that has the focus
  if (field?.isFocused() && !Keyboard.isVisible()) field.blur();
  field?.focus();
}
