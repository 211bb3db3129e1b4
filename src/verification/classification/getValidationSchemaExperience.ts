/*
 * Builds the rules for the experience step. The experience code is checked against the list passed
 * in, but documents are judged only by flags fixed when the schema is built, so a new upload needs
 * a new schema.
 */
import type { IndividualFormRecord } from '../../api-client/types/verification';
import { type Schema, unless } from '../questionnaire/Schema';
import { isOneOf, type VerificationLists } from '../questionnaire/verificationLists';

/** The values of `investor_experience` that count as experience. */
export const PRODUCT_EXPERIENCE_CODE = 1;
/**
 * The classification schema compares with both codes too, so changing one shifts which proof is
 * demanded there as well.
 */
export const PROFESSIONAL_EXPERIENCE_CODE = 2;

type Options = {
  proofOfLiquidAssetsProvided: boolean;
  proofOfProductExperienceProvided: boolean;
  proofOfProfessionalExperienceProvided: boolean;
  lists: VerificationLists;
};

/** The experience step without the investor classification refresh. */
export const getValidationSchemaExperience = ({
  proofOfLiquidAssetsProvided,
  proofOfProductExperienceProvided,
  proofOfProfessionalExperienceProvided,
  lists,
}: Options): Schema<Pick<IndividualFormRecord, 'investor_experience'>> => ({
  investor_experience: ({ investor_experience: code }) =>
    unless(isOneOf(lists.investorExperienceList, code), 'accountScreen.verification.required.investorExperience'),
  // Reads no answers: this proof is due whatever the experience code is, unlike the two below.
  proof_of_liquid_assets: () =>
    unless(proofOfLiquidAssetsProvided, 'accountScreen.verification.required.proofOfLiquidAssets'),
  // Code 1 needs this proof, while code 2 passes here and is held to the next rule.
  proof_of_product_experience: ({ investor_experience: code }) =>
    unless(
      code !== PRODUCT_EXPERIENCE_CODE || proofOfProductExperienceProvided,
      'accountScreen.verification.required.proofOfProductExperience',
    ),
  proof_of_professional_experience: ({ investor_experience: code }) =>
    unless(
      code !== PROFESSIONAL_EXPERIENCE_CODE || proofOfProfessionalExperienceProvided,
      'accountScreen.verification.required.proofOfProfessionalExperience',
    ),
});
