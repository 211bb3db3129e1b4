import type { TextInput } from 'react-native';
import { KeyboardController } from 'react-native-keyboard-controller';

/** Opens the keyboard for a field, even if the field kept the focus when the user closed the keyboard. */
export function focusField(field: React.ComponentRef<typeof TextInput> | null): void {
  // On Android, focusing a focused field does nothing
  if (field?.isFocused() && !KeyboardController.isVisible()) field.blur();
  field?.focus();
}
