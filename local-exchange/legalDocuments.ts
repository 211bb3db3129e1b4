/*
 * Builds the records of a company's legal documents, which all share one version and effective
 * date and differ in the addresses made from entity and type.
 */
import type { LegalDocumentRecord, LegalEntity } from '../src/api-client/types/verification.ts';

const PAGES = 'https://www.zolvant.example/legal';

export const TERMS_VERSION = 1;

export const legalDocument = ({ entity, type }: Pick<LegalDocumentRecord, 'entity' | 'type'>): LegalDocumentRecord => ({
  type,
  entity,
  version: TERMS_VERSION,
  effective_date: Date.UTC(2024, 0, 1),
  current: true,
  urls: { pdf: `${PAGES}/${entity}/${type}.pdf`, html: `${PAGES}/${entity}/${type}` },
});

/** All that a company has published. No newer versions are on their way. */
export function documentsOf(entity: LegalEntity) {
  // Only `dubai` has a rulebook. For others the spread of `false` adds no key.
  const documents = {
    general_terms: legalDocument({ entity, type: 'general_terms' }),
    ...(entity === 'dubai' && { rulebook: legalDocument({ entity, type: 'rulebook' }) }),
  };
  // Both are the same object, so the current and latest versions can't differ.
  return { current: documents, latest: documents };
}
