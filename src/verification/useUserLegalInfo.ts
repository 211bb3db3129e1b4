import { useCallback, useEffect, useState } from 'react';
import { useZolvantClient } from '../api-client/react/ZolvantClientContext';
import type { LegalDocumentRecord, LegalDocumentType, LegalEntity } from '../api-client/types/verification';
import { useLoaded } from '../live/useLoaded';
import { useActions } from '../session/actions/ActionsContext';
import { CONSENT_ACTION, useReloadAfterConsent } from './legal/useReloadAfterConsent';

type Terms = Pick<LegalDocumentRecord, 'type' | 'version'>[];

/** Which of the exchange's companies serves the user, and which of its terms the user has accepted. */
export function useUserLegalInfo() {
  const client = useZolvantClient();
  const { act } = useActions();
  const {
    value: userLegalInfo,
    error: loadError,
    isLoading,
    reload,
    change,
  } = useLoaded((client) => client.getUserLegalInfo(), [], {
    failure: 'The legal information was not loaded',
    isPrivate: true,
  });
  // The result of the last `setEligibilityBlocker`, until the next load
  const [answer, setAnswer] = useState<{ error?: unknown }>();

  const load = useCallback(async () => {
    setAnswer(undefined);
    await reload();
  }, [reload]);
  useEffect(() => void load(), [load]);
  useReloadAfterConsent(load);

  const needsToAccept = useCallback(
    (entity: LegalEntity, type: LegalDocumentType): boolean =>
      userLegalInfo?.to_accept.some((document) => document.entity === entity && document.type === type) ?? false,
    [userLegalInfo],
  );

  /** Resolves to true once the exchange has confirmed it; otherwise the user has seen an error. Reloads in any case. */
  const acceptLegalDocuments = useCallback(
    async (entity: LegalEntity, terms: Terms): Promise<boolean> => {
      const request = (accepted: { entity: LegalEntity; terms: Terms }) =>
        client.acceptLegalDocuments(accepted.entity, accepted.terms);
      return (await act({ key: CONSENT_ACTION, request, params: { entity, terms } })).status === 'done';
    },
    [client, act],
  );

  const setEligibilityBlocker = useCallback(
    async (entity: LegalEntity, reason: string) => {
      setAnswer({});
      try {
        const info = await client.setEligibilityBlocker({ entity, reason });
        change(() => info);
      } catch (error) {
        setAnswer({ error });
      }
    },
    [client, change],
  );

  return {
    userLegalInfo,
    isLoading,
    /** Why the last request failed. */
    error: answer ? answer.error : loadError,
    acceptLegalDocuments,
    // No screen uses these two
    needsToAccept,
    setEligibilityBlocker,
  };
}
