import type { IndividualFormRecord } from '../../api-client/types/verification.ts';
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

const OTHER_SOURCE = 12;
const OWN_BUSINESS = 2;
const EMPLOYED = [1, 6];

export const hasOtherSource = (sources: readonly number[] | undefined): boolean =>
  sources?.includes(OTHER_SOURCE) ?? false;
export const isOwnBusiness = ({ employment_status: status }: FinancialProfile): boolean => status === OWN_BUSINESS;
export const isEmployed = ({ employment_status: status }: FinancialProfile): boolean =>
  status !== undefined && EMPLOYED.includes(status);

export function getValidationSchemaStep2(options: Options): Schema<FinancialProfile> {
  const { lists } = options;
  return {
    employer_name: (one) =>
      isOwnBusiness(one)
        ? unless(one.employer_name, 'accountScreen.verification.required.businessName')
        : unless(!isEmployed(one) || one.employer_name, 'accountScreen.verification.required.employerName'),
    employer_address: (one) =>
      isOwnBusiness(one)
        ? unless(one.employer_address, 'accountScreen.verification.required.businessAddress')
        : unless(!isEmployed(one) || one.employer_address, 'accountScreen.verification.required.employerAddress'),
    company_owner: (one) =>
      unless(!isEmployed(one) || isAnswered(one.company_owner), 'accountScreen.verification.required.companyOwner'),
    intended_number_of_trades: ({ intended_number_of_trades: trades }) =>
      unless(isAnswered(trades), 'accountScreen.verification.required.intendedNumberOfTrades') ??
      unless(Number(trades) > 0, 'accountScreen.verification.minValue.intendedNumberOfTrades'),
    intended_deposit_amount: ({ intended_deposit_amount: amount }) =>
      unless(
        !isAnswered(amount) || isOneOf(lists.amountTradeList, amount),
        'accountScreen.verification.required.intendedDepositAmount',
      ),
    ...(options.requireLiquidAssetsAboveThreshold && {
      liquid_assets_above_threshold: (one) =>
        unless(
          isAnswered(one.liquid_assets_above_threshold),
          'accountScreen.verification.required.liquidAssetsAboveThreshold',
        ),
    }),
    source_of_funds: ({ source_of_funds: sources }) =>
      unless(
        !sources || (sources.length > 0 && sources.every((source) => isOneOf(lists.fundsSourcesList, source))),
        'accountScreen.verification.required.sourceOfFunds',
      ),
    source_of_funds_details: (one) =>
      unless(
        !hasOtherSource(one.source_of_funds) || one.source_of_funds_details,
        'accountScreen.verification.required.sourceOfFundsDetails',
      ),
    source_of_income: ({ source_of_income: sources }) =>
      unless(
        !sources || (sources.length > 0 && sources.every((source) => isOneOf(lists.wealthSourceList, source))),
        'accountScreen.verification.required.sourceOfWealth',
      ),
    source_of_income_details: (one) =>
      unless(
        !hasOtherSource(one.source_of_income) || one.source_of_income_details,
        'accountScreen.verification.required.sourceOfWealthDetails',
      ),
    ...(options.requireSourceOfFunds && {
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
    purpose_of_account: (one) =>
      unless(
        isOneOf(lists.purposesList, one.purpose_of_account),
        'accountScreen.verification.required.purposeOfAccount',
      ),
    estimated_net_worth: (one) =>
      unless(
        isOneOf(lists.netWorthList, one.estimated_net_worth),
        'accountScreen.verification.required.estimatedNetWorth',
      ),
    estimated_annual_income: (one) =>
      unless(
        isOneOf(lists.annualIncomeList, one.estimated_annual_income),
        'accountScreen.verification.required.estimatedAnnualIncome',
      ),
    employment_status: (one) =>
      unless(
        isOneOf(lists.employmentStatusList, one.employment_status),
        'accountScreen.verification.required.employmentStatus',
      ),
    job_industry: (one) =>
      unless(isOneOf(lists.jobIndustryList, one.job_industry), 'accountScreen.verification.required.jobIndustry'),
  };
}
