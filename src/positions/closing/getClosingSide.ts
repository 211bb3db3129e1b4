import type { Direction } from '../../api-client/types/instruments';
import type { PositionRecord } from '../../api-client/types/orders';

/** The side of the order that closes a position. */
export const getClosingSide = (direction: PositionRecord['direction']): Direction =>
  direction === 'buy' ? 'sell' : 'buy';
