import { useEffect } from 'react';
import { useLoaded } from '../live/useLoaded';
import { useUserLegalInfo } from './useUserLegalInfo';

/** Whether the user has accepted the terms that are in force at the company that serves him. False until it is known. */
export function useAreTermsAccepted(): boolean {
  const { userLegalInfo } = useUserLegalInfo();
  const { value: documents, reload } = useLoaded((client) => client.getLegalDocumentInfo(), [], {
    failure: 'The legal documents were not loaded',
  });
  useEffect(() => void reload(), [reload]);

  const entity = userLegalInfo?.eligible_entities?.includes('dubai') ? 'dubai' : 'panama';
  const terms = documents?.[entity]?.current?.general_terms;
  const accepted = userLegalInfo?.accepted?.[entity]?.general_terms ?? [];
  return accepted.some(({ version }) => version === terms?.version);
}
