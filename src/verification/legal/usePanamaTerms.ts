import { useEffect } from 'react';
import { useOwnedState } from '../../live/useOwnedState';
import { openLink } from '../../platform/links/links';
import { useLegalDocumentInfo } from './useLegalDocumentInfo';

/**
 * The terms of the company in Panama, for a sheet with the checkbox "I have read them". They reload when the sheet
 * opens, as its screen may have been open for days. New terms or another user reset the checkbox.
 */
export function usePanamaTerms(isOpen: boolean) {
  const { getCurrent, isLoading, error, reload } = useLegalDocumentInfo();
  useEffect(() => {
    if (isOpen) void reload();
  }, [isOpen, reload]);
  const terms = getCurrent('panama', 'general_terms');
  const [{ isTicked }, owned] = useOwnedState({ isTicked: false }, [terms?.version], true);
  return {
    /** The checkbox stays disabled until the terms have loaded. */
    areLoaded: terms !== undefined && !isLoading && error === undefined,
    isTicked,
    setIsTicked: (isTicked: boolean) => owned.set({ isTicked }),
    read: () => terms?.urls.pdf && void openLink(terms.urls.pdf.trim()),
  };
}
