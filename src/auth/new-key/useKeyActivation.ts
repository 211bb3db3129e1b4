/*
 * Fetches the data that a new second factor is built from, then registers the finished key.
 * Callers run getActivationData first, build a key around the challenge it returns, and pass that
 * to activate. A provider changes both requests: the first can be repeated with a fresh
 * authorization code, and the second goes to the call for OAuth registrations.
 */
import { useCallback } from 'react';
import { describeError, errorDetails, isZolvantError } from '../../api-client/connection/apiErrors';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import type { SecurityKeyActivation, SecurityKeyActivationData } from '../../api-client/types/security';
import { isSecurityKeyRequirement } from '../../session/actions/isSecurityKeyRequirement';
import { UnconfirmedError } from '../../session/actions/UnconfirmedError';
import { useAppSelector } from '../../store/hooks';
import { allowBackendSelector } from '../../store/selectors/userSelectors';
import { useOAuth } from '../oauth/useOAuth';
import { useSecurityKey } from '../SecurityKeyContext';
import type { OAuthProvider } from '../types';

type KeyName = Pick<SecurityKeyActivation, 'type' | 'name'>;
type NewKey = Omit<SecurityKeyActivation, 'forLogin' | 'forAccount' | 'forWallet' | 'forAdmin' | 'provider'>;

const wantsNewCode = (error: unknown) => isZolvantError(error) && errorDetails(error).param === 'authorization_code';

/**
 * The two requests that add a second factor. `provider` is set for users who are signing up with Apple or Google and
 * have no login yet.
 */
export function useKeyActivation({ provider }: { provider?: OAuthProvider } = {}) {
  const client = useZolvantClient();
  const { securityKeyWrapper } = useSecurityKey();
  const { getAuthCode } = useOAuth();
  const allowBackend = useAppSelector(allowBackendSelector);

  const getActivationData = useCallback(
    async (key: KeyName): Promise<SecurityKeyActivationData> => {
      // Spreading undefined adds nothing, so without a provider the request has no such field at
      // all.
      const params = { ...key, ...(provider && { provider }) };
      try {
        return await client.getSecurityKeysActivationData(params);
      } catch (error) {
        // Only a complaint about the authorization_code parameter leads to a second attempt; other
        // errors reach the caller unchanged. If the sign-in yields no code, the repeat goes out
        // without one and the caller gets its outcome.
        if (!wantsNewCode(error)) throw error;
        const authorization_code = provider && (await getAuthCode(provider));
        return client.getSecurityKeysActivationData({ ...params, ...(authorization_code && { authorization_code }) });
      }
    },
    [client, getAuthCode, provider],
  );

  /** Resolves once the key exists; rejects otherwise. */
  const activate = useCallback(
    async (newKey: NewKey): Promise<unknown> => {
      const rights = { forLogin: true, forAccount: true, forWallet: true, forAdmin: allowBackend };
      const key: SecurityKeyActivation = { ...newKey, ...rights, ...(provider && { provider }) };
      const answer = await securityKeyWrapper<[object], unknown>(
        provider
          ? (params) => client.activateSecurityKeyForOAuthRegistration({ ...params })
          : (params) => client.activateSecurityKey({ ...params }),
        [key],
      );
      // The wrapper can hand back an unmet key requirement as an ordinary answer, which would
      // otherwise pass for a success.
      if (isSecurityKeyRequirement(answer)) throw new UnconfirmedError();
      // An empty answer still has to count as success, because useNewKey tests the result for
      // truthiness.
      if (provider) return answer || true;
      try {
        return (await client.getSecurityKeyStatus()) || true;
      } catch (error) {
        // The key has been activated by now, so a failed status request is logged and must not
        // look like a failed activation.
        console.error(`Status of the new key: ${describeError(error)}`);
        return true;
      }
    },
    [client, securityKeyWrapper, allowBackend, provider],
  );

  return { getActivationData, activate };
}
