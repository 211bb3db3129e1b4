import { useEffect } from 'react';
import { useOwnedState } from '../../live/useOwnedState';
import { openLink } from '../../platform/links/links';
import { useLegalDocumentInfo } from './useLegalDocumentInfo';

/**
 * The terms of the Panama company, for a sheet in which the user ticks that he has read them. They load anew when the
 * sheet opens, since its screen may be days old. The tick is gone with newer terms or another user.
 */
export function usePanamaTerms(isOpen: boolean) {
  const { getCurrent, isLoading, error, reload } = useLegalDocumentInfo();
  useEffect(() => {
    if (isOpen) void reload();
  }, [isOpen, reload]);
  const terms = getCurrent('panama', 'general_terms');
  const [{ isTicked }, owned] = useOwnedState({ isTicked: false }, [terms?.version], true);
  return {
    /** Until then, nobody can have read them. */
    areLoaded: terms !== undefined && !isLoading && error === undefined,
    isTicked,
    setIsTicked: (isTicked: boolean) => owned.set({ isTicked }),
    read: () => terms?.urls.pdf && void openLink(terms.urls.pdf.trim()),
  };
}
