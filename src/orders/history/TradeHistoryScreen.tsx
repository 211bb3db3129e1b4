/*
 * Shows the user's trades for a chosen kind and currency. Tabs in the header set the kind, a
 * selector in the footer sets the currency, and both write to one filter from which the history is
 * read. The rows go to the sheets and to the list alike, so a trade's details come from the same
 * data as its card.
 */
import { BottomFilterContainer } from '../../design-system/header/BottomFilterContainer';
import { AfterInteractions } from '../../design-system/layout/AfterInteractions';
import { Screen } from '../../design-system/screen/Screen';
import { TopBar } from '../../design-system/tabs/TopBar';
import { t } from '../../i18n/translate';
import { CurrencySelect } from '../../trading/filters/CurrencySelect';
import { useInstrumentFilter } from '../../trading/filters/useInstrumentFilter';
import { HistoryList } from '../../trading/history/HistoryList';
import { TradeHistoryCard } from '../TradeHistoryCard';
import { TradeSheets } from '../TradeSheets';
import { useFilteredTradeHistory } from './useFilteredTradeHistory';

/**
 * Keeps the filter and the history in a child, so that neither starts before `AfterInteractions`
 * renders it.
 */
export const TradeHistoryScreen = () => (
  <AfterInteractions>
    <TradeHistory />
  </AfterInteractions>
);

/** The user's trades in one currency. */
function TradeHistory() {
  // No order type is given here, since trades aren't split into limit and trigger ones on this
  // screen.
  const { filter, setInstrumentFilter } = useInstrumentFilter({ initialCurrency: 'BTC' });
  const { kind, currency } = filter;
  // Called above the keyed list, so a change of filter remounts the list but not this hook, which
  // gets the new filter as its argument.
  const history = useFilteredTradeHistory(filter);
  return (
    <Screen
      header={
        <TopBar
          tabs={[
            { key: 'ALL', name: t('KindFilterTabs.recentTrades') },
            { key: 'SPOT', name: t('KindFilterTabs.spot') },
            { key: 'FUTURE', name: t('KindFilterTabs.futures') },
            { key: 'OPTION', name: t('KindFilterTabs.options') },
            { key: 'COMBO', name: t('KindFilterTabs.combos') },
          ]}
          selected={kind}
          onChange={(value) => setInstrumentFilter('kind', value)}
        />
      }
      footer={
        <BottomFilterContainer fullWidth={false}>
          <CurrencySelect
            currency={currency.toUpperCase()}
            kind={kind}
            onChange={(value) => setInstrumentFilter('currency', value)}
            hideAll
            customSelectProps={{ withoutBackgroundColor: true, withoutBorders: true }}
          />
        </BottomFilterContainer>
      }
    >
      <TradeSheets trades={history.rows}>
        <HistoryList
          // Another list starts at its top
          key={`${kind} ${currency}`}
          history={history}
          keyOf={({ trade_id }) => trade_id}
          renderCard={(trade) => <TradeHistoryCard trade={trade} />}
        />
      </TradeSheets>
    </Screen>
  );
}
