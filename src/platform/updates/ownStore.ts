import { Platform } from 'react-native';

/** Where this phone gets its apps. */
export const ownStore: 'App Store' | 'Play Store' = Platform.OS === 'ios' ? 'App Store' : 'Play Store';
