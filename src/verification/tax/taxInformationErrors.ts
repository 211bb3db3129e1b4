const CODES = [
  'TAX_COUNTRY_REQUIRED',
  'TIN_REQUIRED',
  'AT_LEAST_ONE_TIN_REQUIRED',
  'SIGNATORY_NAME_REQUIRED',
  'TIN_PENDING',
  'TIN_NOT_ISSUED',
  'COUNTRY_NOT_EXEMPT_FROM_ISSUING_TIN',
  'COUNTRY_NOT_EXEMPT_FROM_REQUIRING_TIN',
  'INDICIA_EXPLANATION_REQUIRED',
] as const;
type Code = (typeof CODES)[number];

/** The errors in the tax information of individuals. Companies enter theirs on the web site. */
export const TAX_INFORMATION_ERRORS = Object.fromEntries(CODES.map((code) => [code, code])) as {
  readonly [Name in Code]: Name;
};
export type TaxInformationError = keyof typeof TAX_INFORMATION_ERRORS;
