import { useMemo, useState } from 'react';
import { View } from 'react-native';
import type { InstrumentRecord } from '../../../api-client/types/instruments.ts';
import { useEnvironment } from '../../../config/EnvironmentContext';
import { Deferred } from '../../../design-system/layout/Deferred';
import { Spacer } from '../../../design-system/layout/Spacer';
import { LegendList } from '../../../design-system/lists/LegendList';
import { globalStyles } from '../../../design-system/theme/globalStyles';
import { ROW_HEIGHT } from '../chainLayout';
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
  /** Shows only so many strikes on each side of the underlying price */
  atm: number | undefined;
  isLinear: boolean;
  onOptionPress: (instrumentName: string) => void;
}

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
  const [strikeCellWidth, setStrikeCellWidth] = useState(100);
  const { is24hVolActive, isOpenActive } = switches;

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
  const rowStrikes = useMemo(() => {
    const shown = type === 'all' ? pairs.flatMap(({ call, put }) => (call && put ? call : [])) : options;
    return sortByStrike(shown, 'asc').map(({ strike = 0 }) => strike);
  }, [type, pairs, options]);

  const shared = {
    strikes,
    isUsingSecondaryCurrency,
    shouldShowDistance,
    atm,
  };
  const list = {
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

  if (type === 'all') {
    return (
      <View style={globalStyles.flex}>
        <AllOptionsHeader
          sortingOrder={sortingOrder}
          changeSortingOrder={changeSortingOrder}
          onStrikeCellLayout={setStrikeCellWidth}
        />
        <LegendList
          {...list}
          data={pairs}
          keyExtractor={({ call, put }) => `${put?.instrument_name ?? ''}-${call?.instrument_name ?? ''}`}
          renderItem={({ item }) => (
            <Deferred height={ROW_HEIGHT}>
              <AllOptionsListItem {...shared} item={item} onOptionPress={onOptionPress} />
            </Deferred>
          )}
        />
      </View>
    );
  }
  return (
    <View style={globalStyles.flex}>
      <CallPutHeader
        {...switches}
        type={type}
        sortingOrder={sortingOrder}
        changeSortingOrder={changeSortingOrder}
        onStrikeCellLayout={setStrikeCellWidth}
        isLinear={isLinear}
      />
      <LegendList
        {...list}
        data={options}
        keyExtractor={({ instrument_name }) => instrument_name}
        renderItem={({ item }) => (
          <Deferred height={ROW_HEIGHT}>
            <CallPutListItem
              {...shared}
              type={type}
              instrumentData={item}
              is24hVolActive={is24hVolActive}
              isOpenActive={isOpenActive}
              onPress={onOptionPress}
            />
          </Deferred>
        )}
      />
    </View>
  );
}
