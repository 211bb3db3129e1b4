/*
 * Builds the rules for the investor classification, each of which reads the whole set of answers
 * because the questions depend on each other. Experience and its proofs are demanded only once
 * income or net assets are above the threshold. Net assets and their proofs are demanded only
 * while income is not above it.
 */
import { isAnswered, type Schema, unless } from '../questionnaire/Schema';
import { PRODUCT_EXPERIENCE_CODE, PROFESSIONAL_EXPERIENCE_CODE } from './getValidationSchemaExperience';
import type { InvestorClassificationData } from './parseInvestorClassificationData';

type Options = { isNetAssetsPrefilled: boolean; isProductExperiencePrefilled: boolean };

/**
 * Anything but an array, such as an absent proof, counts as zero documents.
 */
const count = (proofs: unknown): number => (Array.isArray(proofs) ? proofs.length : 0);

/** Skips the questions that the exchange has answered itself. */
export function getValidationSchemaClassification({
  isNetAssetsPrefilled,
  isProductExperiencePrefilled,
}: Options): Schema<InvestorClassificationData> {
  // An unanswered question counts as not above, so the experience rules pass until one of the two
  // gets a yes.
  const isAbove = (answers: InvestorClassificationData) =>
    answers.annual_income_above_threshold || answers.net_assets_above_threshold;

  // Spreading `false` adds no keys, so a prefilled group has no rules at all.
  return {
    ...(!isProductExperiencePrefilled && {
      investor_experience: (answers) =>
        unless(
          !isAbove(answers) || isAnswered(answers.investor_experience),
          'accountScreen.verification.required.investorExperience',
        ),
      proof_of_product_experience: (answers) =>
        unless(
          !isAbove(answers) ||
            answers.investor_experience !== PRODUCT_EXPERIENCE_CODE ||
            isAnswered(answers.proof_of_product_experience),
          'accountScreen.verification.required.proofOfProductExperience',
        ),
      proof_of_professional_experience: (answers) =>
        unless(
          !isAbove(answers) ||
            answers.investor_experience !== PROFESSIONAL_EXPERIENCE_CODE ||
            isAnswered(answers.proof_of_professional_experience),
          'accountScreen.verification.required.proofOfProfessionalExperience',
        ),
    }),
    ...(!isNetAssetsPrefilled && {
      annual_income_above_threshold: (answers) =>
        unless(
          isAnswered(answers.annual_income_above_threshold),
          'accountScreen.verification.required.annualIncomeAboveThreshold',
        ),
      // A yes on income settles the matter, so this answer may then stay open.
      net_assets_above_threshold: (answers) =>
        unless(
          answers.annual_income_above_threshold || isAnswered(answers.net_assets_above_threshold),
          'accountScreen.verification.required.netAssetsAboveThreshold',
        ),
      proof_of_annual_income: (answers) =>
        unless(
          !answers.annual_income_above_threshold || count(answers.proof_of_annual_income),
          'accountScreen.verification.required.proofOfAnnualIncome',
        ),
      // One rule covers four lists of documents, so its key is not the name of an answer. A single
      // cash document gives 1 + 0 + 0 + 0 = 1 and passes, while a sum of 0 fails.
      netAssetsProof: (answers) =>
        unless(
          answers.annual_income_above_threshold ||
            !answers.net_assets_above_threshold ||
            count(answers.proof_of_net_assets_cash) +
              count(answers.proof_of_net_assets_financial_instruments) +
              count(answers.proof_of_net_assets_virtual_assets) +
              count(answers.proof_of_net_assets_real_estate),
          'accountScreen.verification.required.netAssetsProof',
        ),
    }),
  };
}
