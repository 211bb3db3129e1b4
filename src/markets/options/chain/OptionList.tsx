/*
 * Builds one page of the chain for a single expiry: calls, puts, or both paired by strike. The
 * records are sorted and paired here, and the tickers of the first screenful are requested ahead.
 * Header and rows then receive the same sort order and column flags. The header reports the
 * measured width of the strike column back, and the expected move indicator in the footer uses it
 * together with the strikes of the rows. Filtering around the underlying price is left to the
 * rows, since they have the live price.
 */
import { useMemo, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import type { InstrumentRecord } from '../../../api-client/types/instruments';
import { useEnvironment } from '../../../config/EnvironmentContext';
import { Spacer } from '../../../design-system/layout/Spacer';
import { Staggered } from '../../../design-system/layout/Staggered';
import { LegendList } from '../../../design-system/lists/LegendList';
import { globalStyles } from '../../../design-system/theme/globalStyles';
import { usePrefetchTickers } from '../../../live/usePrefetchTickers';
import { useAppSelector } from '../../../store/hooks';
import { marketsStatusSelector } from '../../../store/selectors/inventorySelectors';
import { EMPTY_LIST } from '../../../store/selectors/pick';
import { ALL_OPTIONS_STRIKE_SHARE, ROW_HEIGHT, STRIKE_SHARE } from '../chainLayout';
import { ExpectedMoveIndicator } from '../expected-move/ExpectedMoveIndicator';
import type { OptionsPage, SortingOrder } from '../types';
import { AllOptionsHeader } from './AllOptionsHeader';
import { AllOptionsListItem } from './AllOptionsListItem';
import { CallPutHeader, type ColumnSwitches } from './CallPutHeader';
import { CallPutListItem } from './CallPutListItem';
import { pairByStrike, sortByStrike } from './optionRows';

interface OptionListProps extends ColumnSwitches {
  type: OptionsPage;
  /** The options of one expiry */
  optionData: readonly InstrumentRecord[];
  /** All strikes of the expiry, ascending */
  strikes: readonly number[];
  sortingOrder: SortingOrder;
  changeSortingOrder: () => void;
  /** Shows prices in dollars */
  isUsingSecondaryCurrency: boolean;
  shouldShowDistance: boolean;
  shouldShowExpectedPriceMove: boolean;
  /** Shows only this many strikes on each side of the underlying price */
  atm: number | undefined;
  isLinear: boolean;
  onOptionPress: (instrumentName: string) => void;
}

/**
 * Translates the page name to the option type in the records. The page with all options has no
 * entry, so look it up only after ruling that page out.
 */
const optionTypes = { calls: 'call', puts: 'put' };

/** One page of the option chain. */
export function OptionList({
  type,
  optionData,
  strikes,
  sortingOrder,
  changeSortingOrder,
  isUsingSecondaryCurrency,
  shouldShowDistance,
  shouldShowExpectedPriceMove,
  atm,
  isLinear,
  onOptionPress,
  ...switches
}: OptionListProps) {
  const { isTestnet } = useEnvironment();
  const { width, height } = useWindowDimensions();
  // The first render has no measurement yet and estimates the width from the window. The
  // initializer runs only once; later changes arrive through the layout callback of the header.
  const [strikeCellWidth, setStrikeCellWidth] = useState(() =>
    // Rounded, since a measured width that differs would re-render the whole list
    Math.round(width * (type === 'all' ? ALL_OPTIONS_STRIKE_SHARE : STRIKE_SHARE)),
  );
  // Rounded like the estimate, so that a measured 97.6 equals an estimated 98 and React skips the
  // update.
  const onStrikeCellLayout = (measured: number) => setStrikeCellWidth(Math.round(measured));
  const { is24hVolActive, isOpenActive } = switches;

  // Hooks can't be skipped, so both this list and the next one are computed on every page, and the
  // one that the page does not use stays empty.
  const pairs = useMemo(
    () => (type === 'all' ? pairByStrike(optionData, sortingOrder) : []),
    [type, optionData, sortingOrder],
  );
  const options = useMemo(
    () =>
      type === 'all'
        ? []
        : sortByStrike(
            optionData.filter(({ option_type }) => option_type === optionTypes[type]),
            sortingOrder,
          ),
    [type, optionData, sortingOrder],
  );
  // Ascending whatever the sort order on screen. On the page with all options, a strike counts
  // only if it has both a call and a put: with 50 and 60 complete and 55 having only a put, the
  // result is 50 and 60.
  const rowStrikes = useMemo(() => {
    const shown = type === 'all' ? pairs.flatMap(({ call, put }) => (call && put ? call : [])) : options;
    return sortByStrike(shown, 'asc').map(({ strike = 0 }) => strike);
  }, [type, pairs, options]);

  // Rounded up so that a partly visible row counts: a height of 800 with rows of 36 would give 23.
  // The window also contains the headers, so this is rather too many than too few.
  const rowsInView = Math.ceil(height / ROW_HEIGHT);
  // A pair contributes both of its sides, and one of them may be undefined. The flatMap below
  // drops those, so that only real names are requested.
  const optionsInView =
    type === 'all' ? pairs.slice(0, rowsInView).flatMap(({ call, put }) => [call, put]) : options.slice(0, rowsInView);
  usePrefetchTickers(optionsInView.flatMap((option) => option?.instrument_name ?? []));

  // Properties that the rows of both kinds of page need. They have to keep their identity where
  // possible, or memoized rows would re-render along with the list.
  const shared = {
    // Rows need the strikes only for the ATM filter: otherwise, a new strike would re-render them for nothing
    strikes: atm ? strikes : EMPTY_LIST,
    isUsingSecondaryCurrency,
    shouldShowDistance,
    atm,
  };
  const status = useAppSelector(marketsStatusSelector);
  // Common to both kinds of list. The indicator is part of the footer and therefore belongs to the
  // scrolled content. It receives all strikes of the expiry as well as those that have rows.
  const list = {
    status,
    bounces: false,
    withoutTopInset: true,
    ListFooterComponent: (
      <>
        <ExpectedMoveIndicator
          width={strikeCellWidth}
          strikes={strikes}
          rowStrikes={rowStrikes}
          sortingOrder={sortingOrder}
          direction={type === 'all' ? undefined : type === 'calls' ? 'right' : 'left'}
          isActive={shouldShowExpectedPriceMove}
          atm={atm}
        />
        <Spacer size={isTestnet ? 26.25 : 30.25} />
      </>
    ),
  };

  // Either side of a pair may be missing, so the key joins both names; a pair without a put has a
  // key that starts with the hyphen.
  if (type === 'all') {
    return (
      <View style={globalStyles.flex}>
        <AllOptionsHeader
          sortingOrder={sortingOrder}
          changeSortingOrder={changeSortingOrder}
          onStrikeCellLayout={onStrikeCellLayout}
        />
        <LegendList
          {...list}
          data={pairs}
          keyExtractor={({ call, put }) => `${put?.instrument_name ?? ''}-${call?.instrument_name ?? ''}`}
          renderItem={({ item }) => (
            <Staggered height={ROW_HEIGHT}>
              <AllOptionsListItem {...shared} {...item} onOptionPress={onOptionPress} />
            </Staggered>
          )}
        />
      </View>
    );
  }
  // The data holds each option of this type even with the filter on. A row outside the range
  // renders nothing by itself, so the length of the list says nothing about how many rows are
  // visible.
  return (
    <View style={globalStyles.flex}>
      <CallPutHeader
        {...switches}
        type={type}
        sortingOrder={sortingOrder}
        changeSortingOrder={changeSortingOrder}
        onStrikeCellLayout={onStrikeCellLayout}
        isLinear={isLinear}
      />
      <LegendList
        {...list}
        data={options}
        keyExtractor={({ instrument_name }) => instrument_name}
        renderItem={({ item }) => (
          <Staggered height={ROW_HEIGHT}>
            <CallPutListItem
              {...shared}
              type={type}
              instrumentData={item}
              is24hVolActive={is24hVolActive}
              isOpenActive={isOpenActive}
              onPress={onOptionPress}
            />
          </Staggered>
        )}
      />
    </View>
  );
}
