import { createContext } from 'react';
import type { OrderWithTpsl } from '../linkedOrders';

export type OrderSheet = 'details' | 'cancel';

/** Opens a sheet about an order of the list. Its value never changes. */
export const OrderSheetsContext = createContext<(order: OrderWithTpsl, sheet: OrderSheet) => void>(() => {});
