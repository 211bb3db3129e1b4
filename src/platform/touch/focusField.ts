import type { TextInput } from 'react-native';
import { KeyboardController } from 'react-native-keyboard-controller';

/** Opens the keyboard for a field, also for one that kept the focus when the user put the keyboard away. */
export function focusField(field: React.ComponentRef<typeof TextInput> | null): void {
  // Android does nothing for a field that has the focus
  if (field?.isFocused() && !KeyboardController.isVisible()) field.blur();
  field?.focus();
}
