// A browser has no keyboard to make room for, and the sheet's own field fails there when it loses the focus
export { TextInput as SheetTextInput } from 'react-native';
