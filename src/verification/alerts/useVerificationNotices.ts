import type { VerificationLevelRecord, VerificationStateRecord } from '../../api-client/types/verification';
import { hasFailed, isDocumentInReview, isUploaded } from '../checks/checkAlerts';
import { useIndividualVerification } from '../progress/useIndividualVerification';

/** The problems and pending reviews that the user should know about before continuing the verification. */
export function useVerificationNotices(level: VerificationLevelRecord, { status }: VerificationStateRecord) {
  const steps = useIndividualVerification(level.level ?? 'none', level.investor_experience_override);
  const { verificationId, verificationResidence } = steps;
  const hasIdFailed = hasFailed(verificationId);
  // New users haven't been asked for anything yet
  const isDataMissing =
    status !== 'uninitialized' &&
    steps.areAnswersLoaded &&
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
