import type { AnalyticsPosition } from '../records';

/** The hypothetical amount and price of a position if set, else the real ones. A hypothetical 0 counts as not set. */
export const getPositionUsableValues = (position: AnalyticsPosition) => ({
  amount: position.updatedAmount || position.amount,
  averagePrice: position.updatedAveragePrice || position.averagePrice,
});
