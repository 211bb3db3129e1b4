/*
 * Creates a passkey on the device and registers it with the exchange as a key of type u2f.
 * registerPasskey fetches the activation data, has createPasskey turn them into a credential, and
 * sends that back with the activation challenge through activate. Some failures end as undefined
 * and others reject, so callers have to handle both.
 */
import { useCallback } from 'react';
import { describeError, isZolvantError, noAnswerError } from '../../api-client/connection/apiErrors';
import type { PasskeyCreationOptions } from '../../api-client/types/security';
import { reportError } from '../../errors/reportError';
import { t } from '../../i18n/translate';
import { passkeys } from '../../platform/passkeys/passkeys';
import { UnconfirmedError } from '../../session/actions/UnconfirmedError';
import { useToast } from '../../store/toasts/useToast';
import { isTransportFailure } from '../isTransportFailure';
import { base64ToBase64Url, base64UrlToBase64 } from '../passkeys/base64';
import { getPasskeyAuthorizationData } from '../passkeys/getPasskeyAuthorizationData';
import type { OAuthProvider } from '../types';
import { useKeyActivation } from './useKeyActivation';

/**
 * Compared with the whole error message, so an error with any other wording is shown to the user
 * as it came.
 */
const EXISTS_ALREADY =
  'At least one credential matches an entry of the excludeCredentials list in the platform attached authenticator.';

/** Confirms requests with passkeys and adds new ones. */
export function usePasskey({ provider }: { provider?: OAuthProvider } = {}) {
  const { showToast } = useToast();
  const { getActivationData, activate } = useKeyActivation({ provider });

  const createPasskey = useCallback(
    async ({ attestation, excludeCredentials, ...options }: PasskeyCreationOptions) => {
      try {
        const credential = await passkeys.create({
          ...options,
          authenticatorSelection: { residentKey: 'preferred', userVerification: 'preferred' },
          challenge: base64ToBase64Url(options.challenge),
        });
        if (!credential) return undefined;
        // The platform's unpadded base64url becomes padded base64. A rawId of a-_b5g turns into
        // a+/b5g, and its 6 characters are filled up to 8, which gives a+/b5g==.
        return {
          credentialId: base64UrlToBase64(credential.rawId),
          attestationObject: base64UrlToBase64(credential.response.attestationObject),
          clientDataJSON: base64UrlToBase64(credential.response.clientDataJSON),
        };
      } catch (error) {
        // A thrown value that isn't an Error leaves this text empty, and then no toast appears.
        const message = error instanceof Error ? error.message : '';
        reportError('No passkey was created', error);
        const bottomText = message === EXISTS_ALREADY ? t('passkeys.alreadyUsed') : message;
        if (bottomText) showToast({ variant: 'error', bottomText });
        return undefined;
      }
    },
    [showToast],
  );

  /**
   * Resolves to a value once the key exists, and to undefined if the user cancelled or has seen an error. Rejects with a
   * message for the user if the exchange refused the passkey, or with the original error if a request failed otherwise.
   */
  const registerPasskey = useCallback(
    async (name: string): Promise<unknown> => {
      const activation = await getActivationData({ type: 'u2f', name });
      // This check stands outside the try block, so neither its error nor one from the request
      // above is reworded or swallowed by the catch below.
      if (activation?.type !== 'u2f' || !activation.data) throw noAnswerError('empty');
      try {
        const credential = await createPasskey(activation.data);
        if (!credential) return undefined;
        const { activation_challenge } = activation;
        // The await matters: without it, a rejected activation would bypass the catch block.
        return await activate({ type: 'u2f', name, activation_challenge, ...credential });
      } catch (error) {
        console.info(`No passkey was added: ${describeError(error)}`);
        // Comes first so that a transport failure keeps its original error instead of being
        // reworded as a refusal.
        if (isTransportFailure(error)) throw error;
        // Messages that contain security_key don't count as a refusal, so those errors end in the
        // undefined below.
        const isRefused = isZolvantError(error) && !error.message.includes('security_key');
        if (isRefused || error instanceof UnconfirmedError) {
          throw new Error(t('usePasskey.addingPasskeyFailed'), { cause: error });
        }
        return undefined;
      }
    },
    [getActivationData, createPasskey, activate],
  );

  return { getPasskeyAuthorizationData, registerPasskey };
}
