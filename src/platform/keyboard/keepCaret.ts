import type { ComponentRef } from 'react';
import type { TextInput } from 'react-native';

/** Phones keep the caret by themselves. */
export function keepCaret(_field: ComponentRef<typeof TextInput> | null): void {}
