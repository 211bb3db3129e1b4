// The library's field throws on blur in browsers, where there is no keyboard to make room for anyway
export { TextInput as SheetTextInput } from 'react-native';
