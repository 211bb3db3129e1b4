/** Who is asked: makers for quotes, or the two sides of a trade that is agreed already. */
export type BlockRfqResponders = readonly string[] | { maker?: unknown; taker?: unknown };

export const areRespondersBlockRfqMakers = (responders: BlockRfqResponders): responders is readonly string[] =>
  Array.isArray(responders);
