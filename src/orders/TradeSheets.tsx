import type { PropsWithChildren } from 'react';
import type { UserTradeRecord } from '../api-client/types/orders';
import { HistorySheets } from './HistorySheets';
import { TradeItemDetails } from './history/TradeItemDetails';

interface TradeSheetsProps extends PropsWithChildren {
  trades: readonly UserTradeRecord[];
  /** Set on the screen of the trades' own instrument */
  disableGoToMarketPress?: boolean;
}

/** Renders the sheets of the trade cards inside it. */
export const TradeSheets = ({ trades, ...props }: TradeSheetsProps) => (
  <HistorySheets
    {...props}
    rows={trades}
    keyOf={({ trade_id }) => trade_id}
    renderDetails={(trade, close) => <TradeItemDetails trade={trade} onClosePress={close} />}
  />
);
