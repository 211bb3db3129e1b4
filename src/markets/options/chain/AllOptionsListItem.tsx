import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { theme } from '../../../design-system/theme/theme';
import { useTicker } from '../../../startup/live/useTicker';
import { FLEX_ALL_OPTIONS_ASK_BID_CELL_VALUE, FLEX_ALL_OPTIONS_STRIKE_CELL_VALUE, ROW_HEIGHT } from '../chainLayout';
import { ExpectedPriceMoveHandler } from '../expected-move/ExpectedPriceMoveHandler';
import { isStrikeATM } from '../isStrikeATM';
import type { OptionPair } from '../types';
import { AllStrikeCell } from './AllStrikeCell';
import { BidAskCell } from './BidAskCell';
import { readBestPrices } from './readBestPrices';

interface AllOptionsListItemProps {
  item: OptionPair;
  isUsingSecondaryCurrency: boolean;
  /** All strikes of the expiry, ascending */
  strikes: readonly number[];
  onOptionPress: (instrumentName: string) => void;
  shouldShowDistance: boolean;
  /** Hides the row unless its strike is one of so many on each side of the underlying price */
  atm: number | undefined;
  onStrikeCellLayout: (width: number) => void;
}

const TICKER_INTERVAL = { updateInterval: 3000 };

/** The call and the put of one strike. */
export const AllOptionsListItem = memo(function AllOptionsListItem({
  item: { call, put },
  isUsingSecondaryCurrency,
  strikes,
  onOptionPress,
  shouldShowDistance,
  atm,
  onStrikeCellLayout,
}: AllOptionsListItemProps) {
  const callTicker = useTicker(call?.instrument_name, TICKER_INTERVAL);
  const putTicker = useTicker(put?.instrument_name, TICKER_INTERVAL);
  if (!call || !put) return null;

  const strike = call.strike ?? 0;
  const underlyingPrice = callTicker?.underlying_price ?? 0;
  if (atm && !isStrikeATM({ strike, strikes, atm, underlyingPrice })) return null;

  const putUnderlyingPrice = putTicker?.underlying_price ?? 0;
  // A press before the first ticker may be meant for the strike that the row showed until now
  const press = (name: string, isKnown: boolean) => isKnown && onOptionPress(name);
  return (
    <View style={styles.row}>
      <View style={styles.side}>
        <BidAskCell
          data={call}
          isUsingSecondaryCurrency={isUsingSecondaryCurrency}
          {...readBestPrices(callTicker)}
          isGreenBackground={strike < underlyingPrice}
          onPress={() => press(call.instrument_name, callTicker !== undefined)}
        />
      </View>
      <View style={styles.strike}>
        <AllStrikeCell
          strike={strike}
          underlyingPrice={underlyingPrice}
          shouldShowDistance={shouldShowDistance}
          onStrikeCellLayout={onStrikeCellLayout}
          instrumentName={call.instrument_name}
        />
      </View>
      <View style={styles.side}>
        <BidAskCell
          data={put}
          isUsingSecondaryCurrency={isUsingSecondaryCurrency}
          {...readBestPrices(putTicker)}
          isGreenBackground={putUnderlyingPrice > 0 && strike > putUnderlyingPrice}
          onPress={() => press(put.instrument_name, putTicker !== undefined)}
        />
      </View>
      <ExpectedPriceMoveHandler underlyingPrice={underlyingPrice} />
    </View>
  );
});

const styles = StyleSheet.create({
  row: {
    height: ROW_HEIGHT,
    flexDirection: 'row',
    alignItems: 'stretch',
    borderBottomWidth: 1,
    borderBottomColor: theme.color.darkGray[20],
  },
  side: { flex: FLEX_ALL_OPTIONS_ASK_BID_CELL_VALUE },
  strike: {
    flex: FLEX_ALL_OPTIONS_STRIKE_CELL_VALUE,
    justifyContent: 'center',
    backgroundColor: theme.color.darkGray[60],
  },
});
