/** `isBrokerageEnabled`: the list begins at the top of its page, which stands below other tabs. */
export const BlockRFQHistory = (_props: { isBrokerageEnabled: boolean }) => null;
