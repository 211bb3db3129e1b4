/*
 * Feeds small stored records through evaluateAnswers and checks the flags for the steps of the
 * verification. The cases start from two complete sets of answers, one personal and one financial,
 * and take away or change a single thing, so that a flag can be traced to its cause. The real
 * validation schemas run here, so changing a rule in them can fail these cases as well.
 */
import type { IndividualFormRecord } from '../../api-client/types/verification';
import { NO_LISTS, readLists } from '../questionnaire/verificationLists';
import { evaluateAnswers } from './evaluateAnswers';

/**
 * Codes 12 and 99 appear only under source_of_income, and the cases below use them in
 * source_of_funds, which is checked against the same list. Code 12 asks for details, and 99 has a
 * label that the app doesn't know. The empty lists aren't needed by these cases.
 */
const lists = readLists({
  purpose_of_account: [{ code: 1, label: 'investing' }],
  source_of_income: [
    { code: 1, label: 'employment' },
    { code: 12, label: 'other' },
    { code: 99, label: 'unheard of' },
  ],
  estimated_net_worth: [{ code: 1, label: 'less10k' }],
  estimated_annual_income: [{ code: 1, label: 'less10k' }],
  intended_deposit_amount: [{ code: 1, label: 'less10k' }],
  employment_status: [
    { code: 1, label: 'employedFullTime' },
    { code: 2, label: 'selfEmployed' },
    { code: 3, label: 'student' },
  ],
  job_industry: [{ code: 1, label: 'banking' }],
  company_details_investor_experience: [],
  company_details_type_of_business: [],
  investor_classification: [],
  company_details_legal_entity_type: [],
  company_details_account_purpose: [],
  company_details_source_of_funds: [],
  no_tin_reason: [],
});

const PERSONAL: IndividualFormRecord = {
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

/**
 * The numbers are codes from the lists above, apart from the number of trades. Employment status
 * 3, a student, is complete without an employer, whereas the case with status 2 also needs a
 * business name.
 */
const FINANCIAL: IndividualFormRecord = {
  purpose_of_account: 1,
  source_of_funds: [1],
  source_of_income: [1],
  estimated_net_worth: 1,
  estimated_annual_income: 1,
  intended_deposit_amount: 1,
  intended_number_of_trades: 5,
  employment_status: 3,
  job_industry: 1,
};

/**
 * By default the user is at level 0, with the refresh on and the tax step off. A null record is
 * passed on as null, which stands for a user without any stored answers.
 */
const evaluate = (answers: IndividualFormRecord | null, circumstances = {}) =>
  evaluateAnswers(answers && { user_info: answers }, {
    level: 0,
    hasExperienceOverride: false,
    exemptedZoneCountries: [],
    lists,
    isICRefreshEnabled: true,
    isTaxInformationStepEnabled: false,
    ...circumstances,
  });

/**
 * The key is removed and not set to undefined, because missing data is detected with "in", which
 * would still find a key with an undefined value.
 */
const { street_name: _, ...WITHOUT_STREET } = PERSONAL;
const { country: __, ...WITHOUT_COUNTRY } = PERSONAL;

// The investor cases use experience 1 and 2 as sufficient and 3 as insufficient. So with net
// assets above the threshold, experience 3 needs no suitability step, while 1 does. In the last
// case the override lifts the experience step but not the suitability step. An uploaded file
// counts even if it is an empty object.
test.each<[string, IndividualFormRecord | null, object, Partial<ReturnType<typeof evaluate>>]>([
  ['no record yet', null, {}, { isExperienceStepRequired: true, experienceMissingData: false }],
  ['a missing street', WITHOUT_STREET, {}, { personalInfoMissingData: true }],
  ['a missing country, which the exchange fills in', WITHOUT_COUNTRY, {}, { personalInfoMissingData: false }],
  ['a missing street before the first step', WITHOUT_STREET, { level: 'none' }, { personalInfoMissingData: false }],
  ['a finished financial profile', FINANCIAL, {}, { isFinancialProfileComplete: true }],
  ['a profile whose lists have not loaded', FINANCIAL, { lists: NO_LISTS }, { isFinancialProfileComplete: false }],
  [
    'a source that the app has no text for',
    { ...FINANCIAL, source_of_funds: [99] },
    {},
    { isFinancialProfileComplete: false },
  ],
  [
    'another source without details',
    { ...FINANCIAL, source_of_funds: [12] },
    {},
    { isFinancialProfileComplete: false, financialProfileMissingData: true },
  ],
  [
    'a business without a name',
    { ...FINANCIAL, employment_status: 2, employer_address: 'x' },
    {},
    { isFinancialProfileComplete: false, financialProfileMissingData: true },
  ],
  [
    'a required document',
    { ...FINANCIAL, require_evidence_source_of_funds: true },
    {},
    { isFinancialProfileComplete: false, financialProfileMissingData: true },
  ],
  [
    'a required document that was uploaded',
    { ...FINANCIAL, require_evidence_source_of_funds: true, files: { source_of_funds: {} } },
    {},
    { isFinancialProfileComplete: true },
  ],
  [
    'a small investor',
    { annual_income_above_threshold: false, net_assets_above_threshold: false },
    {},
    { experienceMissingData: false, isSuitabilityStepRequired: false },
  ],
  [
    'net assets without a proof',
    { annual_income_above_threshold: false, net_assets_above_threshold: true, investor_experience: 3 },
    {},
    { experienceMissingData: true, isSuitabilityStepRequired: false },
  ],
  [
    'net assets with a proof',
    {
      annual_income_above_threshold: false,
      net_assets_above_threshold: true,
      investor_experience: 3,
      files: { proof_of_net_assets_real_estate: [{}] },
    },
    {},
    { experienceMissingData: false },
  ],
  [
    'answers that the exchange has filled in',
    {
      net_assets_above_threshold: true,
      investor_experience: 1,
      prefilled_zolvant_virtual_assets: true,
      prefilled_investor_product_experience: true,
    },
    {},
    { experienceMissingData: false, isSuitabilityStepRequired: true, suitabilityMissingData: true },
  ],
  [
    'the rule without the refresh, with an override',
    { liquid_assets_above_threshold: true, investor_experience: 2 },
    { isICRefreshEnabled: false, hasExperienceOverride: true },
    { isExperienceStepRequired: false, isSuitabilityStepRequired: true },
  ],
])('%s', (_, answers, circumstances, expected) => {
  // Compares only the flags that a case names, so the others may change unnoticed.
  expect(evaluate(answers, circumstances)).toMatchObject(expected);
});
