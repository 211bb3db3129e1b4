import { t } from '../../i18n/translate';

const DOCUMENTS = ['BS', 'CB', 'CCS', 'MOAP', 'TR', 'UB'] as const;

/** The documents that prove a residence in a country. `country` is a two- or three-letter code. */
export function getDocumentTypes(country = '') {
  const types: { value: (typeof DOCUMENTS)[number]; label: string }[] = DOCUMENTS.map((value) => ({
    value,
    label: t(`ProofOfResidence.${value}`),
  }));
  // The vendor treats it as a bank statement
  if (/^(CN|CHN)$/i.test(country)) types.unshift({ value: 'BS', label: t('ProofOfResidence.AP') });
  return types;
}
