import type { VerificationLevelRecord, VerificationStateRecord } from '../../api-client/types/verification.ts';
import { hasFailed, isDocumentInReview, isUploaded } from '../checks/checkAlerts';
import { useIndividualVerification } from '../progress/useIndividualVerification';

/** What the user has to know of before he goes on with the verification. */
export function useChecksInHand(level: VerificationLevelRecord, { status }: VerificationStateRecord) {
  const steps = useIndividualVerification(level.level ?? 'none', level.investor_experience_override);
  const { verificationId, verificationResidence } = steps;
  const hasIdFailed = hasFailed(verificationId);
  // New users have not been asked for anything yet
  const isDataMissing =
    status !== 'uninitialized' &&
    steps.areAnswersJudged &&
    (steps.personalInfoMissingData || steps.financialProfileMissingData);
  const isResidenceInReview = isDocumentInReview(verificationResidence);
  const isIdUploaded = isUploaded(verificationId);
  return {
    verificationId,
    hasIdFailed,
    isDataMissing,
    isResidenceInReview,
    isIdUploaded,
    isAny: hasIdFailed || isDataMissing || isResidenceInReview || isIdUploaded,
  };
}
