/*
 * Compares the countries of the tax rows with those of residence and birth, and returns one entry
 * per mismatch.
 */
import { INDICIA_REASON } from '../../src/api-client/types/enums.ts';
import type { IndividualFormRecord, TaxIndicia } from '../../src/api-client/types/verification.ts';

const { UNEXPECTED_TIN, MISSING_RESIDENCE, MISSING_BIRTH_PLACE } = INDICIA_REASON;

/** Mismatches between the tax residences and the other answers, with the explanations given so far. */
export function findIndicia(answers: IndividualFormRecord): TaxIndicia[] {
  const { country, country_of_birth: birthPlace, carf_crs_tins = [], carf_crs_tin_indicia: before = [] } = answers;
  const residences = new Set(carf_crs_tins.map((row) => row.country));
  // The set lists a country once even if it has several rows, and rows without a country are
  // skipped.
  const indicia: Omit<TaxIndicia, 'explanation'>[] = [...residences]
    .filter((residence) => residence && residence !== country && residence !== birthPlace)
    .map((residence) => ({ country: residence, reason: UNEXPECTED_TIN }));
  if (country && !residences.has(country)) indicia.push({ country, reason: MISSING_RESIDENCE });
  // Checked apart from the residence, so one country can appear twice, with different reasons.
  if (birthPlace && !residences.has(birthPlace)) {
    indicia.push({ country: birthPlace, reason: MISSING_BIRTH_PLACE });
  }
  // An explanation survives if its country and reason both recur. Otherwise it starts empty.
  return indicia.map((one) => ({
    ...one,
    explanation:
      before.find(({ country, reason }) => country === one.country && reason === one.reason)?.explanation ?? '',
  }));
}
