import type { IndividualFormRecord, TaxIndicia, TaxResidence } from '../../api-client/types/verification.ts';
import { findCountryCode } from '../questionnaire/findCountryCode';
import type { CountryEntry } from '../useCountries';

/** A tax residence in the form, where it keeps its `id` whatever is added or removed beside it. */
export type TaxRow = TaxResidence & {
  id: number;
  /** The user says that there is no number. The reason may follow. */
  hasNoTin: boolean;
};

export type TaxInformation = {
  carf_crs_tins: TaxRow[];
  carf_crs_tin_indicia: TaxIndicia[];
  carf_crs_signature?: IndividualFormRecord['carf_crs_signature'];
};

let lastId = 0;

export const toTaxRow = ({ country, tin, no_tin_reason }: Partial<TaxResidence>): TaxRow => ({
  id: ++lastId,
  hasNoTin: typeof no_tin_reason === 'number',
  country: country ?? '',
  tin: tin ?? '',
  // The exchange may have stored a null
  ...(typeof no_tin_reason === 'number' && { no_tin_reason }),
});

/**
 * What the form shows of the answers that the exchange holds. Most users pay taxes where they live. The rows that were
 * `sent` stay what they are: the exchange keeps no tick without a reason.
 */
export const toTaxInformation = (
  answers: IndividualFormRecord,
  countries: readonly CountryEntry[],
  sent: readonly TaxRow[] = [],
): TaxInformation => ({
  carf_crs_tins: (answers.carf_crs_tins ?? [{ country: findCountryCode(countries, answers.country) }]).map(
    (residence, place) => {
      const row = toTaxRow(residence);
      const before = sent[place];
      const isSame = before?.country === row.country && before.tin === row.tin;
      return isSame ? { ...row, id: before.id, hasNoTin: before.hasNoTin } : row;
    },
  ),
  carf_crs_tin_indicia: answers.carf_crs_tin_indicia ?? [],
  carf_crs_signature: answers.carf_crs_signature ?? undefined,
});
