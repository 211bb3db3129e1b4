/*
 * Has the platform sign a login challenge and converts the result into the exchange's format.
 * Values are turned into base64url on the way in and back into padded base64 on the way out. A
 * missing assertion gives undefined, while a thrown error is replaced by one that isPasskeyError
 * recognises.
 */
import { describeError } from '../../api-client/connection/apiErrors';
import type { PasskeyAuthorizationData } from '../../api-client/types/security';
import type { LoginHelloRecord } from '../../api-client/types/tokens';
import { passkeys } from '../../platform/passkeys/passkeys';
import { base64ToBase64Url, base64UrlToBase64 } from './base64';

type Challenge = Pick<LoginHelloRecord, 'challenge' | 'rp_id' | 'credential_ids'>;
/**
 * Derived from what sign resolves to, minus its empty result, so this type follows the platform
 * module.
 */
type Assertion = NonNullable<Awaited<ReturnType<typeof passkeys.sign>>>;

const TRANSPORTS = ['usb', 'hybrid', 'internal', 'nfc', 'smart-card'] as const;

const PASSKEY_ERROR = 'passkeyError';

/** Whether the passkey prompt was cancelled or failed. The rest of the login may still be right. */
export const isPasskeyError = (error: unknown) => error instanceof Error && error.message === PASSKEY_ERROR;

function transformPasskeyCredentials({ rawId, response, type }: Assertion): PasskeyAuthorizationData {
  return {
    credentialId: base64UrlToBase64(rawId),
    authenticatorData: base64UrlToBase64(response.authenticatorData),
    clientDataJSON: base64UrlToBase64(response.clientDataJSON),
    signature: base64UrlToBase64(response.signature),
    type,
  };
}

/** Signs the exchange's challenge with a passkey. Undefined if the platform returns nothing. */
export async function getPasskeyAuthorizationData({
  challenge = '',
  rp_id,
  credential_ids = [],
}: Challenge): Promise<PasskeyAuthorizationData | undefined> {
  try {
    // A challenge of +/8= is sent as -_8. Missing credential_ids become an empty list, which names
    // no particular passkey.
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
    // isPasskeyError looks at nothing but this message, so both must use the same constant. The
    // original error survives only in the log line above.
    throw new Error(PASSKEY_ERROR);
  }
}
