type Props = { blockRfqId: number; quoteCurrency?: string };

/** The order that the taker has left on an RFQ, until a quote reaches its price. */
export const BlockRFQOpenOrder = (_props: Props) => null;
