import type { OrderRecord } from '../../api-client/types/orders';
import type { OrdersByInstrument } from '../../store/user/UserState';

/** All orders of a map, the oldest first. */
export const ordersObjectToArray = (orders: OrdersByInstrument): OrderRecord[] =>
  Object.values(orders)
    .flatMap((ofInstrument) => Object.values(ofInstrument))
    .sort((a, b) => a.creation_timestamp - b.creation_timestamp);
