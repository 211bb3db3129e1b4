/*
 * Builds the rules for the personal information, one function per field that returns an error text
 * or undefined. Each rule gets all answers, since the residence and the nationality are judged
 * together and the state depends on its checkbox. What isn't an answer, such as the user's
 * documents, exempted countries and feature toggles, comes in through the options. The form uses
 * the rules to show errors, and evaluateAnswers uses them to find gaps in stored answers.
 */
import type { IndividualFormRecord } from '../../api-client/types/verification';
import { t } from '../../i18n/translate';
import { dayjs } from '../../platform/dates/dayjs';
import { BELARUS_COUNTRY_CODE, RUSSIAN_FEDERATION_COUNTRY_CODE } from '../countries';
import { isAnswered, type Schema, unless } from '../questionnaire/Schema';

export type PersonalInformation = Pick<
  IndividualFormRecord,
  | 'first_name'
  | 'last_name'
  | 'street_name'
  | 'building_number'
  | 'postcode'
  | 'city'
  | 'date_of_birth'
  | 'country'
  | 'nationality'
  | 'country_of_birth'
  | 'place_of_birth'
  | 'state'
> & { stateNotApplicable?: boolean };

type Options = {
  requireProofOfIdentity: boolean;
  hasProofOfIdentity: boolean;
  /** Undefined until it has loaded. */
  exemptedZoneCountries: readonly string[] | undefined;
  checkProhibitedRussians: boolean;
  isTaxInformationStepEnabled: boolean;
};

const MINIMUM_AGE = 18;
/**
 * Exclusive: 129 passes and 130 is rejected.
 */
const AGE_LIMIT = 130;
const RESTRICTED_COUNTRIES = [RUSSIAN_FEDERATION_COUNTRY_CODE, BELARUS_COUNTRY_CODE];

/** An error for which `CountrySelect` shows a message with a link. */
export const PROHIBITED = 'noProhibitedRussians';

/**
 * Counts full years in UTC. On 25 December 2026, a birth on 25 December 2008 gives 18 and passes,
 * while one on 26 December gives 17 and is too young. The timestamp 0 is a valid date, the first
 * day of 1970, so a plain truthiness check would wrongly treat it as missing.
 */
function findBirthDateError({ date_of_birth: birth }: PersonalInformation): string | undefined {
  if (!isAnswered(birth)) return t('accountScreen.verification.required.dateOfBirth');
  // Compares days only
  const age = dayjs.utc().startOf('day').diff(dayjs.utc(birth).startOf('day'), 'year');
  if (age < MINIMUM_AGE) return t('accountScreen.verification.dateTooYoung.');
  return unless(age < AGE_LIMIT, 'accountScreen.verification.dateTooOld.');
}

/** Which of the user's two countries is the reason that the exchange can't serve them. */
function findProhibited(
  { country, nationality }: PersonalInformation,
  { exemptedZoneCountries: exempted, checkProhibitedRussians }: Options,
): 'country' | 'nationality' | undefined {
  // Nothing is prohibited while a country is missing or the exemptions are still loading, so
  // exempted users don't see the error briefly. An empty list counts as loaded.
  if (!checkProhibitedRussians || !country || !nationality || !exempted) return undefined;
  // An exemption comes from the other country: a resident of Belarus passes with an exempted
  // nationality. The residence goes first, so if both countries are restricted, it alone is
  // blamed.
  if (RESTRICTED_COUNTRIES.includes(country) && !exempted.includes(nationality)) return 'country';
  if (RESTRICTED_COUNTRIES.includes(nationality) && !exempted.includes(country)) return 'nationality';
}

export function getPersonalInformationValidationSchema(options: Options): Schema<PersonalInformation> {
  // Puts the error on the one field that findProhibited names, so it doesn't appear twice.
  const prohibited = (answers: PersonalInformation, field: 'country' | 'nationality') =>
    findProhibited(answers, options) === field ? PROHIBITED : undefined;

  return {
    first_name: (answers) => unless(answers.first_name, 'accountScreen.verification.required.firstName'),
    last_name: (answers) => unless(answers.last_name, 'accountScreen.verification.required.lastName'),
    street_name: (answers) => unless(answers.street_name, 'accountScreen.verification.required.street_name'),
    building_number: (answers) =>
      unless(answers.building_number, 'accountScreen.verification.required.building_number'),
    city: (answers) => unless(answers.city, 'accountScreen.verification.required.city'),
    date_of_birth: findBirthDateError,
    country: (answers) =>
      unless(answers.country, 'accountScreen.verification.required.countryOfResidence') ??
      prohibited(answers, 'country'),
    nationality: (answers) =>
      unless(answers.nationality, 'accountScreen.verification.required.nationality') ??
      prohibited(answers, 'nationality'),
    country_of_birth: (answers) =>
      unless(answers.country_of_birth, 'accountScreen.verification.required.countryOfBirth'),
    ...(options.isTaxInformationStepEnabled && {
      // Trimmed, so that a lone blank counts as missing.
      place_of_birth: (answers) =>
        unless(answers.place_of_birth?.trim(), 'accountScreen.verification.required.placeOfBirth'),
      state: (answers) =>
        unless(
          answers.stateNotApplicable || answers.state?.trim(),
          'accountScreen.verification.required.stateProvinceCounty',
        ),
      // Has no error of its own, as the flag takes effect in the rule for the state.
      stateNotApplicable: () => undefined,
    }),
    ...(options.requireProofOfIdentity && {
      // Ignores the answers, because the document is uploaded separately and known only through
      // the options.
      evidence_edd_proof_of_identity: () =>
        unless(options.hasProofOfIdentity, 'accountScreen.verification.required.evidenceEddProofOfIdentity'),
    }),
  };
}
