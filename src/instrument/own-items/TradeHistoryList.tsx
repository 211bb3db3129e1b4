/*
 * Shows the first few of the user's trades in an instrument as cards and, if the hook reports
 * more, a button to the full history.
 */
import { Button } from '../../design-system/buttons/Button';
import { t } from '../../i18n/translate';
import { Screens, useAppNavigation } from '../../navigation/routes';
import { TradeHistoryCard } from '../../orders/TradeHistoryCard';
import { TradeSheets } from '../../orders/TradeSheets';
import { ItemList } from './ItemList';
import { useUserTradesForInstrument } from './useUserTradesForInstrument';

/**
 * Limits the cards, not the data: the hook holds up to 20 trades by default, and TradeSheets gets
 * all of those.
 */
const MAX_TRADES = 5;

/** The user's latest trades in the instrument. */
export function TradeHistoryList({ instrument }: { instrument: string }) {
  const navigation = useAppNavigation();
  // hasMore can be true while trades is still empty. The button also needs a trade, because as a
  // child of ItemList it would otherwise hide the loading or failure message.
  const { trades, hasMore, status } = useUserTradesForInstrument(instrument);
  return (
    <TradeSheets trades={trades} disableGoToMarketPress>
      <ItemList status={status}>
        {trades.slice(0, MAX_TRADES).map((trade) => (
          <TradeHistoryCard key={trade.trade_id} trade={trade} />
        ))}
        {hasMore && trades.length > 0 && (
          <Button variant="secondary" onPress={() => navigation.navigate(Screens.TradeHistory)}>
            {t('TradeHistoryList.showMore')}
          </Button>
        )}
      </ItemList>
    </TradeSheets>
  );
}
