import { Button } from '../../design-system/buttons/Button';
import { t } from '../../i18n/translate';
import { Screens, useAppNavigation } from '../../navigation/routes';
import { ItemList } from './ItemList';
import { OwnItem } from './OwnItem';
import { useUserTradesForInstrument } from './useUserTradesForInstrument';

const MOST_TRADES = 5;

/** The user's latest trades in the instrument. */
export function TradeHistoryList({ instrument }: { instrument: string }) {
  const navigation = useAppNavigation();
  const { trades, hasMore, error } = useUserTradesForInstrument(instrument);
  const isEmpty = trades.length === 0;
  if (isEmpty && hasMore && !error) return null;
  return (
    <ItemList emptyText={error ? t('PullToRefresh.error') : undefined}>
      {trades.slice(0, MOST_TRADES).map(({ trade_id, instrument_name, direction, amount, price }) => (
        <OwnItem key={trade_id} instrumentName={instrument_name} direction={direction} amount={amount} price={price} />
      ))}
      {hasMore && !isEmpty && (
        <Button variant="secondary" onPress={() => navigation.navigate(Screens.TradeHistory)}>
          {t('TradeHistoryList.showMore')}
        </Button>
      )}
    </ItemList>
  );
}
