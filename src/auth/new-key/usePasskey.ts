import { useCallback } from 'react';
import { describeError, isZolvantError } from '../../api-client/connection/apiErrors.ts';
import type { PasskeyAuthorizationData, PasskeyCreationOptions } from '../../api-client/types/security.ts';
import type { LoginHelloRecord } from '../../api-client/types/tokens.ts';
import { t } from '../../i18n/translate';
import { passkeys } from '../../platform/passkeys/passkeys';
import { reportError } from '../../startup/errors/reportError';
import { useToast } from '../../store/toasts/useToast';
import { base64ToBase64Url, base64UrlToBase64 } from '../passkeys/base64';
import type { OAuthProvider } from '../types';
import { UnconfirmedKeyError, useKeyActivation } from './useKeyActivation';

type Challenge = Pick<LoginHelloRecord, 'challenge' | 'rp_id' | 'credential_ids'>;
type Assertion = NonNullable<Awaited<ReturnType<typeof passkeys.sign>>>;

const TRANSPORTS = ['usb', 'hybrid', 'internal', 'nfc', 'smart-card'] as const;

/** How a login ends whose passkey prompt was cancelled or failed. */
export const PASSKEY_ERROR = 'passkeyError';

const EXISTS_ALREADY =
  'At least one credential matches an entry of the excludeCredentials list in the platform attached authenticator.';

function transformPasskeyCredentials({ rawId, response, type }: Assertion): PasskeyAuthorizationData {
  return {
    credentialId: base64UrlToBase64(rawId),
    authenticatorData: base64UrlToBase64(response.authenticatorData),
    clientDataJSON: base64UrlToBase64(response.clientDataJSON),
    signature: base64UrlToBase64(response.signature),
    type,
  };
}

/** Signs the exchange's challenge with a passkey; nothing when the platform gives no answer. */
export async function getPasskeyAuthorizationData({
  challenge = '',
  rp_id,
  credential_ids = [],
}: Challenge): Promise<PasskeyAuthorizationData | undefined> {
  try {
    const assertion = await passkeys.sign({
      rpId: rp_id,
      challenge: base64ToBase64Url(challenge),
      allowCredentials: credential_ids.map((id) => ({
        id: base64ToBase64Url(id),
        type: 'public-key',
        transports: [...TRANSPORTS],
      })),
    });
    return assertion ? transformPasskeyCredentials(assertion) : undefined;
  } catch (error) {
    console.info(`No answer from a passkey: ${describeError(error)}`);
    throw new Error(PASSKEY_ERROR);
  }
}

/** Confirms with passkeys and adds new ones. */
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
        if (!credential) return null;
        return {
          credentialId: base64UrlToBase64(credential.rawId),
          attestationObject: base64UrlToBase64(credential.response.attestationObject),
          clientDataJSON: base64UrlToBase64(credential.response.clientDataJSON),
        };
      } catch (error) {
        const message = error instanceof Error ? error.message : '';
        reportError('No passkey was created', error);
        const bottomText = message === EXISTS_ALREADY ? t('passkeys.alreadyUsed') : message;
        if (bottomText) showToast({ variant: 'error', bottomText });
        return null;
      }
    },
    [showToast],
  );

  /**
   * Something once the key exists, null when the user made no passkey, nothing when it went wrong otherwise. Rejects with
   * a text for the user when the exchange refused the key.
   */
  const registerPasskey = useCallback(
    async (name: string): Promise<unknown> => {
      try {
        const activation = await getActivationData({ type: 'u2f', name }).catch((error) => {
          console.error(`No data for a new passkey: ${describeError(error)}`);
        });
        if (activation?.type !== 'u2f' || !activation.data) return undefined;
        const credential = await createPasskey(activation.data);
        if (!credential) return null;
        const { activation_challenge } = activation;
        return await activate({ type: 'u2f', name, activation_challenge, ...credential });
      } catch (error) {
        console.error(`No passkey was added: ${describeError(error)}`);
        const isRefused = isZolvantError(error) && !error.message.includes('security_key');
        if (isRefused || error instanceof UnconfirmedKeyError) throw new Error(t('usePasskey.addingPasskeyFailed'));
        return undefined;
      }
    },
    [getActivationData, createPasskey, activate],
  );

  return { getPasskeyAuthorizationData, registerPasskey };
}
