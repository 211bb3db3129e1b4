import { Platform } from 'react-native';

/** Where this phone gets its apps. */
export const appStoreName: 'App Store' | 'Play Store' = Platform.OS === 'ios' ? 'App Store' : 'Play Store';
