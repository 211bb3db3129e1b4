import { useCallback } from 'react';
import { errorDetails, isNotImplementedError, isZolvantError } from '../../../api-client/connection/apiErrors';
import { useZolvantClient } from '../../../api-client/react/ZolvantClientContext';
import type { SecondaryEmailStatusRecord } from '../../../api-client/types/records';
import { t } from '../../../i18n/translate';
import { useIsomorphicEffect } from '../../../live/useIsomorphicEffect';
import { useLoaded } from '../../../live/useLoaded';
import { useWalletRequest } from '../../useWalletRequest';

const POLL_INTERVAL_MS = 5000;
const INVALID_PARAMS = -32602;

type Status = { pending: SecondaryEmailStatusRecord | null };

/** Whether the exchange refuses this address, for example because it is the account's own. */
const isForbiddenEmailError = (error: unknown): boolean =>
  isZolvantError(error) && error.code === INVALID_PARAMS && errorDetails(error).param === 'email';

/** The second e-mail address that has to confirm withdrawals. It is polled while `isShown`. */
export function useSecondaryEmail(isShown: boolean) {
  const client = useZolvantClient();
  const { send, isSending } = useWalletRequest('changeSecondaryEmail');

  const address = useLoaded(async (client) => (await client.getSecondaryEmail()) ?? '', [], {
    failure: 'The secondary e-mail address was not loaded',
    isPrivate: true,
  });
  const status = useLoaded(
    async (client, before): Promise<Status> => {
      try {
        return { pending: await client.getSecondaryEmailChangeStatus() };
      } catch (error) {
        // This exchange doesn't report pending changes, so only the one requested here is known
        if (isNotImplementedError(error)) return before ?? { pending: null };
        throw error;
      }
    },
    [],
    { failure: 'The change of the secondary e-mail address was not loaded', isPrivate: true },
  );

  const reload = useCallback(() => Promise.all([address.reload(), status.reload()]), [address.reload, status.reload]);
  useIsomorphicEffect(() => {
    if (!isShown) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isOver = false;
    // Polls only after the last answer, so that requests don't pile up on a slow connection
    const poll = async () => {
      await reload();
      if (!isOver) timer = setTimeout(poll, POLL_INTERVAL_MS);
    };
    void poll();
    return () => {
      isOver = true;
      clearTimeout(timer);
    };
  }, [isShown, reload]);

  const explainRefusal = (error: unknown) =>
    isForbiddenEmailError(error) ? t('SecondaryEmailConfirmation.invalidEmail') : undefined;

  /** Resolves to true once the exchange has sent the confirmation links. Null removes the address. */
  const change = async (email: string | null): Promise<boolean> => {
    const { status: outcome } =
      email === null
        ? await send({ request: client.removeSecondaryEmail, params: {}, reload, explainRefusal })
        : await send({ request: client.setSecondaryEmail, params: { email }, reload, explainRefusal });
    if (outcome === 'done') {
      const pending = { secondary_email: email, primary_email_confirmed: false, secondary_email_confirmed: false };
      status.change(() => ({ pending }));
    }
    void reload();
    return outcome === 'done';
  };

  return {
    /** Empty if there is no second address, undefined until that is known. */
    address: address.value,
    addressStatus: address.status,
    pending: status.value?.pending ?? null,
    change,
    isSending,
  };
}
