/*
 * Demands an answer to each of four yes/no questions, with one rule per question and the same
 * message for all.
 */
import type { IndividualFormRecord } from '../../api-client/types/verification';
import { isAnswered, type Rule, type Schema, unless } from '../questionnaire/Schema';

type Question =
  'high_risk_products' | 'risk_of_liquidation' | 'risk_of_losing_virtual_assets' | 'personal_position_monitoring';

/**
 * Fixes the question when the schema is built and takes the answers later. It checks whether there
 * is an answer, not which one.
 */
const yesOrNo =
  (question: Question): Rule<IndividualFormRecord> =>
  (answers) =>
    unless(isAnswered(answers[question]), 'accountScreen.verification.required.yesOrNo');

export const getValidationSchemaSuitability = (): Schema<IndividualFormRecord> => ({
  high_risk_products: yesOrNo('high_risk_products'),
  risk_of_liquidation: yesOrNo('risk_of_liquidation'),
  risk_of_losing_virtual_assets: yesOrNo('risk_of_losing_virtual_assets'),
  personal_position_monitoring: yesOrNo('personal_position_monitoring'),
});
