/*
 * Flattens a verification record into one object, with answers taken from `user_info` and proofs
 * from its `files`, so that a rule can read both side by side.
 */
import type { IndividualFormRecord, VerificationIndividualRecord } from '../../api-client/types/verification';

/**
 * The data type is derived from these literal names, so adding one extends both the type and the
 * parsed result.
 */
const ANSWERS = ['investor_experience', 'annual_income_above_threshold', 'net_assets_above_threshold'] as const;

const PROOFS = [
  'proof_of_product_experience',
  'proof_of_professional_experience',
  'proof_of_annual_income',
  'proof_of_net_assets_cash',
  'proof_of_net_assets_financial_instruments',
  'proof_of_net_assets_virtual_assets',
  'proof_of_net_assets_real_estate',
] as const;

type Proof = (typeof PROOFS)[number];

export type InvestorClassificationData = Pick<IndividualFormRecord, (typeof ANSWERS)[number]> & {
  [proof in Proof]?: unknown;
};

/**
 * Names absent from the source stay absent. `Object.entries` throws on null, hence the `{}` passed
 * for missing files.
 */
const pick = (source: object, names: readonly string[]) =>
  Object.fromEntries(Object.entries(source).filter(([name]) => names.includes(name)));

/** The answers about the investor classification, with their supporting documents. */
export const parseInvestorClassificationData = ({
  user_info: answers,
}: VerificationIndividualRecord): InvestorClassificationData => ({
  ...pick(answers, ANSWERS),
  ...pick(answers.files ?? {}, PROOFS),
});
