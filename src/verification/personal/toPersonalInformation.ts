/*
 * Turns a stored record into values that the form can edit. Nulls become undefined, missing tax
 * fields become empty strings, and countries are looked up in the list, where the nationality may
 * only match entries without a region.
 */
import type { IndividualFormRecord } from '../../api-client/types/verification';
import { findCountryCode } from '../questionnaire/findCountryCode';
import type { CountryEntry } from '../useCountries';
import type { PersonalInformation } from './getPersonalInformationValidationSchema';

/**
 * Saved as the state itself and compared exactly, so records saved with another text would load
 * with the checkbox unticked.
 */
export const NO_STATE = 'N/A';

/** Converts the stored answers into the form's values. */
export const toPersonalInformation = (
  answers: IndividualFormRecord,
  countries: readonly CountryEntry[],
): PersonalInformation => ({
  first_name: answers.first_name ?? undefined,
  last_name: answers.last_name ?? undefined,
  street_name: answers.street_name ?? undefined,
  building_number: answers.building_number ?? undefined,
  postcode: answers.postcode ?? undefined,
  city: answers.city ?? undefined,
  date_of_birth: answers.date_of_birth ?? undefined,
  country: findCountryCode(countries, answers.country),
  nationality: findCountryCode(
    countries.filter(({ region }) => !region),
    answers.nationality,
  ),
  country_of_birth: findCountryCode(countries, answers.country_of_birth),
  place_of_birth: answers.place_of_birth ?? '',
  state: answers.state ?? '',
  stateNotApplicable: answers.state === NO_STATE,
});
