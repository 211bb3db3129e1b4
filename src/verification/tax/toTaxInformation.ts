import type { IndividualFormRecord, TaxIndicia, TaxResidence } from '../../api-client/types/verification';
import { findCountryCode } from '../questionnaire/findCountryCode';
import type { CountryEntry } from '../useCountries';

/** A tax residence in the form. Its `id` stays the same when other rows are added or removed. */
export type TaxRow = TaxResidence & {
  id: number;
  /** Whether the user has ticked "no tax number". The reason may still be missing. */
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
  // The exchange may have stored null
  ...(typeof no_tin_reason === 'number' && { no_tin_reason }),
});

/**
 * Converts the stored answers into the form's values. The first tax residence defaults to the country of residence.
 * `sent` rows keep their checkbox, as the exchange doesn't store "no tax number" without a reason.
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
