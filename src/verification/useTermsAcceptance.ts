import type { LegalEntity } from '../api-client/types/verification.ts';
import { useLegalDocumentInfo } from './legal/useLegalDocumentInfo';
import { useUserLegalInfo } from './useUserLegalInfo';

/** Whether the user has accepted the terms that are in force at the company that serves him, or may do so. */
export function useTermsAcceptance() {
  const info = useUserLegalInfo();
  const documents = useLegalDocumentInfo();
  const { userLegalInfo } = info;

  const entity: LegalEntity = userLegalInfo?.eligible_entities?.includes('dubai') ? 'dubai' : 'panama';
  const terms = documents.getCurrent(entity, 'general_terms');
  const accepted = userLegalInfo?.accepted?.[entity]?.general_terms ?? [];
  const acceptance = terms && accepted.find(({ version }) => version === terms.version);

  return {
    info,
    documents,
    /** Whose terms they are. */
    entity,
    terms,
    acceptance,
    /** Missing until it is known. */
    isAccepted: userLegalInfo && terms && acceptance !== undefined,
    hasFailed: info.error !== undefined || documents.error !== undefined,
  };
}
