import { useOwnedState } from '../../live/useOwnedState';
import { useLegalDocumentInfo } from './useLegalDocumentInfo';

/**
 * The terms of the Panama company, for a sheet in which the user ticks that he has read them. The tick is gone with
 * newer terms or another user, and there is none until they have loaded.
 */
export function usePanamaTerms() {
  const terms = useLegalDocumentInfo().getCurrent('panama', 'general_terms');
  const [{ tickedVersion }, owned] = useOwnedState<{ tickedVersion?: string | number }>({}, [], true);
  return {
    terms,
    isTicked: terms !== undefined && terms.version === tickedVersion,
    setIsTicked: (isTicked: boolean) => owned.set({ tickedVersion: isTicked ? terms?.version : undefined }),
  };
}
