/*
 * Decides which answers of the financial profile are lacking or not acceptable. The exported
 * helpers translate codes into conditions, and the form uses them too, so a follow-up question is
 * shown under the same condition that makes it required. Most choices from a list must match a
 * code in the `lists` passed in. The rules for liquid assets and evidence exist only if their
 * option is set.
 */
import type { IndividualFormRecord } from '../../api-client/types/verification';
import { isAnswered, type Schema, unless } from '../questionnaire/Schema';
import { isOneOf, type VerificationLists } from '../questionnaire/verificationLists';

export type FinancialProfile = Pick<
  IndividualFormRecord,
  | 'purpose_of_account'
  | 'source_of_funds'
  | 'source_of_funds_details'
  | 'estimated_net_worth'
  | 'source_of_income'
  | 'source_of_income_details'
  | 'estimated_annual_income'
  | 'liquid_assets_above_threshold'
  | 'intended_number_of_trades'
  | 'intended_deposit_amount'
  | 'employment_status'
  | 'company_owner'
  | 'employer_name'
  | 'employer_address'
  | 'job_industry'
>;

type Options = {
  requireEmploymentStatus: boolean;
  hasEmploymentStatus: boolean;
  requireSourceOfFunds: boolean;
  hasSourceOfFunds: boolean;
  requireSourceOfWealth: boolean;
  hasSourceOfWealth: boolean;
  requireLiquidAssetsAboveThreshold: boolean;
  lists: VerificationLists;
};

/**
 * This one code marks the other source in both the funds and the income answers, so the two lists
 * have to agree on it.
 */
const OTHER_SOURCE = 12;
const OWN_BUSINESS = 2;
/**
 * Must not contain the code for an own business: the rules below treat the two cases as exclusive.
 */
const EMPLOYED = [1, 6];

/**
 * A missing list counts as having no other source, so no details are demanded for it.
 */
export const hasOtherSource = (sources: readonly number[] | undefined): boolean =>
  sources?.includes(OTHER_SOURCE) ?? false;
export const isOwnBusiness = ({ employment_status: status }: FinancialProfile): boolean => status === OWN_BUSINESS;
export const isEmployed = ({ employment_status: status }: FinancialProfile): boolean =>
  status !== undefined && EMPLOYED.includes(status);

export function getValidationSchemaStep2(options: Options): Schema<FinancialProfile> {
  const { lists } = options;
  return {
    // Status 2 without a name gets the message about the business, status 1 the one about the
    // employer, and status 3 passes. The first branch is needed because `isEmployed` is false for
    // status 2, which would otherwise pass without a name.
    employer_name: (answers) =>
      isOwnBusiness(answers)
        ? unless(answers.employer_name, 'accountScreen.verification.required.businessName')
        : unless(!isEmployed(answers) || answers.employer_name, 'accountScreen.verification.required.employerName'),
    employer_address: (answers) =>
      isOwnBusiness(answers)
        ? unless(answers.employer_address, 'accountScreen.verification.required.businessAddress')
        : unless(
            !isEmployed(answers) || answers.employer_address,
            'accountScreen.verification.required.employerAddress',
          ),
    // Only employed users must say whether they own the company. Status 2 already implies it, and
    // the form doesn't ask then.
    company_owner: (answers) =>
      unless(
        !isEmployed(answers) || isAnswered(answers.company_owner),
        'accountScreen.verification.required.companyOwner',
      ),
    // The check for an answer comes first, so a missing number gets the "required" message. The
    // minimum is tested only if that check reports nothing: 0 fails it and 1 passes.
    intended_number_of_trades: ({ intended_number_of_trades: trades }) =>
      unless(isAnswered(trades), 'accountScreen.verification.required.intendedNumberOfTrades') ??
      unless(Number(trades) > 0, 'accountScreen.verification.minValue.intendedNumberOfTrades'),
    // The amount may be left open, but a given one must be in the list.
    intended_deposit_amount: ({ intended_deposit_amount: amount }) =>
      unless(
        !isAnswered(amount) || isOneOf(lists.amountTradeList, amount),
        'accountScreen.verification.required.intendedDepositAmount',
      ),
    ...(options.requireLiquidAssetsAboveThreshold && {
      liquid_assets_above_threshold: (answers) =>
        unless(
          isAnswered(answers.liquid_assets_above_threshold),
          'accountScreen.verification.required.liquidAssetsAboveThreshold',
        ),
    }),
    // An undefined list passes, while an empty one fails. A single code that is not in the list
    // fails the whole answer, even if the others are valid.
    source_of_funds: ({ source_of_funds: sources }) =>
      unless(
        !sources || (sources.length > 0 && sources.every((source) => isOneOf(lists.fundsSourcesList, source))),
        'accountScreen.verification.required.sourceOfFunds',
      ),
    source_of_funds_details: (answers) =>
      unless(
        !hasOtherSource(answers.source_of_funds) || answers.source_of_funds_details,
        'accountScreen.verification.required.sourceOfFundsDetails',
      ),
    // Follows the same logic as the funds, but checks against the wealth list and reports a
    // message about wealth.
    source_of_income: ({ source_of_income: sources }) =>
      unless(
        !sources || (sources.length > 0 && sources.every((source) => isOneOf(lists.wealthSourceList, source))),
        'accountScreen.verification.required.sourceOfWealth',
      ),
    source_of_income_details: (answers) =>
      unless(
        !hasOtherSource(answers.source_of_income) || answers.source_of_income_details,
        'accountScreen.verification.required.sourceOfWealthDetails',
      ),
    ...(options.requireSourceOfFunds && {
      // The evidence rules ignore the answers and depend on flags fixed when the schema is built,
      // so they need a new schema after an upload.
      evidence_source_of_funds: () =>
        unless(options.hasSourceOfFunds, 'accountScreen.verification.required.sourceOfFundsEvidence'),
    }),
    ...(options.requireSourceOfWealth && {
      evidence_source_of_wealth: () =>
        unless(options.hasSourceOfWealth, 'accountScreen.verification.required.sourceOfWealthEvidence'),
    }),
    ...(options.requireEmploymentStatus && {
      evidence_employment_status: () =>
        unless(options.hasEmploymentStatus, 'accountScreen.verification.required.employmentStatusEvidence'),
    }),
    // Unlike the deposit amount, this rule makes no exception for an open answer, and neither do
    // the four after it.
    purpose_of_account: (answers) =>
      unless(
        isOneOf(lists.purposesList, answers.purpose_of_account),
        'accountScreen.verification.required.purposeOfAccount',
      ),
    estimated_net_worth: (answers) =>
      unless(
        isOneOf(lists.netWorthList, answers.estimated_net_worth),
        'accountScreen.verification.required.estimatedNetWorth',
      ),
    estimated_annual_income: (answers) =>
      unless(
        isOneOf(lists.annualIncomeList, answers.estimated_annual_income),
        'accountScreen.verification.required.estimatedAnnualIncome',
      ),
    employment_status: (answers) =>
      unless(
        isOneOf(lists.employmentStatusList, answers.employment_status),
        'accountScreen.verification.required.employmentStatus',
      ),
    job_industry: (answers) =>
      unless(isOneOf(lists.jobIndustryList, answers.job_industry), 'accountScreen.verification.required.jobIndustry'),
  };
}
