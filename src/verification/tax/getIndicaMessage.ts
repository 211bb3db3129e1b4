/*
 * Turns the reason for a contradiction in the tax answers into a translated sentence that names
 * the country.
 */
import { INDICIA_REASON } from '../../api-client/types/enums';
import type { MessageId } from '../../i18n/messages/en';
import { t } from '../../i18n/translate';

/**
 * The values are optional, so the compiler makes callers handle a number without an entry.
 */
const IDS: { readonly [reason in number]?: MessageId } = {
  [INDICIA_REASON.UNEXPECTED_TIN]: 'accountScreen.verification.indiciaMessage.unexpectedTin',
  [INDICIA_REASON.MISSING_RESIDENCE]: 'accountScreen.verification.indiciaMessage.missingResidence',
  [INDICIA_REASON.MISSING_BIRTH_PLACE]: 'accountScreen.verification.indiciaMessage.missingBirthPlace',
};

/** Describes a contradiction; empty for a reason that the app doesn't know. */
export function getIndicaMessage(reason: number, countryName: string): string {
  // Undefined for an unlisted reason, which then gives an empty text instead of a failing
  // translation.
  const id = IDS[reason];
  return id ? t(id, { countryName }) : '';
}
