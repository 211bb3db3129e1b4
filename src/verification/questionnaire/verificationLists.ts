/*
 * Turns the exchange's record of enums into the lists of options that the questionnaire offers.
 * SOURCES ties each list to its key in that record and to its table of texts, and toLists goes
 * through it, so that NO_LISTS and the result of readLists have the same lists. An entry added to
 * SOURCES thus reaches the type and both values.
 */
import type { KycEnumEntry, KycEnumsRecord } from '../../api-client/types/verification';
import * as labels from './optionLabels';

/** An option of a list. */
export type KycListOption = { value: number; label: string };

/** For each list, the exchange's name and the texts of its options. */
const SOURCES = {
  purposesList: ['purpose_of_account', labels.getPurposeOfAccountMap],
  fundsSourcesList: ['source_of_income', labels.getSourceOfIncomeMap],
  netWorthList: ['estimated_net_worth', labels.getEstimatedNetWorthMap],
  wealthSourceList: ['source_of_income', labels.getSourceOfIncomeMap],
  annualIncomeList: ['estimated_annual_income', labels.getEstimatedNetWorthMap],
  amountTradeList: ['intended_deposit_amount', labels.getIntendedDepositAmountMap],
  employmentStatusList: ['employment_status', labels.getEmploymentStatusMap],
  jobIndustryList: ['job_industry', labels.getJobIndustryMap],
  sourceOfFundsList: ['company_details_source_of_funds', labels.getCompanyDetailsSourceOfFundsMap],
  depositAmountList: ['intended_deposit_amount', labels.getIntendedDepositAmountMap],
  investorClassification: ['investor_classification', labels.getInvestorClassificationMap],
  legalEntityTypeList: ['company_details_legal_entity_type', labels.getCompanyDetailsLegalEntityTypeMap],
  purposesListCorporate: ['company_details_account_purpose', labels.getCompanyDetailsPurposeOfAccountMap],
  investorExperienceList: ['company_details_investor_experience', labels.getCompanyDetailsInvestorExperienceMap],
  businessTypeList: ['company_details_type_of_business', labels.getCompanyDetailsTypeOfBusinessMap],
  noTinReasonList: ['no_tin_reason', labels.getNoTinReasonMap],
} as const;

type ListName = keyof typeof SOURCES;

export type VerificationLists = Readonly<Record<ListName, readonly KycListOption[]>>;

/** The options of a list in the exchange's order, without those that the app has no text for. */
export function replaceLabelsWithText(
  entries: readonly KycEnumEntry[] | undefined,
  texts: labels.LabelTable,
): KycListOption[] {
  // A missing list is logged and left empty rather than thrown, so the other lists stay usable.
  if (!entries) {
    console.error('Enum not loaded from the server');
    return [];
  }
  // Object.hasOwn keeps a label such as 'constructor' from matching an inherited property. An
  // option with an empty text is dropped too.
  return entries.flatMap(({ code, label }) => {
    const text = Object.hasOwn(texts, label) ? texts[label] : undefined;
    return text ? [{ value: code, label: text }] : [];
  });
}

function toLists(toOptions: (name: ListName) => KycListOption[]): VerificationLists {
  const lists = {} as Record<ListName, KycListOption[]>;
  for (const name of Object.keys(SOURCES) as ListName[]) lists[name] = toOptions(name);
  return lists;
}

/**
 * One shared object, so that the lists keep their identity between renders while loading and don't
 * trigger memoized work.
 */
export const NO_LISTS = toLists(() => []);

export const readLists = (enums: KycEnumsRecord): VerificationLists =>
  toLists((name) => {
    // The texts are fetched at each reading, and lists already read keep theirs.
    const [key, getLabels] = SOURCES[name];
    return replaceLabelsWithText(enums[key], getLabels());
  });

/**
 * False for an undefined code and for an empty list, so no answer passes before the lists have
 * loaded.
 */
export const isOneOf = (list: readonly KycListOption[], code: number | undefined): boolean =>
  list.some(({ value }) => value === code);
