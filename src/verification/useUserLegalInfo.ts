import { useCallback, useEffect, useState } from 'react';
import { useZolvantClient } from '../api-client/react/ZolvantClientContext';
import type { LegalDocumentRecord, LegalDocumentType, LegalEntity } from '../api-client/types/verification.ts';
import { useLoaded } from '../live/useLoaded';
import { useActions } from '../session/actions/ActionsContext';
import { CONSENT, useReloadAfterConsent } from './legal/useReloadAfterConsent';

type Terms = Pick<LegalDocumentRecord, 'type' | 'version'>[];

/** Which of the exchange's companies serves the user, and what of its terms the user has accepted. */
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
  // Of a blocker, which counts until the next load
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

  /** Resolves whether the exchange has confirmed it. If not, the user knows why. The record loads again in any case. */
  const acceptLegalDocuments = useCallback(
    async (entity: LegalEntity, terms: Terms): Promise<boolean> => {
      const request = (accepted: { entity: LegalEntity; terms: Terms }) =>
        client.acceptLegalDocuments(accepted.entity, accepted.terms);
      return (await act({ key: CONSENT, request, params: { entity, terms } })).status === 'done';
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
    /** Why the latest request for it failed. It is tried again. */
    error: answer ? answer.error : loadError,
    needsToAccept,
    acceptLegalDocuments,
    setEligibilityBlocker,
  };
}
