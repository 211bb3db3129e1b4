/*
 * Picks one notice from the flags and the ID record that the screen passes in. The conditions run
 * from top to bottom and the first match returns, so their order is the priority. When none
 * matches, the introduction is shown.
 */
import type { VerificationCheckRecord } from '../../api-client/types/verification';
import { Alert } from '../../design-system/status/Alert';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { hasFailed, IdFailedAlert, IdUploadedAlert, ResidenceInReviewAlert } from '../checks/checkAlerts';
import { useVerificationStepTexts } from './useVerificationStepTexts';

interface VerificationNoticeProps {
  isCorporate: boolean;
  /** Whether the exchange has asked for more information by e-mail. */
  isAskedByMail: boolean;
  isResidenceInReview: boolean;
  isIdUploaded: boolean;
  isVerified: boolean;
  verificationId: VerificationCheckRecord | null;
}

const { success, error, lightGray } = theme.color;

/** Shows only the most important notice. */
export function VerificationNotice(props: VerificationNoticeProps) {
  // Called before the early returns, because React needs the same hooks in the same order on each
  // render.
  const texts = useVerificationStepTexts();
  const { verificationId } = props;

  if (props.isCorporate) {
    return (
      <Alert
        variant="error"
        iconName="verificationFailed"
        iconProps={{ color: error[200] }}
        title={texts.txtVerificationUnavailable}
        description={texts.txtVerificationCorporate}
      />
    );
  }
  if (props.isAskedByMail) {
    return (
      <Alert
        variant="neutral"
        iconName="verificationInProgress"
        title={texts.txtCheckYourEmail}
        description={texts.txtEmailAdditionalInfo}
      />
    );
  }
  // With a residence document in review and an uploaded ID, only the residence alert appears.
  if (props.isResidenceInReview) return <ResidenceInReviewAlert />;
  if (props.isIdUploaded) return <IdUploadedAlert />;
  // A verified user whose residence document is in review still gets the review alert above.
  if (props.isVerified) {
    const iconProps = { color: success[200] };
    return <Alert variant="success" iconName="checkmarkCircle" iconProps={iconProps} title={texts.txtVerified} />;
  }
  // Comes after the verified case, so a failed ID check is not shown once the verification as a
  // whole has succeeded.
  if (hasFailed(verificationId)) return <IdFailedAlert check={verificationId} />;
  return (
    <Typography variant="body3" color={lightGray[200]}>
      {texts.txtIntro}
    </Typography>
  );
}
