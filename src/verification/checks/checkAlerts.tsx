import type { VerificationCheckRecord } from '../../api-client/types/verification.ts';
import { Alert } from '../../design-system/status/Alert';
import { theme } from '../../design-system/theme/theme';
import { useVerificationStepTexts } from '../screen/useVerificationStepTexts';
import { setJumioErrorMessage } from './setJumioErrorMessage';

const CANCELLED = 6;
const DOCUMENT_IN_REVIEW = 19;

type Check = VerificationCheckRecord | null;

/** A check that the user gave up hasn't failed. */
export const hasFailed = (check: Check): boolean => check?.status === 'error' && check.error_code !== CANCELLED;

export const isDocumentInReview = (check: Check): boolean =>
  check?.status === 'error' && check.error_code === DOCUMENT_IN_REVIEW;

/** The document has arrived: until then, a check that is under way has a page to go on with. */
export const isUploaded = (check: Check): boolean => check?.status === 'pending' && !check.url;

export function IdFailedAlert({ check }: { check: Check }) {
  const { txtVerificationFailed } = useVerificationStepTexts();
  return (
    <Alert
      variant="error"
      iconName="verificationFailed"
      iconProps={{ color: theme.color.error[200] }}
      title={txtVerificationFailed}
      description={setJumioErrorMessage({ codeError: Number(check?.error_code) })}
    />
  );
}

function InProgressAlert({ description }: { description: string }) {
  const { txtVerificationInProgress } = useVerificationStepTexts();
  return (
    <Alert
      variant="neutral"
      iconName="verificationInProgress"
      title={txtVerificationInProgress}
      description={description}
    />
  );
}

export const ResidenceInReviewAlert = () => (
  <InProgressAlert description={useVerificationStepTexts().txtUploadSuccessful} />
);

export const IdUploadedAlert = () => (
  <InProgressAlert description={useVerificationStepTexts().txtVerificationIdInProgress} />
);
