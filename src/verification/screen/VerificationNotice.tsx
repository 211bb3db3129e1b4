import type { VerificationCheckRecord } from '../../api-client/types/verification.ts';
import { Alert } from '../../design-system/status/Alert';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { setJumioErrorMessage } from '../checks/setJumioErrorMessage';
import { useVerificationStepTexts } from './useVerificationStepTexts';

interface VerificationNoticeProps {
  isCorporate: boolean;
  /** The exchange has asked for more by e-mail. */
  isAskedByMail: boolean;
  isResidenceInReview: boolean;
  isIdUploaded: boolean;
  isVerified: boolean;
  verificationId: VerificationCheckRecord | null;
}

const CANCELLED = 6;

const { success, error, lightGray } = theme.color;

/** The one thing that matters most now. */
export function VerificationNotice(props: VerificationNoticeProps) {
  const texts = useVerificationStepTexts();
  const { status, error_code } = props.verificationId ?? {};
  const inProgress = { variant: 'neutral', iconName: 'verificationInProgress' } as const;
  const failed = { variant: 'error', iconName: 'verificationFailed', iconProps: { color: error[200] } } as const;

  if (props.isCorporate) {
    return <Alert {...failed} title={texts.txtVerificationUnavailable} description={texts.txtVerificationCorporate} />;
  }
  if (props.isAskedByMail) {
    return <Alert {...inProgress} title={texts.txtCheckYourEmail} description={texts.txtEmailAdditionalInfo} />;
  }
  if (props.isResidenceInReview) {
    return <Alert {...inProgress} title={texts.txtVerificationInProgress} description={texts.txtUploadSuccessful} />;
  }
  if (props.isIdUploaded) {
    const description = texts.txtVerificationIdInProgress;
    return <Alert {...inProgress} title={texts.txtVerificationInProgress} description={description} />;
  }
  if (props.isVerified) {
    const iconProps = { color: success[200] };
    return <Alert variant="success" iconName="checkmarkCircle" iconProps={iconProps} title={texts.txtVerified} />;
  }
  if (status !== 'error' || error_code === CANCELLED) {
    return (
      <Typography variant="body3" color={lightGray[200]}>
        {texts.txtIntro}
      </Typography>
    );
  }
  const description = setJumioErrorMessage({ codeError: Number(error_code) });
  return <Alert {...failed} title={texts.txtVerificationFailed} description={description} />;
}
