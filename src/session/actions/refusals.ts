import { isNoAnswerError, isZolvantError } from '../../api-client/connection/apiErrors';
import { claimReport } from '../../errors/failureReports';
import { plainTexts } from '../../errors/generalTexts';
import { t } from '../../i18n/translate';
import type { ToastData } from '../../store/toasts/ToastData';
import type { Action } from './Action';
import { UnconfirmedError } from './UnconfirmedError';

const NOT_FOUND = 13020;
const INVALID_PARAMS = -32602;
const FORBIDDEN = 13021;

/** Whether the exchange refused the request. The error may be wrapped in another one, as its `cause`. */
export function isRefusal(error: unknown): boolean {
  if (error instanceof Error && error.cause) return isRefusal(error.cause);
  return error instanceof UnconfirmedError || (isZolvantError(error) && !isNoAnswerError(error));
}

/** The toast for a refusal: the caller's own text, else the app's. None if the user has been told already. */
export async function refusalToast(
  error: unknown,
  { params, explainRefusal }: Pick<Action<object, unknown>, 'params' | 'explainRefusal'>,
): Promise<ToastData | undefined> {
  const known = await claimReport(error);
  if (known === '') return undefined;
  const own = explainRefusal?.(error);
  if (typeof own === 'object') return own;
  // "Invalid params" means nothing to a user, and the text for "not found" speaks of an instrument
  const isMistaken =
    known === plainTexts[INVALID_PARAMS] || (known === plainTexts[NOT_FOUND] && !('instrument_name' in params));
  // Silent elsewhere, but a key that may only read doesn't get further by trying again
  const isForbidden = isZolvantError(error) && error.code === FORBIDDEN;
  const text = own ?? (isForbidden ? plainTexts[FORBIDDEN] : isMistaken ? null : known);
  return { variant: 'error', bottomText: text ?? t('commonScreen.error.notCarriedOut') };
}
