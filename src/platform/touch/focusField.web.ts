/*
 * Focuses the given field, and does nothing when it is null.
 */
import type { TextInput } from 'react-native';

export function focusField(field: React.ComponentRef<typeof TextInput> | null): void {
  field?.focus();
}
