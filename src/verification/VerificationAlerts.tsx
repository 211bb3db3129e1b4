/*
 * Shows what the user should know about the verification, in two stages. The outer component
 * decides from the account type, level and state whether anything could be due. Only then is the
 * inner one mounted, whose hook looks at the single checks. A classification text can appear
 * beside the check alerts or alone.
 */
import type { VerificationLevelRecord, VerificationStateRecord } from '../api-client/types/verification';
import type { StackProps } from '../design-system/layout/HStack';
import { VStack } from '../design-system/layout/VStack';
import { useVerificationLevel } from '../session/useVerificationLevel';
import { useAppSelector } from '../store/hooks';
import { accountTypeSelector } from '../store/selectors/userSelectors';
import { useVerificationNotices } from './alerts/useVerificationNotices';
import { findRefreshKind, VerificationICRefreshAlert } from './alerts/VerificationICRefreshAlert';
import { VerificationMissingDataAlert } from './alerts/VerificationMissingDataAlert';
import { IdFailedAlert, IdUploadedAlert, ResidenceInReviewAlert } from './checks/checkAlerts';
import { useVerificationState } from './records/useVerificationState';

/**
 * Users at any other level get their checks examined even without a classification review.
 */
const VERIFIED = 1;

type Style = Pick<StackProps, 'style'>;

/** Alerts about the verification, for main accounts only. */
export function VerificationAlerts({ style }: Style) {
  const isMain = useAppSelector(accountTypeSelector) === 'main';
  const level = useVerificationLevel();
  const state = useVerificationState();
  // Most users are verified: don't load their checks
  const isWanted = level && state && (level.level !== VERIFIED || findRefreshKind(state));
  return isMain && isWanted ? <Alerts level={level} state={state} style={style} /> : null;
}

/**
 * Both records are required here, so the outer component has to wait until they have loaded.
 */
type AlertsProps = Style & { level: VerificationLevelRecord; state: VerificationStateRecord };

function Alerts({ level, state, style }: AlertsProps) {
  // Hooks can't be called conditionally, so this one needs a component of its own to be skipped
  // for verified users.
  const checks = useVerificationNotices(level, state);
  const refreshKind = findRefreshKind(state);
  // Avoids an empty stack, which would still carry the style given by the parent.
  if (!checks.isAny && !refreshKind) return null;
  return (
    <VStack space={2} style={style} testID="verification-alerts">
      {checks.hasIdFailed && <IdFailedAlert check={checks.verificationId} />}
      {checks.isDataMissing && <VerificationMissingDataAlert />}
      {checks.isResidenceInReview && <ResidenceInReviewAlert />}
      {checks.isIdUploaded && <IdUploadedAlert />}
      {refreshKind && <VerificationICRefreshAlert variant={refreshKind} />}
    </VStack>
  );
}
