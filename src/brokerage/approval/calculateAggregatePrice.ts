import type { BrokerTradeLeg } from '../../api-client/types/brokers';
import { floatAdd, floatMultiply } from '../../model/numbers/decimalArithmetic';

/** The total price of all legs; negative if they bring in more than they cost. */
export const calculateAggregatePrice = (legs: readonly BrokerTradeLeg[]): number =>
  legs.reduce((sum, { direction, price, amount }) => {
    const worth = floatMultiply(price, amount);
    return floatAdd(sum, direction === 'buy' ? worth : -worth);
  }, 0);
