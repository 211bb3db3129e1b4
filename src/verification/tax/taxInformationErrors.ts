const INDIVIDUAL = [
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

const CORPORATE = [
  ...INDIVIDUAL,
  'MAILING_ADDRESS_CHOICE_REQUIRED',
  'MAILING_STREET_NAME_REQUIRED',
  'MAILING_BUILDING_NUMBER_REQUIRED',
  'MAILING_POSTCODE_REQUIRED',
  'MAILING_CITY_REQUIRED',
  'MAILING_COUNTRY_REQUIRED',
  'TAX_ENTITY_TYPE_REQUIRED',
  'TRADABLE_MARKET_NAME_REQUIRED',
  'RELATED_ENTITY_NAME_REQUIRED',
  'CASP_CARS_CHOICE_REQUIRED',
] as const;

const byName = <Code extends string>(codes: readonly Code[]) =>
  Object.fromEntries(codes.map((code) => [code, code])) as { readonly [Name in Code]: Name };

/** What can be wrong with the tax information of a person. */
export const TAX_INFORMATION_ERRORS = byName(INDIVIDUAL);
export type TaxInformationError = keyof typeof TAX_INFORMATION_ERRORS;

/** The same for a company, which gives its tax information on the web site. */
export const TAX_CORPORATE_INFORMATION_ERRORS = byName(CORPORATE);
