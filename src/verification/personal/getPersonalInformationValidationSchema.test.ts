/*
 * Runs the validation schema over complete answers with a few changes per case and compares the
 * whole set of errors, so an unexpected extra error fails a case too. The cases cover the age
 * limits, the restricted countries with their exemptions and the fields that the tax step adds.
 */
import { findErrors } from '../questionnaire/Schema';
import {
  getPersonalInformationValidationSchema,
  type PersonalInformation,
  PROHIBITED,
} from './getPersonalInformationValidationSchema';

/**
 * Valid under the default options below. Months count from 0 in Date.UTC, so the birth date is 3
 * May 1990.
 */
const COMPLETE: PersonalInformation = {
  first_name: 'Ann',
  last_name: 'Lee',
  street_name: 'Main Street',
  building_number: '1',
  city: 'Lima',
  date_of_birth: Date.UTC(1990, 4, 3),
  country: 'PER',
  nationality: 'PER',
  country_of_birth: 'PER',
};

const options = {
  requireProofOfIdentity: false,
  hasProofOfIdentity: false,
  exemptedZoneCountries: ['DEU'],
  checkProhibitedRussians: true,
  isTaxInformationStepEnabled: false,
};

const TOO_YOUNG = 'You must be 18 years old to use our services.';
const TOO_OLD = 'You must be younger than 130 years old to use our services.';

beforeEach(() => {
  // Today is 25 December 2026, 3:00 UTC. The early hour matters: someone born on 25 December 2008
  // at 20:00 would still be 17 if hours were compared.
  jest.useFakeTimers({ now: Date.UTC(2026, 11, 25, 3) });
});
afterEach(() => {
  // Restores the real clock, so that the frozen date doesn't leak out of a test.
  jest.useRealTimers();
});

test.each<[string, PersonalInformation, Partial<typeof options>, object]>([
  ['complete answers', {}, {}, {}],
  ['the day of the 18th birthday, given with an evening hour', { date_of_birth: Date.UTC(2008, 11, 25, 20) }, {}, {}],
  ['the day before the 18th birthday', { date_of_birth: Date.UTC(2008, 11, 26) }, {}, { date_of_birth: TOO_YOUNG }],
  ['the 130th birthday', { date_of_birth: Date.UTC(1896, 11, 25) }, {}, { date_of_birth: TOO_OLD }],
  ['the first day of 1970', { date_of_birth: 0 }, {}, {}],
  ['a resident of Belarus from elsewhere', { country: 'BLR' }, {}, { country: PROHIBITED }],
  ['a resident of Belarus from an exempted country', { country: 'BLR', nationality: 'DEU' }, {}, {}],
  ['a Russian abroad', { nationality: 'RUS' }, {}, { nationality: PROHIBITED }],
  ['a Russian in an exempted country', { country: 'DEU', nationality: 'RUS' }, {}, {}],
  ['a verified Russian', { nationality: 'RUS' }, { checkProhibitedRussians: false }, {}],
  [
    'blanks in fields that the tax step requires',
    { place_of_birth: ' ', state: ' ' },
    { isTaxInformationStepEnabled: true },
    { place_of_birth: 'Place of birth is required', state: 'State/Province/County is required' },
  ],
  [
    'a country without states',
    { place_of_birth: 'Lima', state: '', stateNotApplicable: true },
    { isTaxInformationStepEnabled: true },
    {},
  ],
])('%s', (_, answers, circumstances, errors) => {
  // Later spreads win, so a case names only the options and answers in which it differs.
  const schema = getPersonalInformationValidationSchema({ ...options, ...circumstances });
  expect(findErrors(schema, { ...COMPLETE, ...answers })).toEqual(errors);
});
