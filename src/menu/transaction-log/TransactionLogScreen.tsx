/*
 * Shows the transaction log with a search in the header, a currency filter in the footer, and the
 * list between them. useTransactionLog holds the filters and the loaded rows: the header and
 * footer change its state, and the new state and rows flow down to the list. The list adds a date
 * above the first entry of a day, and a pressed entry opens in a drawer.
 */
import { memo, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { TransactionLogRecord } from '../../api-client/types/records';
import { BottomFilterContainer } from '../../design-system/header/BottomFilterContainer';
import { HeaderWithSearch } from '../../design-system/header/HeaderWithSearch';
import { AfterInteractions } from '../../design-system/layout/AfterInteractions';
import { Screen } from '../../design-system/screen/Screen';
import { LIST_HEADER_TOP_INSET, LIST_TOP_INSET } from '../../design-system/theme/layoutSizes';
import { t } from '../../i18n/translate';
import { useIndexPrice } from '../../live/useIndexPrice';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { CurrencySelect } from '../../trading/filters/CurrencySelect';
import { HistoryList } from '../../trading/history/HistoryList';
import { TopFade } from '../../trading/market-rows/TopFade';
import { CurrencySwitcher } from '../../wallet/CurrencySwitcher';
import { calculateDecimalsFromPrice } from './calculateDecimalsFromPrice';
import { TransactionLogDrawer } from './details/TransactionLogDrawer';
import { TransactionListHeader } from './TransactionListHeader';
import { TransactionListItem } from './TransactionListItem';
import { TransactionLogDateItem } from './TransactionLogDateItem';
import { useTransactionLog } from './useTransactionLog';

const DAY_MS = 24 * 3600 * 1000;
const DEBOUNCE_MS = 100;
const MAX_DECIMALS = 8;

/**
 * The log is a component of its own, so its hooks, and the loading they start, run only once
 * AfterInteractions renders its children.
 */
export const TransactionLogScreen = () => (
  <AfterInteractions>
    <TransactionLog />
  </AfterInteractions>
);

type Log = ReturnType<typeof useTransactionLog>;

/** The transactions of the account in one currency. */
function TransactionLog() {
  // The two handlers go to the header and footer, the rest to the list. Search and CurrencyFilter
  // are memoized, so new rows alone don't render them again as long as the handlers stay the same.
  const { handleSearch, changeStateField, ...log } = useTransactionLog();
  return (
    <Screen
      header={<Search onSearch={handleSearch} />}
      footer={<CurrencyFilter currency={log.state.currencyTitle} changeStateField={changeStateField} />}
    >
      <Entries {...log} />
    </Screen>
  );
}

const Search = memo(function Search({ onSearch }: { onSearch: Log['handleSearch'] }) {
  const [text, setText] = useState('');
  useIsomorphicEffect(() => {
    // Waits until typing pauses. With "b", "bt" and "btc" typed 40 ms apart, the first two timers
    // are cleared, and only "btc" is searched, 100 ms after the last key. It also fires once after
    // mounting, with the empty text.
    const timer = setTimeout(() => onSearch(text), DEBOUNCE_MS);
    return () => clearTimeout(timer);
  }, [text, onSearch]);
  return <HeaderWithSearch value={text} onChangeText={setText} placeholder={t('transactionLog.search')} />;
});

type CurrencyFilterProps = Pick<Log, 'changeStateField'> & { currency: string };

const CurrencyFilter = memo(function CurrencyFilter({ currency, changeStateField }: CurrencyFilterProps) {
  const [isChoosing, setIsChoosing] = useState(false);
  return (
    <>
      <BottomFilterContainer fullWidth={false}>
        <CurrencySelect
          kind="ALL"
          currency={currency}
          onPress={() => setIsChoosing(true)}
          customSelectProps={{ withoutBackgroundColor: true, withoutBorders: true }}
        />
      </BottomFilterContainer>
      <CurrencySwitcher
        isOpen={isChoosing}
        onDismiss={() => setIsChoosing(false)}
        onPress={(value) => changeStateField('currencyTitle', value)}
      />
    </>
  );
});

function Entries({
  transactions,
  loadTransactions,
  state: { currencyTitle: currency, query },
  ...log
}: Omit<Log, 'handleSearch' | 'changeStateField'>) {
  const { top } = useSafeAreaInsets();
  // The record shown in the drawer; undefined means that none is selected.
  const [selected, select] = useState<TransactionLogRecord>();

  const indexPrice = useIndexPrice({ currency }, { fetchOnce: true });
  // Until there is a price, amounts get 8 decimals. After that the price decides, up to the same
  // limit: a result of 4 stays 4, while 10 becomes 8.
  const decimals = indexPrice ? Math.min(calculateDecimalsFromPrice(indexPrice), MAX_DECIMALS) : MAX_DECIMALS;

  // Depends on the rows alone, so selecting an entry or receiving a price doesn't scan the list
  // again.
  const startsOfDays = useMemo(() => findStartsOfDays(transactions), [transactions]);

  return (
    <>
      <View style={[styles.header, { top: top + LIST_HEADER_TOP_INSET }]}>
        <TransactionListHeader />
      </View>
      <TopFade below={80} />
      <HistoryList
        // Scrolls to the top when the currency or the search changes
        key={`${currency} ${query}`}
        testID="transaction-log"
        history={{ ...log, rows: transactions, loadMore: loadTransactions }}
        keyOf={({ id }) => String(id)}
        renderCard={(transaction) => (
          <>
            {startsOfDays.has(transaction.id) && <TransactionLogDateItem timestamp={transaction.timestamp} />}
            <TransactionListItem transaction={transaction} onPress={select} decimals={decimals} />
          </>
        )}
        rowStyle={null}
        topInset={LIST_TOP_INSET}
      />
      <TransactionLogDrawer transaction={selected} onDismiss={() => select(undefined)} decimals={decimals} />
    </>
  );
}

/** Days since the epoch, in UTC. */
const dayOf = ({ timestamp }: TransactionLogRecord) => Math.floor(timestamp / DAY_MS);

/** The ids of the entries that get a date above them: the first of each day, from the top. */
function findStartsOfDays(transactions: readonly TransactionLogRecord[]): Set<number> {
  // Compares neighbours only, so the entries must be ordered by time, or a day could get several
  // dates. With entries at 00:10 on the 2nd, then 23:50 and 23:40 on the 1st, the first two are
  // kept. The top entry has no predecessor and is kept too.
  const starts = transactions.filter((transaction, index) => {
    const previous = transactions[index - 1];
    return !previous || dayOf(transaction) !== dayOf(previous);
  });
  // A set, because the list looks up the id of each row it renders.
  return new Set(starts.map(({ id }) => id));
}

/**
 * The header floats above the list and stays in place while it scrolls, so the list needs its
 * topInset to keep the first rows clear of it.
 */
const styles = StyleSheet.create({
  header: { position: 'absolute', left: 0, right: 0, paddingHorizontal: 12, flexDirection: 'row', zIndex: 999 },
});
