/*
 * Loads the general terms of service, in the current or the latest version, for the consent
 * checkbox. Both exported hooks share one loader and only rename its result.
 */
import { useEffect } from 'react';
import { reportError } from '../../errors/reportError';
import { useLoaded } from '../../live/useLoaded';

/**
 * Each use of the hook loads for itself, so the checkbox, which uses both versions, makes two
 * requests.
 */
function useLegalDocument(method: 'getCurrentLegalDocuments' | 'getLatestLegalDocuments') {
  const { value, error, reload } = useLoaded((client) => client[method]('panama', 'general_terms'), [method], {
    failure: 'Terms of Service fetch error',
    report: reportError,
  });
  // Loads on mount, and again if reload becomes a new function.
  useEffect(() => void reload(), [reload]);
  return { document: value, error };
}

/** The current terms of service. */
export function useCurrentLegalDocuments() {
  const { document, error } = useLegalDocument('getCurrentLegalDocuments');
  return { currentLegalDocument: document, error };
}

/** The latest terms of service, which may take effect later. */
export function useLatestLegalDocuments() {
  const { document, error } = useLegalDocument('getLatestLegalDocuments');
  return { latestLegalDocument: document, error };
}
