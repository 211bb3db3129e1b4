import { useCallback, useEffect, useState } from 'react';
import { useZolvantClient } from '../api-client/react/ZolvantClientContext';
import type { LegalDocumentRecord, LegalDocumentType, LegalEntity } from '../api-client/types/verification.ts';
import { useLoaded } from '../live/useLoaded';

type Terms = Pick<LegalDocumentRecord, 'type' | 'version'>[];

/** Which of the exchange's companies serves the user, and what of its terms the user has accepted. */
export function useUserLegalInfo() {
  const client = useZolvantClient();
  const {
    value: userLegalInfo,
    error: loadError,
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

  const needsToAccept = useCallback(
    (entity: LegalEntity, type: LegalDocumentType): boolean =>
      userLegalInfo?.to_accept.some((document) => document.entity === entity && document.type === type) ?? false,
    [userLegalInfo],
  );

  /** Rejects when the exchange refuses it. */
  const acceptLegalDocuments = useCallback(
    async (entity: LegalEntity, terms: Terms) => {
      await client.acceptLegalDocuments(entity, terms);
      await load();
    },
    [client, load],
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
    /** Why the latest request for it failed. */
    error: answer ? answer.error : loadError,
    needsToAccept,
    acceptLegalDocuments,
    setEligibilityBlocker,
  };
}
