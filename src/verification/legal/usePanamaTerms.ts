import { useState } from 'react';
import { useLegalDocumentInfo } from './useLegalDocumentInfo';

/**
 * The terms of the Panama company, for a sheet in which the user ticks that he has read them. The tick is gone with
 * newer terms, and there is none until they have loaded.
 */
export function usePanamaTerms() {
  const terms = useLegalDocumentInfo().getCurrent('panama', 'general_terms');
  const [tickedVersion, setTickedVersion] = useState<string | number>();
  return {
    terms,
    isTicked: terms !== undefined && terms.version === tickedVersion,
    setIsTicked: (isTicked: boolean) => setTickedVersion(isTicked ? terms?.version : undefined),
  };
}
