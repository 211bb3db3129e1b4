/*
 * Turns an API key login into a result object, so that callers can show a message without catching
 * errors. Blanks around the key and the secret are removed before sending.
 */
import { useCallback } from 'react';
import type { ZolvantClient } from '../../api-client/client/ZolvantClient';
import { isZolvantError } from '../../api-client/connection/apiErrors';
import type { StoredApiKey } from '../../api-client/storage/storedApiKey';

export type KeyLoginResult = { success: true } | { success: false; errorCode?: number; errorMessage?: string };

function keyTextOf(error: unknown): string {
  if (typeof error === 'string') return error;
  // An error of the exchange without a message is described by its code, so the text isn't empty.
  if (isZolvantError(error)) return error.message || String(error.code);
  return error instanceof Error ? error.message : '';
}

/** Logs in with an API key and returns the outcome. Never rejects. */
export function useClientLogin(client: ZolvantClient) {
  const loginByApiKey = useCallback(
    async ({ accessKey, accessSecret }: StoredApiKey): Promise<KeyLoginResult> => {
      try {
        await client.loginByApiKey({
          client_id: accessKey.trim(),
          client_secret: accessSecret.trim(),
          grant_type: 'client_credentials',
          scope: '',
        });
        return { success: true };
      } catch (error) {
        // "invalid_credentials" becomes "Invalid credentials". An error without any text leaves
        // errorMessage undefined rather than empty.
        const text = keyTextOf(error);
        return {
          success: false,
          errorCode: isZolvantError(error) ? error.code : undefined,
          errorMessage: text ? text.charAt(0).toUpperCase() + text.slice(1).replaceAll('_', ' ') : undefined,
        };
      }
    },
    [client],
  );
  return { loginByApiKey };
}
