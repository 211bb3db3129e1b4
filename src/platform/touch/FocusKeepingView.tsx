export { View as FocusKeepingView } from 'react-native';
