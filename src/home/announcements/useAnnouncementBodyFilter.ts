import { useCallback } from 'react';
import { useUserLegalInfo } from '../../verification/useUserLegalInfo';
import { sanitizeHtml } from './sanitizeHtml';

/** Makes a body safe to show, without the passages that are meant for customers of another of the exchange's companies. */
export function useAnnouncementBodyFilter(): (body: string | undefined) => string {
  const entity = useUserLegalInfo().userLegalInfo?.entity;
  return useCallback(
    (body) => sanitizeHtml(body || '', ({ 'data-legal-entity': reader }) => Boolean(reader) && reader !== entity),
    [entity],
  );
}
