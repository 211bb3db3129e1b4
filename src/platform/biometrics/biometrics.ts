import { AuthenticationType, authenticateAsync, supportedAuthenticationTypesAsync } from 'expo-local-authentication';
import type { Biometrics } from './Biometrics.types';

const methods = {
  [AuthenticationType.FACIAL_RECOGNITION]: 'facial',
  [AuthenticationType.FINGERPRINT]: 'fingerprint',
  [AuthenticationType.IRIS]: 'iris',
} as const;

export const biometrics: Biometrics = {
  // An iPhone whose user keeps the app from Face ID says that it has no hardware, but names its methods. The prompt then
  // takes the passcode, and the lock holds.
  readMethods: async () => (await supportedAuthenticationTypesAsync()).map((type) => methods[type]),
  prompt: () => authenticateAsync(),
};
