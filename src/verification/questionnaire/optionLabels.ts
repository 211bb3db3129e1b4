/*
 * Maps the exchange's keys for answers to the texts that the user reads. Most tables come from
 * translated, which looks up one message for each key; the tables of amounts add fixed texts in
 * USD. They are built by functions rather than held as constants, so that t runs at the time of
 * the call and not when the module loads. A key that has no text here makes replaceLabelsWithText
 * drop its option from the list.
 */
import type { MessageId } from '../../i18n/messages/en';
import { t } from '../../i18n/translate';

/** The text of each answer, by the exchange's key for it. */
export type LabelTable = { readonly [key in string]?: string };

/**
 * Takes the part of each message id after the prefix: 'SourceOfFundsSelect.gift' gives 'gift' for
 * the prefix 'SourceOfFundsSelect', and ids with another prefix give never. A key without a
 * message therefore doesn't compile. Id is a type parameter because a conditional type checks the
 * members of a union one by one only for a bare parameter.
 */
type KeyOf<Prefix extends string, Id = MessageId> = Id extends `${Prefix}.${infer Key}` ? Key : never;

/**
 * The cast holds because KeyOf admits only keys whose id, joined again with the prefix, is a
 * MessageId.
 */
const translated = <Prefix extends string>(prefix: Prefix, keys: readonly KeyOf<Prefix>[]): LabelTable =>
  Object.fromEntries(keys.map((key) => [key, t(`${prefix}.${key}` as MessageId)]));

export const getPurposeOfAccountMap = () =>
  translated('AccountPurposeSelect', ['investing', 'trading', 'hedging', 'holding']);

/** For the sources of funds and of wealth. */
export const getSourceOfIncomeMap = () =>
  translated('SourceOfFundsSelect', [
    'employment',
    'savings',
    'propertySale',
    'sharesInvesting',
    'loan',
    'companySale',
    'companyProfits',
    'inheritance',
    'gift',
    'lifePolicy',
    'cryptoAssets',
    'pensionOrSocialBenefits',
    'other',
  ]);

/** For net worth and income. The exchange decides which of these ranges it offers. */
export const getEstimatedNetWorthMap = (): LabelTable => ({
  ...translated('NetWorthSelect', ['less15k', '15-30k', '30-50k', '50-150k', 'moreThan150k', 'less10k', '10-30k']),
  less5k: '< 5,000 USD',
  '5-50k': '5,000 - 50,000 USD',
});

/**
 * Has the same keys as the net worth table but words most of them differently: moreThan150k is '>
 * 150,000 USD' here and a translated message there. Only less15k and 15-30k share their messages
 * with that table, so a change to those two shows in both.
 */
export const getIntendedDepositAmountMap = (): LabelTable => ({
  ...translated('NetWorthSelect', ['less15k', '15-30k']),
  less5k: '< 5,000 USD',
  '5-50k': '5,000 - 50,000 USD',
  '50-150k': '50,000 - 150,000 USD',
  moreThan150k: '> 150,000 USD',
  less10k: '< 10,000 USD',
  '10-30k': '10,000 - 30,000 USD',
  '30-50k': '30,000 - 50,000 USD',
});

export const getEmploymentStatusMap = () =>
  translated('EmploymentStatusSelect', [
    'employedFullTime',
    'employedPartTime',
    'selfEmployed',
    'independentTrader',
    'retiredPensioner',
    'student',
    'unemployed',
  ]);

/**
 * The order of the keys doesn't reach the user, since the options are shown in the order in which
 * the exchange sends them.
 */
export const getJobIndustryMap = () =>
  translated('JobIndustrySelect', [
    'accountancy',
    'agriculture',
    'armedForces',
    'artMarkets',
    'banking',
    'cannabis',
    'catering',
    'charityNonProfit',
    'constructionExtraction',
    'creative',
    'education',
    'emergencyServices',
    'engineering',
    'financialServices',
    'gambling',
    'government',
    'healthMedicine',
    'hr',
    'technology',
    'legalIndustry',
    'leisure',
    'logistics',
    'manufacturing',
    'marketing',
    'pharmaceutical',
    'property',
    'publicSector',
    'retail',
    'highValueSales',
    'shipping',
    'socialCare',
    'telecommunication',
    'tobacco',
    'civilAviationRoadsRailways',
    'utilities',
    'virtualAssets',
  ]);

export const getCompanyDetailsInvestorExperienceMap = () =>
  translated('accountScreen.verification.corporateAccount.investorExperience', [
    'product',
    'professional',
    'noExperience',
  ]);

export const getCompanyDetailsTypeOfBusinessMap = () =>
  translated('accountScreen.verification.corporateAccount.typeOfBusiness', [
    'assetManager',
    'broker',
    'hedgeFund',
    'hftArbitrage',
    'marketMaker',
    'miner',
    'primeBroker',
    'vasp',
    'other',
  ]);

export const getInvestorClassificationMap = () =>
  translated('accountScreen.investorClassification', ['retailInvestor', 'qualifiedInvestor', 'institutionalInvestor']);

/**
 * 'corporation' has its message under another prefix, so a second table is merged in. If both had
 * the same key, the later one would win.
 */
export const getCompanyDetailsLegalEntityTypeMap = (): LabelTable => ({
  ...translated('accountScreen.verification.corporateAccount.legalEntityType', [
    'trust',
    'spc',
    'foundation',
    'unregulatedFund',
    'limitedLiabilityCompany',
    'proprietary',
    'exemptedLimitedCompany',
    'regulatedFund',
    'limitedLiabilityPartnership',
    'privateLimitedCompany',
    'companyLimitedByShares',
    'decentralizedAutonomousOrganization',
    'other',
  ]),
  ...translated('accountScreen.common', ['corporation']),
});

export const getCompanyDetailsPurposeOfAccountMap = () =>
  translated('accountScreen.verification.corporateAccount.purposeOfAccount', [
    'tradingForOwnAccount',
    'tradingForClientsAccount',
    'hedging',
    'investing',
    'longTermHolding',
  ]);

/**
 * 'loan' and 'other' are also keys of getSourceOfIncomeMap, but have their own messages here, so
 * the two texts can differ.
 */
export const getCompanyDetailsSourceOfFundsMap = () =>
  translated('accountScreen.verification.corporateAccount.sourceOfFunds', [
    'founders',
    'earlyInvestors',
    'clientFunds',
    'profit',
    'loan',
    'other',
  ]);

export const getNoTinReasonMap = () =>
  translated('accountScreen.verification.noTinReason', [
    'countryDoesNotIssueTins',
    'appliedButNotReceived',
    'applicationRejected',
    'countryDoesNotRequireTin',
  ]);
