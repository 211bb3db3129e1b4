import { BottomSheetTextInput } from '@gorhom/bottom-sheet';
import type { TextInput } from 'react-native';

/** The text field for use inside a bottom sheet. */
// Its own types name a component where they mean the field that a reference holds
export const SheetTextInput = BottomSheetTextInput as unknown as typeof TextInput;
