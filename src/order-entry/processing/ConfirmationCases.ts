/** What the user may have to confirm before an order is sent, in this order. */
export const ConfirmationCases = {
  /** The order itself */
  MAIN_CONFIRMATION: 'main_confirmation',
  /** Its price lies far beyond the market */
  DEEP_INTO_MARKET: 'deep_into_market',
  /** It may need more margin than the account has */
  MARGINS_CONFIRMATION: 'margins_confirmation',
} as const;
export type ConfirmationCases = (typeof ConfirmationCases)[keyof typeof ConfirmationCases];
