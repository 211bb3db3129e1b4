/** The makers who are asked for quotes, or the two sides of a block trade that is already agreed on. */
export type BlockRfqResponders = readonly string[] | { maker?: unknown; taker?: unknown };

export const areRespondersBlockRfqMakers = (responders: BlockRfqResponders): responders is readonly string[] =>
  Array.isArray(responders);
