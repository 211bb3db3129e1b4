import { useCallback } from 'react';
import type { SecurityKeyActivationData } from '../../api-client/types/security';
import type { OAuthProvider } from '../types';
import { useKeyActivation } from './useKeyActivation';

/** Adds an authenticator app. `provider` is set for users who are signing up with it. */
export function useOtp({ provider }: { provider?: OAuthProvider } = {}) {
  const { getActivationData, activate } = useKeyActivation({ provider });

  /** Resolves to a value once the key exists, and to undefined if the data belong to another kind of key. */
  const registerOtp = useCallback(
    async (activationData: SecurityKeyActivationData, name: string, code: string): Promise<unknown> => {
      const { type, activation_challenge } = activationData;
      if (type !== 'tfa') return undefined;
      return activate({ type, name, activation_challenge, tfa_confirmation: code });
    },
    [activate],
  );

  return { getActivationData, registerOtp };
}
