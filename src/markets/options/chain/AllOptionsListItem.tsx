import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTicker } from '../../../live/useTicker';
import { FLEX_ALL_OPTIONS_ASK_BID_CELL_VALUE, FLEX_ALL_OPTIONS_STRIKE_CELL_VALUE } from '../chainLayout';
import { ExpectedPriceMoveHandler } from '../expected-move/ExpectedPriceMoveHandler';
import { isStrikeATM } from '../isStrikeATM';
import type { OptionPair } from '../types';
import { AllStrikeCell } from './AllStrikeCell';
import { BidAskCell } from './BidAskCell';
import { readBestPrices } from './readBestPrices';
import { rowStyles } from './rowStyles';

interface AllOptionsListItemProps extends OptionPair {
  isUsingSecondaryCurrency: boolean;
  /** All strikes of the expiry, ascending */
  strikes: readonly number[];
  onOptionPress: (instrumentName: string) => void;
  shouldShowDistance: boolean;
  /** Hides the row unless its strike is one of so many on each side of the underlying price */
  atm: number | undefined;
}

const TICKER_INTERVAL = { updateInterval: 3000 };

/** The call and the put of one strike. */
export const AllOptionsListItem = memo(function AllOptionsListItem({
  call,
  put,
  isUsingSecondaryCurrency,
  strikes,
  onOptionPress,
  shouldShowDistance,
  atm,
}: AllOptionsListItemProps) {
  const callTicker = useTicker(call?.instrument_name, TICKER_INTERVAL);
  const putTicker = useTicker(put?.instrument_name, TICKER_INTERVAL);
  if (!call || !put) return null;

  const strike = call.strike ?? 0;
  const underlyingPrice = callTicker?.underlying_price ?? 0;
  if (atm && !isStrikeATM({ strike, strikes, atm, underlyingPrice })) return null;

  const putUnderlyingPrice = putTicker?.underlying_price ?? 0;
  return (
    <View style={rowStyles.row}>
      <View style={styles.side}>
        <BidAskCell
          data={call}
          isUsingSecondaryCurrency={isUsingSecondaryCurrency}
          {...readBestPrices(callTicker)}
          isGreenBackground={strike < underlyingPrice}
          onPress={callTicker ? onOptionPress : openNothing}
        />
      </View>
      <AllStrikeCell
        strike={strike}
        underlyingPrice={underlyingPrice}
        shouldShowDistance={shouldShowDistance}
        instrumentName={call.instrument_name}
        style={styles.strike}
      />
      <View style={styles.side}>
        <BidAskCell
          data={put}
          isUsingSecondaryCurrency={isUsingSecondaryCurrency}
          {...readBestPrices(putTicker)}
          isGreenBackground={putUnderlyingPrice > 0 && strike > putUnderlyingPrice}
          onPress={putTicker ? onOptionPress : openNothing}
        />
      </View>
      <ExpectedPriceMoveHandler underlyingPrice={underlyingPrice} />
    </View>
  );
});

const openNothing = () => {};

const styles = StyleSheet.create({
  side: { flex: FLEX_ALL_OPTIONS_ASK_BID_CELL_VALUE },
  strike: { flex: FLEX_ALL_OPTIONS_STRIKE_CELL_VALUE },
});
