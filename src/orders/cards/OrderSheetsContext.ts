import { createContext } from 'react';
import type { OrderWithTpsl } from '../linkedOrders';

/** "nested" is for a take profit or stop loss. */
export type OrderSheet = 'details' | 'cancel' | 'nested';

/** Opens a sheet about an order of the list, or one nested in it. Its value never changes. */
export const OrderSheetsContext = createContext<(order: OrderWithTpsl, sheet: OrderSheet) => void>(() => {});
