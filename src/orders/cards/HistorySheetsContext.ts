import { createContext } from 'react';
import type { UserTradeRecord } from '../../api-client/types/orders';
import type { DescribedOrder } from '../../trading/orders/OrderDetails';

/** A past order or a trade. */
export type PastRecord = DescribedOrder & Pick<UserTradeRecord, 'instrument_name' | 'direction'>;

/** Opens the details of a record of the list. Its value never changes. */
export const HistorySheetsContext = createContext<(record: PastRecord) => void>(() => {});
