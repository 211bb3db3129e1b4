import { useCallback } from 'react';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { useLoaded } from '../../live/useLoaded';
import { useCodeLoader } from '../../session/useCodeLoader';
import { useUserLegalInfo } from '../../verification/useUserLegalInfo';

/** Loaded with the first announcement, as the HTML parser is larger than most screens. */
const loadSanitizer = async () => (await import('./sanitizeHtml')).sanitizeHtml;

/**
 * Sanitizes the body of an announcement, and removes passages for customers of the exchange's other companies. Returns
 * an empty text until the sanitizer has loaded.
 */
export function useAnnouncementBodyFilter(): (body: string | undefined) => string {
  const entity = useUserLegalInfo().userLegalInfo?.entity;
  const loadCode = useCodeLoader();
  const { value: sanitizeHtml, reload } = useLoaded(() => loadCode(loadSanitizer), [loadCode], {
    belongsTo: [],
    failure: 'The code for announcements was not loaded',
  });
  useIsomorphicEffect(() => void reload(), [reload]);
  return useCallback(
    (body) =>
      sanitizeHtml?.(body || '', ({ 'data-legal-entity': reader }) => Boolean(reader) && reader !== entity) ?? '',
    [sanitizeHtml, entity],
  );
}
