import type { VerificationCorporateRecord, VerificationIndividualRecord } from '../../api-client/types/verification.ts';
import { useVerificationLevel } from '../../session/useVerificationLevel';
import { useVerificationRecord } from '../../session/useVerificationRecord';

export const RETAIL_INVESTOR = 1;

type AnyRecord = Partial<VerificationIndividualRecord & VerificationCorporateRecord>;

/** The code of the user's investor class. Nothing until it is known. */
export function useInvestorClassification(): number | undefined {
  const type = useVerificationLevel()?.type;
  const record = useVerificationRecord<AnyRecord>(type && `verification.${type}`);
  const code =
    type === 'individual'
      ? record?.user_info?.investor_classification
      : record?.public_data?.company_details_investor_classification;
  return code ?? undefined;
}
