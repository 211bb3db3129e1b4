import { buildSettings } from '../../config/buildSettings';
import type { MessageId } from '../../i18n/messages/en';
import { t } from '../../i18n/translate';

/** Error codes of the vendor and the exchange that share another code's text. */
const SAME: Partial<Record<number, number>> = {
  3: 2,
  8: 7,
  10: 7,
  14: 13,
  17: 15,
  18: 15,
  103: 102,
  2004: 2003,
};

const WITH_TEXT = [
  ...[1, 2, 4, 5, 6, 7, 9, 11, 12, 13, 15, 16, 19, 20, 21],
  ...[102, 104, 109, 116, 118, 200, 201, 202, 204, 206, 207, 209, 210, 211, 213, 300],
  ...[2001, 2002, 2003, 2005, 2006, 2007],
] as const;

const BUSY = 13900;

function messageOf(code: number | undefined): MessageId {
  if (code === BUSY) return 'commonScreen.error.13900';
  if (code === -1) return 'verification.errorMessage.1111';
  if (code === -2) return 'verification.errorMessage.2222';
  const known = WITH_TEXT.find((one) => one === (SAME[code ?? 0] ?? code));
  return known ? `verification.errorMessage.${known}` : 'verification.errorMessage.defaultText';
}

/** Why a check failed, with the address of the compliance team. */
export const setJumioErrorMessage = ({ codeError }: { codeError?: number }): string =>
  `${t(messageOf(codeError))} ${t('verification.errorMessage.defaultText2', { email: buildSettings.complianceEmail })}`;
