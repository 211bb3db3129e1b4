/** An order's state without the detail that may follow: "rejected:amount_too_small" is "rejected". */
export const getExtractedOrderState = (state: string): string => state.split(':')[0] ?? '';
