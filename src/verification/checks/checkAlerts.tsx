/*
 * Sorts the record of a vendor's check into failed, in review or uploaded, and provides the alerts
 * for these states. The predicates are plain functions that return false for null, so they can be
 * asked before a record exists. The alerts take their texts from a hook and have to be rendered as
 * components.
 */
import type { VerificationCheckRecord } from '../../api-client/types/verification';
import { Alert } from '../../design-system/status/Alert';
import { theme } from '../../design-system/theme/theme';
import { useVerificationStepTexts } from '../screen/useVerificationStepTexts';
import { setJumioErrorMessage } from './setJumioErrorMessage';

const CANCELLED = 6;
const DOCUMENT_IN_REVIEW = 19;

type Check = VerificationCheckRecord | null;

/** A check that the user cancelled doesn't count as failed. */
export const hasFailed = (check: Check): boolean => check?.status === 'error' && check.error_code !== CANCELLED;

/**
 * A review arrives as an error with code 19, so `hasFailed` is true for it as well. Where the two
 * need different alerts, this has to be tested first.
 */
export const isDocumentInReview = (check: Check): boolean =>
  check?.status === 'error' && check.error_code === DOCUMENT_IN_REVIEW;

/** A pending check without a page to continue on: the document has been uploaded. */
export const isUploaded = (check: Check): boolean => check?.status === 'pending' && !check.url;

/**
 * Without a check, `Number` gives NaN, for which `setJumioErrorMessage` falls back to its default
 * text.
 */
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

/**
 * Calls a hook in its body, so it must be rendered as an element and not called under a condition.
 */
export const ResidenceInReviewAlert = () => (
  <InProgressAlert description={useVerificationStepTexts().txtUploadSuccessful} />
);

export const IdUploadedAlert = () => (
  <InProgressAlert description={useVerificationStepTexts().txtVerificationIdInProgress} />
);
