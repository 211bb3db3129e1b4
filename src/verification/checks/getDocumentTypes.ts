import { t } from '../../i18n/translate';

const DOCUMENTS = ['BS', 'CB', 'CCS', 'MOAP', 'TR', 'UB'] as const;

/** What can prove a residence in the country, whose code may have two letters or three. */
export function getDocumentTypes(country = '') {
  const types: { value: (typeof DOCUMENTS)[number]; label: string }[] = DOCUMENTS.map((value) => ({
    value,
    label: t(`ProofOfResidence.${value}`),
  }));
  // For the vendor it is a bank statement
  if (/^(CN|CHN)$/i.test(country)) types.unshift({ value: 'BS', label: t('ProofOfResidence.AP') });
  return types;
}
