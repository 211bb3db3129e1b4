import { BottomSheetTextInput } from '@gorhom/bottom-sheet';
import type { TextInput } from 'react-native';

/** A text field for bottom sheets. */
// The library types the ref as the component instead of the field
export const SheetTextInput = BottomSheetTextInput as unknown as typeof TextInput;
