/*
 * Searches the futures, spot pairs and future spreads by name while the user types. The text goes
 * into query at once, but only after a pause into settledQuery, which together with the chosen
 * kind and the candidates gives the rows through matchInstruments. Rows are section titles or
 * instruments, and pressing an instrument hides the keyboard and opens it. An empty list asks the
 * user to type as long as settledQuery is empty, and otherwise reports that nothing matches.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useKeyboardState } from 'react-native-keyboard-controller';
import { BottomFilterContainer } from '../../design-system/header/BottomFilterContainer';
import { HeaderWithSearch } from '../../design-system/header/HeaderWithSearch';
import type { InputRef } from '../../design-system/inputs/Input';
import { useColumnMargin } from '../../design-system/layout/useColumnMargin';
import { LegendList } from '../../design-system/lists/LegendList';
import { NoMatchingResult } from '../../design-system/lists/NoMatchingResult';
import { Screen } from '../../design-system/screen/Screen';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { PillToggle } from '../../design-system/toggle/PillToggle';
import { t } from '../../i18n/translate';
import { useAppSelector } from '../../store/hooks';
import { marketsStatusSelector } from '../../store/selectors/inventorySelectors';
import { useInstrumentFilter } from '../../trading/filters/useInstrumentFilter';
import { FutureListItem } from '../../trading/market-rows/FutureListItem';
import { TopFade } from '../../trading/market-rows/TopFade';
import { useOpenInstrument } from '../../trading/market-rows/useOpenInstrument';
import { FutureSpreadListItem } from '../futures/spreads/FutureSpreadListItem';
import { useFilteredFutureSpreads } from '../futures/spreads/useFilteredFutureSpreads';
import { useFilteredFutures } from '../futures/useFilteredFutures';
import { useSpotInstruments } from '../spot/useSpotInstruments';
import {
  type Candidate,
  matchInstruments,
  nameOfCandidate,
  type SearchEntry,
  type SearchKind,
} from './matchInstruments';

// Any sooner, and the keyboard would disturb the screen's transition
const KEYBOARD_DELAY_MS = 500;
/**
 * Each keystroke restarts this wait, so typing "btc" quickly filters the list once, 300 ms after
 * the "c".
 */
const TYPING_PAUSE_MS = 300;

export function SearchInstrumentsScreen() {
  // Zero while the keyboard is hidden, which leaves the list's bottomInset undefined. A keyboard
  // 320 high gives an inset of 40.
  const keyboardHeight = useKeyboardState(({ isVisible, height }) => (isVisible ? height : 0));
  const field = useRef<InputRef>(null);
  const marginHorizontal = useColumnMargin();
  const [query, setQuery] = useState('');
  // The empty list's text depends on this rather than on query, so that "no results" doesn't
  // appear for a text that hasn't been searched yet.
  const [settledQuery, setSettledQuery] = useState('');
  const [kind, setKind] = useState<SearchKind>('all');

  // Runs on each focus, so the keyboard also comes back when the user returns to the screen. The
  // callback has to stay the same between renders: with a new one each time, the effect would run
  // again after every keystroke.
  useFocusEffect(
    useCallback(() => {
      const timer = setTimeout(() => field.current?.focus(), KEYBOARD_DELAY_MS);
      // Leaving within the delay cancels it, so that the field isn't focused after the screen has
      // lost focus.
      return () => clearTimeout(timer);
    }, []),
  );
  useEffect(() => {
    const timer = setTimeout(() => setSettledQuery(query), TYPING_PAUSE_MS);
    return () => clearTimeout(timer);
  }, [query]);

  const candidates = useCandidates();
  const entries = useMemo(() => matchInstruments(candidates, settledQuery, kind), [candidates, settledQuery, kind]);

  const status = useAppSelector(marketsStatusSelector);
  const openInstrument = useOpenInstrument();
  const open = useCallback(
    (instrumentName: string) => {
      Keyboard.dismiss();
      openInstrument(instrumentName);
    },
    [openInstrument],
  );

  return (
    <Screen
      header={
        <HeaderWithSearch
          ref={field}
          value={query}
          onChangeText={setQuery}
          placeholder={t('SearchInstruments.Placeholder')}
          withTestnet
        />
      }
      footer={
        <BottomFilterContainer fullWidth={false} style={[styles.filter, { marginHorizontal }]}>
          <PillToggle
            options={[
              { key: 'all', label: t('SearchInstruments.All') },
              { key: 'spot', label: t('FuturesScreen.Spot') },
              { key: 'future', label: t('FuturesScreen.Futures') },
              { key: 'futureSpread', label: t('FuturesScreen.Spreads') },
            ]}
            value={kind}
            onChange={setKind}
            style={styles.toggle}
          />
        </BottomFilterContainer>
      }
    >
      <TopFade />
      <LegendList
        data={entries}
        keyExtractor={keyOf}
        getItemType={({ type }) => type}
        renderItem={({ item }) => <Entry entry={item} onPress={open} />}
        bottomInset={keyboardHeight ? keyboardHeight / 8 : undefined}
        ListEmptyComponent={
          settledQuery ? (
            <NoMatchingResult status={status} text={t('SearchInstruments.NoMatchingResults')} />
          ) : (
            <NoMatchingResult
              text={t('SearchInstruments.StartTyping')}
              illustration="search"
              imageStyle={styles.searchPicture}
            />
          )
        }
      />
    </Screen>
  );
}

/**
 * Gathers the three sources into one list and tags each record with its type, by which
 * matchInstruments filters and Entry picks the row. The futures and spreads follow the instrument
 * filter, the spot pairs don't. The memo keeps the array the same until a source changes;
 * otherwise the matches would be computed again on each render.
 */
function useCandidates(): Candidate[] {
  const { filter } = useInstrumentFilter();
  const { data: futures } = useFilteredFutures(filter);
  const spots = useSpotInstruments();
  const spreads = useFilteredFutureSpreads(filter);
  return useMemo(
    () => [
      ...futures.map((data) => ({ type: 'future', data }) as const),
      ...spots.map((data) => ({ type: 'spot', data }) as const),
      ...spreads.map((data) => ({ type: 'futureSpread', data }) as const),
    ],
    [futures, spots, spreads],
  );
}

/**
 * The prefix keeps a section's key apart from the instrument names.
 */
const keyOf = (entry: SearchEntry) => (entry.type === 'section' ? `section-${entry.title}` : nameOfCandidate(entry));

/**
 * Spot pairs and futures are both an InstrumentRecord, so FutureListItem draws either. The spread
 * is checked first because its record has another shape; after the second check only a section is
 * left, which has a title and can't be pressed.
 */
function Entry({ entry, onPress }: { entry: SearchEntry; onPress: (instrumentName: string) => void }) {
  if (entry.type === 'futureSpread') return <FutureSpreadListItem futureSpread={entry.data} onPress={onPress} />;
  if (entry.type !== 'section') return <FutureListItem future={entry.data} onPress={onPress} />;
  return (
    <View style={styles.section}>
      <Typography variant="body3SemiBold" color={theme.color.lightGray[80]}>
        {entry.title}
      </Typography>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { paddingHorizontal: 16, paddingTop: 12, backgroundColor: theme.color.darkGray[200] },
  searchPicture: { width: 100, height: 100, marginBottom: 0 },
  filter: { left: 0, right: 0 },
  toggle: { flex: 1 },
});
