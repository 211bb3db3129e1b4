import { create, get } from 'react-native-passkeys';

// Binary values are strings in base64url, without padding.

type SignRequest = Parameters<typeof get>[0];
type CreateRequest = Parameters<typeof create>[0];

/** Phones report it in the message, browsers by the name of the error. */
const isCancelled = (error: unknown) =>
  error instanceof Error && (/user ?cancelled/i.test(error.message) || error.name === 'NotAllowedError');

/** The platform's passkeys. Each call opens a prompt. */
export const passkeys = {
  /** Null if the user cancels. */
  create: (request: CreateRequest) =>
    create(request).catch((error: unknown) => {
      if (isCancelled(error)) return null;
      throw error;
    }),
  sign: (request: SignRequest) => get(request),
};
