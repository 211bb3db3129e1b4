import { useMemo, useState } from 'react';
import type { LegalEntity } from '../api-client/types/verification';
import type { LoadStatus } from '../store/LoadStatus';
import { useLegalDocumentInfo } from './legal/useLegalDocumentInfo';
import { useUserLegalInfo } from './useUserLegalInfo';

/** Whether the user has accepted the current terms of the company that serves them, or may do so. */
export function useTermsAcceptance() {
  const info = useUserLegalInfo();
  const documents = useLegalDocumentInfo();
  const hasFailed = info.error !== undefined || documents.error !== undefined;
  const isLoading = info.isLoading || documents.isLoading;

  const { getCurrent, getAllCurrentDocuments } = documents;
  const latest = useMemo(
    () => ({ userLegalInfo: info.userLegalInfo, getCurrent, getAllCurrentDocuments }),
    [info.userLegalInfo, getCurrent, getAllCurrentDocuments],
  );
  // Both are updated together: a new record with old documents would make outdated terms look accepted
  const [shown, setShown] = useState(latest);
  const isWhole = !latest.userLegalInfo || (!isLoading && !hasFailed);
  if (isWhole && shown !== latest) setShown(latest);

  const { userLegalInfo } = shown;
  const status: LoadStatus = userLegalInfo ? 'loaded' : hasFailed ? 'failed' : 'loading';
  const entity: LegalEntity = userLegalInfo?.eligible_entities?.includes('dubai') ? 'dubai' : 'panama';
  const terms = shown.getCurrent(entity, 'general_terms');
  const accepted = userLegalInfo?.accepted?.[entity]?.general_terms ?? [];
  const acceptance = terms && accepted.find(({ version }) => version === terms.version);

  return {
    ...shown,
    /** The company whose terms these are. */
    entity,
    terms,
    acceptance,
    /** Undefined until it is known. */
    isAccepted: userLegalInfo && terms && acceptance !== undefined,
    isLoading,
    hasFailed,
    status,
    acceptLegalDocuments: info.acceptLegalDocuments,
  };
}
