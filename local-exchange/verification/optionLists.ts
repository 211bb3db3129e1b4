/*
 * Builds the coded answer options of the questionnaires from strings of labels, and holds a set of
 * three-letter country codes in the form that the answers use, such as 'NLD'.
 */
import type { KycEnumEntry, KycEnumsRecord } from '../../src/api-client/types/verification.ts';

/**
 * The code is the label's position, counted from 1: in 'investing trading hedging holding',
 * 'trading' gets 2. Inserting, removing or reordering labels therefore changes the meaning of
 * codes already stored in answers, so new labels belong at the end. DEMO_ANSWERS depends on this
 * with `job_industry` 19, which is 'technology', and so does RETAIL_INVESTOR, which needs
 * 'retailInvestor' to stay first. A label can't contain a space, and a double space would create
 * an empty label that uses up a code.
 */
const list = (labels: string): KycEnumEntry[] => labels.split(' ').map((label, index) => ({ code: index + 1, label }));

/** Answer options of the questionnaires. The app has some of the codes built in. */
export const OPTION_LISTS: KycEnumsRecord = {
  purpose_of_account: list('investing trading hedging holding'),
  source_of_income: list(
    'employment savings propertySale sharesInvesting loan companySale companyProfits inheritance gift lifePolicy cryptoAssets other pensionOrSocialBenefits',
  ),
  estimated_net_worth: list('less10k 10-30k 30-50k 50-150k moreThan150k'),
  estimated_annual_income: list('less15k 15-30k 30-50k 50-150k moreThan150k'),
  intended_deposit_amount: list('less5k 5-50k 50-150k moreThan150k'),
  employment_status: list(
    'employedFullTime selfEmployed retiredPensioner student unemployed employedPartTime independentTrader',
  ),
  job_industry: list(
    'accountancy agriculture armedForces artMarkets banking cannabis catering charityNonProfit constructionExtraction creative education emergencyServices engineering financialServices gambling government healthMedicine hr technology legalIndustry leisure logistics manufacturing marketing pharmaceutical property publicSector retail highValueSales shipping socialCare telecommunication tobacco civilAviationRoadsRailways utilities virtualAssets',
  ),
  investor_classification: list('retailInvestor qualifiedInvestor institutionalInvestor'),
  company_details_investor_experience: list('product professional noExperience'),
  company_details_type_of_business: list(
    'assetManager broker hedgeFund hftArbitrage marketMaker miner primeBroker vasp other',
  ),
  company_details_legal_entity_type: list(
    'trust spc foundation unregulatedFund limitedLiabilityCompany proprietary corporation exemptedLimitedCompany regulatedFund limitedLiabilityPartnership privateLimitedCompany companyLimitedByShares decentralizedAutonomousOrganization other',
  ),
  company_details_account_purpose: list(
    'tradingForOwnAccount tradingForClientsAccount hedging investing longTermHolding',
  ),
  company_details_source_of_funds: list('founders earlyInvestors clientFunds profit loan other'),
  no_tin_reason: list('countryDoesNotIssueTins appliedButNotReceived applicationRejected countryDoesNotRequireTin'),
};

/** Countries whose residents or citizens are exempt from the restrictions for Russia and Belarus. */
export const EXEMPTED_COUNTRIES =
  'AUT BEL BGR CHE CYP CZE DEU DNK ESP EST FIN FRA GRC HRV HUN IRL ISL ITA LIE LTU LUX LVA MLT NLD NOR POL PRT ROU SVK SVN SWE'.split(
    ' ',
  );
