/*
 * Derives from the stored answers which steps of the verification the user still has to deal with.
 * It first decides which steps are required, then builds the same kind of schemas that validate
 * the forms and runs the stored answers through them. The flag isICRefreshEnabled switches between
 * two sets of rules for investors, which differ in the thresholds, the schema and the proofs they
 * look at. The function only reads its arguments, so callers have to evaluate again when the
 * answers, lists or level change.
 */
import type { IndividualFormRecord, VerificationIndividualRecord } from '../../api-client/types/verification';
import { getValidationSchemaClassification } from '../classification/getValidationSchemaClassification';
import {
  getValidationSchemaExperience,
  PRODUCT_EXPERIENCE_CODE,
  PROFESSIONAL_EXPERIENCE_CODE,
} from '../classification/getValidationSchemaExperience';
import { getValidationSchemaSuitability } from '../classification/getValidationSchemaSuitability';
import { parseInvestorClassificationData } from '../classification/parseInvestorClassificationData';
import { getValidationSchemaStep2 } from '../financial/getValidationSchemaStep2';
import { getPersonalInformationValidationSchema } from '../personal/getPersonalInformationValidationSchema';
import { isValid, type Schema } from '../questionnaire/Schema';
import type { VerificationLists } from '../questionnaire/verificationLists';

type Circumstances = {
  /**
   * "none" stands apart from level 0: with it, gaps in the personal information aren't reported.
   */
  level: number | 'none';
  hasExperienceOverride: boolean;
  /** Undefined until they have loaded. */
  exemptedZoneCountries: readonly string[] | undefined;
  lists: VerificationLists;
  isICRefreshEnabled: boolean;
  isTaxInformationStepEnabled: boolean;
};

/** Whether invalid answers lack a field that the user has never been asked for. */
function isMissingData<Answers extends object>(schema: Schema<Answers>, answers: Answers): boolean {
  // Looks for the key and not the value, so a stored null counts as asked. Without a street_name
  // key the result is true. Without a country alone it is false, although the answers are invalid,
  // as that field is left out of the search.
  return !isValid(schema, answers) && Object.keys(schema).some((field) => field !== 'country' && !(field in answers));
}

/** Which steps of the verification are required, complete or missing data, according to the stored answers. */
export function evaluateAnswers(record: VerificationIndividualRecord | null, circumstances: Circumstances) {
  const { level, hasExperienceOverride, lists, isICRefreshEnabled, isTaxInformationStepEnabled } = circumstances;
  const answers: IndividualFormRecord = record?.user_info ?? {};
  const files = answers.files ?? {};
  const has = (document: string) => Boolean(files[document]);

  // Compares the code of the answer, with 0 standing in for a missing one.
  const userHasExperience = [PRODUCT_EXPERIENCE_CODE, PROFESSIONAL_EXPERIENCE_CODE].includes(
    answers.investor_experience ?? 0,
  );
  const hasLiquidAssets = Boolean(answers.liquid_assets_above_threshold);
  // With the refresh, everyone has to take this step, and neither the liquid assets nor the
  // override matters.
  const isExperienceStepRequired = isICRefreshEnabled || (hasLiquidAssets && !hasExperienceOverride);
  // Needs both experience and wealth. The override plays no part here, so a user with one can skip
  // the experience step and still need this one.
  const isSuitabilityStepRequired =
    userHasExperience &&
    (isICRefreshEnabled
      ? Boolean(answers.annual_income_above_threshold || answers.net_assets_above_threshold)
      : hasLiquidAssets);
  const required = { userHasExperience, isExperienceStepRequired, isSuitabilityStepRequired };
  // Without stored answers nothing is reported as missing, since the user hasn't begun. The
  // required steps are still returned, and with the refresh this includes the experience step.
  if (!record?.user_info) {
    return {
      ...required,
      isFinancialProfileComplete: false,
      personalInfoMissingData: false,
      financialProfileMissingData: false,
      experienceMissingData: false,
      suitabilityMissingData: false,
    };
  }

  // Unlike on the form, the proof of identity is a rule here, so a requested document that hasn't
  // been uploaded makes the answers invalid.
  const personalInformation = getPersonalInformationValidationSchema({
    requireProofOfIdentity: Boolean(answers.require_edd_proof_of_identity),
    hasProofOfIdentity: has('edd_proof_of_identity'),
    exemptedZoneCountries: circumstances.exemptedZoneCountries,
    checkProhibitedRussians: level !== 1,
    isTaxInformationStepEnabled,
  });
  // Each document has a pair of options: whether it was requested and whether it is there. The
  // question about liquid assets belongs to the rules without the refresh, the only ones that use
  // its answer.
  const financialProfile = getValidationSchemaStep2({
    requireEmploymentStatus: Boolean(answers.require_evidence_employment_status),
    hasEmploymentStatus: has('employment_status'),
    requireSourceOfFunds: Boolean(answers.require_evidence_source_of_funds),
    hasSourceOfFunds: has('source_of_funds'),
    requireSourceOfWealth: Boolean(answers.require_evidence_source_of_wealth),
    hasSourceOfWealth: has('source_of_wealth'),
    requireLiquidAssetsAboveThreshold: !isICRefreshEnabled,
    lists,
  });
  // The schema with the refresh checks data parsed from the whole record, the other one the stored
  // answers themselves, so schema and data must be switched together.
  const isExperienceKnown = isICRefreshEnabled
    ? isValid(
        getValidationSchemaClassification({
          isNetAssetsPrefilled: Boolean(answers.prefilled_zolvant_virtual_assets),
          isProductExperiencePrefilled: Boolean(answers.prefilled_investor_product_experience),
        }),
        parseInvestorClassificationData(record),
      )
    : isValid(
        getValidationSchemaExperience({
          proofOfLiquidAssetsProvided: has('proof_of_liquid_assets'),
          proofOfProductExperienceProvided:
            Boolean(answers.skip_require_proof_of_product_experience) || has('proof_of_product_experience'),
          proofOfProfessionalExperienceProvided: has('proof_of_professional_experience'),
          lists,
        }),
        answers,
      );

  // The personal information is reported up to level 1 only, and "none" has to be ruled out before
  // the number is compared. The last two flags don't use isMissingData: for a required step, any
  // invalid answer counts, even if its field is present.
  return {
    ...required,
    isFinancialProfileComplete: isValid(financialProfile, answers),
    personalInfoMissingData: level !== 'none' && level <= 1 && isMissingData(personalInformation, answers),
    financialProfileMissingData: isMissingData(financialProfile, answers),
    experienceMissingData: isExperienceStepRequired && !isExperienceKnown,
    suitabilityMissingData: isSuitabilityStepRequired && !isValid(getValidationSchemaSuitability(), answers),
  };
}
