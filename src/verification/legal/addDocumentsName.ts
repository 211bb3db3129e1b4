/*
 * Adds a translated name to copies of the legal documents, leaving the records themselves
 * unchanged.
 */
import type { LegalDocumentRecord } from '../../api-client/types/verification';
import { t } from '../../i18n/translate';

export type NamedDocument = LegalDocumentRecord & { name: string };

function nameOf({ entity, type, current }: LegalDocumentRecord): string {
  // Type is ignored for Panama; a version that isn't current yet is named as the new terms.
  if (entity === 'panama') {
    return current
      ? t('accountScreen.legal.legalDocuments.name.panama.generalTerms')
      : t('accountScreen.legal.legalDocuments.name.panama.newGeneralTerms');
  }
  if (type === 'general_terms') return t('accountScreen.legal.legalDocuments.name.dubai.generalTerms');
  // A type without a translation gets an empty name instead of failing.
  return type === 'rulebook' ? t('accountScreen.legal.legalDocuments.name.dubai.rulebook') : '';
}

export const addDocumentsName = (documents: readonly LegalDocumentRecord[]): NamedDocument[] =>
  documents.map((document) => ({ ...document, name: nameOf(document) }));
