import { useEffect, useState } from 'react';
import type { ZolvantClient } from '../../api-client/client/ZolvantClient.ts';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import type { LegalDocumentRecord } from '../../api-client/types/verification.ts';

type Loaded = { document?: LegalDocumentRecord; error?: unknown };

function useLegalDocument(method: 'getCurrentLegalDocuments' | 'getLatestLegalDocuments'): Loaded {
  const client: ZolvantClient = useZolvantClient();
  const [loaded, setLoaded] = useState<Loaded>({});
  useEffect(() => {
    let isDropped = false;
    const keep = (next: Loaded) => {
      if (!isDropped) setLoaded(next);
    };
    client[method]('panama', 'general_terms').then(
      (document) => keep({ document }),
      (error: unknown) => keep({ error }),
    );
    return () => {
      isDropped = true;
    };
  }, [client, method]);
  return loaded;
}

/** The terms of service that are in force. */
export function useCurrentLegalDocuments() {
  const { document, error } = useLegalDocument('getCurrentLegalDocuments');
  return { currentLegalDocument: document, error };
}

/** The newest terms of service, which may take effect later. */
export function useLatestLegalDocuments() {
  const { document, error } = useLegalDocument('getLatestLegalDocuments');
  return { latestLegalDocument: document, error };
}
