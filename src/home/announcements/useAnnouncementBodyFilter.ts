import { useCallback } from 'react';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { useLoaded } from '../../live/useLoaded';
import { useUserLegalInfo } from '../../verification/useUserLegalInfo';

/** Reading pages takes more code than most screens, so it comes with the first announcement. */
const loadSanitizer = async () => (await import('./sanitizeHtml')).sanitizeHtml;

/**
 * Makes a body safe to show, without the passages that are meant for customers of another of the exchange's companies.
 * Gives nothing until the code for it is there.
 */
export function useAnnouncementBodyFilter(): (body: string | undefined) => string {
  const entity = useUserLegalInfo().userLegalInfo?.entity;
  const { value: sanitizeHtml, reload } = useLoaded(loadSanitizer, [], {
    failure: 'The code for announcements was not loaded',
  });
  useIsomorphicEffect(() => void reload(), [reload]);
  return useCallback(
    (body) =>
      sanitizeHtml?.(body || '', ({ 'data-legal-entity': reader }) => Boolean(reader) && reader !== entity) ?? '',
    [sanitizeHtml, entity],
  );
}
