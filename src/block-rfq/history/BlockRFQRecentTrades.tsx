/** `isBrokerageEnabled`: the list begins at the top of its page, which stands below other tabs. */
export const BlockRFQRecentTrades = (_props: { isBrokerageEnabled: boolean }) => null;
