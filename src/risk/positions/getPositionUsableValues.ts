import type { AnalyticsPosition } from '../records';

/** The supposed values of a position where it has any, else its own. A supposed 0 counts as none. */
export const getPositionUsableValues = (position: AnalyticsPosition) => ({
  amount: position.updatedAmount || position.amount,
  averagePrice: position.updatedAveragePrice || position.averagePrice,
});
