/*
 * Defines when the tax answers are complete, as checks that return a text, a set of row errors or
 * undefined. Each residence needs a country and either a number or a reason that is valid for that
 * country, and each contradiction needs an explanation. A signatory's name is required once either
 * list has rows. The caller supplies the function that turns codes into texts, so the same rules
 * serve both the form and checks that only need codes.
 */
import { NO_TIN_REASON } from '../../api-client/types/enums';
import type { IndividualFormRecord, TaxResidence } from '../../api-client/types/verification';
import type { Errors, Schema } from '../questionnaire/Schema';
import { TAX_INFORMATION_ERRORS, type TaxInformationError } from './taxInformationErrors';

export type TaxAnswers = Pick<IndividualFormRecord, 'carf_crs_tins' | 'carf_crs_tin_indicia' | 'carf_crs_signature'>;

/** Countries that don't issue tax identification numbers. */
export const COUNTRIES_NO_TIN_REASON_1 = ['ARE', 'BHS', 'BHR', 'BMU', 'CYM', 'MCO', 'MSR', 'TCA', 'VGB'];
/** Countries that don't require one from their tax residents. */
export const COUNTRIES_NO_TIN_REASON_4 = ['JPN', 'AUS'];

const {
  TAX_COUNTRY_REQUIRED,
  TIN_REQUIRED,
  AT_LEAST_ONE_TIN_REQUIRED,
  SIGNATORY_NAME_REQUIRED,
  TIN_PENDING,
  TIN_NOT_ISSUED,
  COUNTRY_NOT_EXEMPT_FROM_ISSUING_TIN,
  COUNTRY_NOT_EXEMPT_FROM_REQUIRING_TIN,
  INDICIA_EXPLANATION_REQUIRED,
} = TAX_INFORMATION_ERRORS;

/**
 * Undefined, null, an empty text and mere spaces all count as blank.
 */
const isBlank = (text: string | undefined) => !text?.trim();
const isFilled = (list: readonly unknown[] | undefined) => Boolean(list?.length);

function findTinError({ country, tin, no_tin_reason: reason }: TaxResidence): TaxInformationError | undefined {
  // The exchange accepts neither as an answer
  if (tin === null || reason === null) return TIN_REQUIRED;
  // A number settles the matter, whatever reason is stored beside it: '12' with reason 2 is valid.
  if (!isBlank(tin)) return undefined;
  if (reason === NO_TIN_REASON.APPLIED_BUT_NOT_RECEIVED) return TIN_PENDING;
  if (reason === NO_TIN_REASON.APPLICATION_REJECTED) return TIN_NOT_ISSUED;
  // The exemption can't be judged without a country, so such a row falls through to
  // `TIN_REQUIRED`.
  if (country && reason === NO_TIN_REASON.COUNTRY_DOES_NOT_ISSUE) {
    return COUNTRIES_NO_TIN_REASON_1.includes(country) ? undefined : COUNTRY_NOT_EXEMPT_FROM_ISSUING_TIN;
  }
  if (country && reason === NO_TIN_REASON.COUNTRY_DOES_NOT_REQUIRE) {
    return COUNTRIES_NO_TIN_REASON_4.includes(country) ? undefined : COUNTRY_NOT_EXEMPT_FROM_REQUIRING_TIN;
  }
  return TIN_REQUIRED;
}

/** The errors in the rows of a list, by row and field. Undefined if there are none. */
function findRowErrors<Row>(rows: readonly Row[], checkRow: (row: Row) => Errors): Errors | undefined {
  // Drops only undefined, since an empty text is an error too. If row 1 lacks just its number, the
  // result has the single key "1.tin".
  const errors = rows.flatMap((row, index) =>
    Object.entries(checkRow(row)).flatMap(([field, text]) => (text === undefined ? [] : [[`${index}.${field}`, text]])),
  );
  // An empty object would still be a defined result, so a list without errors has to give
  // undefined.
  return errors.length ? Object.fromEntries(errors) : undefined;
}

/** The schema of the tax information. Rows have paths such as "carf_crs_tins.0.tin". */
export function getStepSchema(getErrorMessage: (code: TaxInformationError) => string): Schema<TaxAnswers> {
  const unless = (isRight: boolean, code: TaxInformationError) => (isRight ? undefined : getErrorMessage(code));

  return {
    carf_crs_tins: ({ carf_crs_tins: rows, carf_crs_tin_indicia: indicia }) => {
      // Tests for undefined on purpose: an empty list means that the residences were removed, and
      // falls to the next check.
      if (rows === undefined && isFilled(indicia)) return undefined;
      if (!rows?.length) return getErrorMessage(AT_LEAST_ONE_TIN_REQUIRED);
      return findRowErrors(rows, (row) => {
        const tinError = findTinError(row);
        return {
          country: unless(Boolean(row.country), TAX_COUNTRY_REQUIRED),
          tin: tinError && getErrorMessage(tinError),
        };
      });
    },
    carf_crs_tin_indicia: ({ carf_crs_tin_indicia: indicia }) => {
      if (indicia === undefined) return undefined;
      // An error without a text, as the user can't fix this
      if (indicia === null) return '';
      // A missing country or reason gets an empty text for the same reason as above. Only the
      // explanation is the user's to fill in.
      return findRowErrors(indicia, ({ country, reason, explanation }) => ({
        country: country ? undefined : '',
        reason: typeof reason === 'number' ? undefined : '',
        explanation: unless(!isBlank(explanation), INDICIA_EXPLANATION_REQUIRED),
      }));
    },
    'carf_crs_signature.name': ({
      carf_crs_tins: rows,
      carf_crs_tin_indicia: indicia,
      carf_crs_signature: signature,
    }) => unless(!isBlank(signature?.name) || !(isFilled(rows) || isFilled(indicia)), SIGNATORY_NAME_REQUIRED),
  };
}
