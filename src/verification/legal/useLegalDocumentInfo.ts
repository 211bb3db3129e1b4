import { useEffect, useMemo } from 'react';
import type { LegalDocumentRecord, LegalDocumentType, LegalEntity } from '../../api-client/types/verification';
import { useLoaded } from '../../live/useLoaded';
import { useReloadAfterConsent } from './useReloadAfterConsent';

/**
 * The legal documents of the exchange's companies: the current versions, and the latest, which may take effect later.
 */
export function useLegalDocumentInfo() {
  const {
    value: info,
    error,
    isLoading,
    reload,
  } = useLoaded((client) => client.getLegalDocumentInfo(), [], { failure: 'The legal documents were not loaded' });
  useEffect(() => void reload(), [reload]);
  useReloadAfterConsent(reload);

  const documents = useMemo(() => {
    const get = (age: 'current' | 'latest') => (entity: LegalEntity, type: LegalDocumentType) =>
      info?.[entity]?.[age]?.[type];
    const getAll =
      (age: 'current' | 'latest') =>
      (entity: LegalEntity): LegalDocumentRecord[] =>
        // A company without a rulebook may have null there
        Object.values(info?.[entity]?.[age] ?? {}).filter(Boolean);
    return {
      getCurrent: get('current'),
      getLatest: get('latest'),
      getAllCurrentDocuments: getAll('current'),
      getAllLatestDocuments: getAll('latest'),
    };
  }, [info]);
  return { ...documents, isLoading, error, reload };
}
