/** The user's open RFQs, or its drafts. */
export const BlockRFQActiveTab = (_props: { isBrokerageEnabled: boolean }) => null;
