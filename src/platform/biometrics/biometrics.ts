import {
  AuthenticationType,
  authenticateAsync,
  hasHardwareAsync,
  supportedAuthenticationTypesAsync,
} from 'expo-local-authentication';
import type { Biometrics } from './Biometrics.types';

const methods = {
  [AuthenticationType.FACIAL_RECOGNITION]: 'facial',
  [AuthenticationType.FINGERPRINT]: 'fingerprint',
  [AuthenticationType.IRIS]: 'iris',
} as const;

export const biometrics: Biometrics = {
  readMethods: async () =>
    (await hasHardwareAsync()) ? (await supportedAuthenticationTypesAsync()).map((type) => methods[type]) : [],
  prompt: () => authenticateAsync(),
};
