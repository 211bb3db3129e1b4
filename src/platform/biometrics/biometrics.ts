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

// Only Android has it
const cancel = () => cancelAuthenticate().catch(() => {});

export const biometrics: Biometrics = {
  // An iPhone whose user keeps the app from Face ID says that it has no hardware, but names its methods. The prompt then
  // takes the passcode, and the lock holds.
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
      // and lets no other one open after a prompt that went with its screen
      if (!result.success && result.error === 'app_cancel') await cancel();
      return result;
    } finally {
      clearTimeout(timer);
      stop();
    }
  },
};
