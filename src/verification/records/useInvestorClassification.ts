/*
 * Finds the classification in two stages: the level record gives the account type, and the type
 * selects both the second record and the field read from it.
 */
import type {
  VerificationCorporateRecord,
  VerificationIndividualRecord,
  VerificationLevelRecord,
} from '../../api-client/types/verification';
import { useVerificationReport } from '../../session/useVerificationRecord';
import type { LoadStatus } from '../../store/LoadStatus';

export const RETAIL_INVESTOR = 1;

const VERIFIED = 1;

/**
 * Either group of fields may be absent, as only one of the two records is read at a time.
 */
type AnyRecord = Partial<VerificationIndividualRecord & VerificationCorporateRecord>;

/**
 * The code of the user's investor classification. Verified users always have one, so it is unknown until it has loaded.
 */
export function useInvestorClassification(): { classification: number | undefined; status: LoadStatus } {
  const level = useVerificationReport<VerificationLevelRecord>('verification.level');
  const type = level.record?.type;
  // Without a type there is no record name yet; 'corporate' gives 'verification.corporate'.
  const { record, status } = useVerificationReport<AnyRecord>(type && `verification.${type}`);
  const code =
    type === 'individual'
      ? record?.user_info?.investor_classification
      : record?.public_data?.company_details_investor_classification;
  // Below the verified level the status is that of the level record, so callers do not wait for a
  // code that may not exist.
  return {
    classification: code ?? undefined,
    status: level.record?.level === VERIFIED ? status : level.status,
  };
}
