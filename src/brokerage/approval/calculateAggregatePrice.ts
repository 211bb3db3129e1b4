import type { BrokerTradeLeg } from '../../api-client/types/brokers.ts';
import { floatAdd, floatMultiply } from '../../model/numbers/decimalArithmetic';

/** What all legs cost together; below 0 when they bring in more. */
export const calculateAggregatePrice = (legs: readonly BrokerTradeLeg[]): number =>
  legs.reduce((sum, { direction, price, amount }) => {
    const worth = floatMultiply(price, amount);
    return floatAdd(sum, direction === 'buy' ? worth : -worth);
  }, 0);
