import { isAnswered, type Schema, unless } from '../questionnaire/Schema';
import { PRODUCT_EXPERIENCE_CODE, PROFESSIONAL_EXPERIENCE_CODE } from './getValidationSchemaExperience';
import type { InvestorClassificationData } from './parseInvestorClassificationData';

type Options = { isNetAssetsPrefilled: boolean; isProductExperiencePrefilled: boolean };

const count = (proofs: unknown): number => (Array.isArray(proofs) ? proofs.length : 0);

/** Skips the questions that the exchange has answered itself. */
export function getValidationSchemaClassification({
  isNetAssetsPrefilled,
  isProductExperiencePrefilled,
}: Options): Schema<InvestorClassificationData> {
  const isAbove = (one: InvestorClassificationData) =>
    one.annual_income_above_threshold || one.net_assets_above_threshold;

  return {
    ...(!isProductExperiencePrefilled && {
      investor_experience: (one) =>
        unless(
          !isAbove(one) || isAnswered(one.investor_experience),
          'accountScreen.verification.required.investorExperience',
        ),
      proof_of_product_experience: (one) =>
        unless(
          !isAbove(one) ||
            one.investor_experience !== PRODUCT_EXPERIENCE_CODE ||
            isAnswered(one.proof_of_product_experience),
          'accountScreen.verification.required.proofOfProductExperience',
        ),
      proof_of_professional_experience: (one) =>
        unless(
          !isAbove(one) ||
            one.investor_experience !== PROFESSIONAL_EXPERIENCE_CODE ||
            isAnswered(one.proof_of_professional_experience),
          'accountScreen.verification.required.proofOfProfessionalExperience',
        ),
    }),
    ...(!isNetAssetsPrefilled && {
      annual_income_above_threshold: (one) =>
        unless(
          isAnswered(one.annual_income_above_threshold),
          'accountScreen.verification.required.annualIncomeAboveThreshold',
        ),
      net_assets_above_threshold: (one) =>
        unless(
          one.annual_income_above_threshold || isAnswered(one.net_assets_above_threshold),
          'accountScreen.verification.required.netAssetsAboveThreshold',
        ),
      proof_of_annual_income: (one) =>
        unless(
          !one.annual_income_above_threshold || count(one.proof_of_annual_income),
          'accountScreen.verification.required.proofOfAnnualIncome',
        ),
      netAssetsProof: (one) =>
        unless(
          one.annual_income_above_threshold ||
            !one.net_assets_above_threshold ||
            count(one.proof_of_net_assets_cash) +
              count(one.proof_of_net_assets_financial_instruments) +
              count(one.proof_of_net_assets_virtual_assets) +
              count(one.proof_of_net_assets_real_estate),
          'accountScreen.verification.required.netAssetsProof',
        ),
    }),
  };
}
