import {
  AuthenticationType,
  authenticateAsync,
  cancelAuthenticate,
  supportedAuthenticationTypesAsync,
} from 'expo-local-authentication';
import { isAppActive, onAppStateChange } from '../app-state/appState';
import type { Biometrics } from './Biometrics.types';

const methods = {
  [AuthenticationType.FACIAL_RECOGNITION]: 'facial',
  [AuthenticationType.FINGERPRINT]: 'fingerprint',
  [AuthenticationType.IRIS]: 'iris',
} as const;

const ANSWER_MS = 1000;

// Only exists on Android
const cancel = () => cancelAuthenticate().catch(() => {});

export const biometrics: Biometrics = {
  // If the user doesn't allow Face ID for the app, an iPhone reports no hardware but still lists its methods. The
  // prompt then asks for the passcode, so the lock still works.
  readMethods: async () => (await supportedAuthenticationTypesAsync()).map((type) => methods[type]),

  prompt: async ({ title, cancel: cancelLabel }) => {
    // Android never answers a prompt that was about to open when the user left the app
    let timer: ReturnType<typeof setTimeout> | undefined;
    const stop = onAppStateChange(() => {
      clearTimeout(timer);
      if (isAppActive()) timer = setTimeout(cancel, ANSWER_MS);
    });
    try {
      const result = await authenticateAsync({ promptMessage: title, cancelLabel });
      // After a prompt that closed with its screen, Android also opens no other one until it is cancelled
      if (!result.success && result.error === 'app_cancel') await cancel();
      return result;
    } finally {
      clearTimeout(timer);
      stop();
    }
  },
};
