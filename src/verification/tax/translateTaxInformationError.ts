/*
 * Turns an error code from the tax schema into a text in the app's language, with a general one
 * for codes it doesn't know.
 */
import type { MessageId } from '../../i18n/messages/en';
import { t } from '../../i18n/translate';
import type { TaxInformationError } from './taxInformationErrors';

/**
 * Typed by string so that any code can be looked up, while `satisfies` still makes the compiler
 * demand an entry for each known code.
 */
const IDS: { readonly [code in string]?: MessageId } = {
  TAX_COUNTRY_REQUIRED: 'accountScreen.verification.required.taxCountry',
  TIN_REQUIRED: 'accountScreen.verification.required.tin',
  AT_LEAST_ONE_TIN_REQUIRED: 'accountScreen.verification.required.atLeastOneTin',
  SIGNATORY_NAME_REQUIRED: 'accountScreen.verification.required.signatoryName',
  TIN_PENDING: 'accountScreen.verification.error.tinPending',
  TIN_NOT_ISSUED: 'accountScreen.verification.error.tinNotIssued',
  COUNTRY_NOT_EXEMPT_FROM_ISSUING_TIN: 'accountScreen.verification.error.countryNotExemptFromIssuingTin',
  COUNTRY_NOT_EXEMPT_FROM_REQUIRING_TIN: 'accountScreen.verification.error.countryNotExemptFromRequiringTin',
  INDICIA_EXPLANATION_REQUIRED: 'accountScreen.verification.required.indiciaExplanation',
} satisfies Record<TaxInformationError, MessageId>;

/**
 * Accepts any string: an unlisted code gives the default "required" text.
 */
export const translateTaxInformationError = (code: string): string =>
  t(IDS[code] ?? 'accountScreen.verification.required.default');
