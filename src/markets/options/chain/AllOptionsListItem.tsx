/*
 * Renders one strike of the chain as a row with the call on the left, the strike in the middle and
 * the put on the right. An optional filter first decides from the live underlying price whether
 * the strike is near enough to be shown. Prices and strike each read their own ticker, while the
 * row around them is memoized and gets only props that don't change with ticks.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useZolvantClient } from '../../../api-client/react/ZolvantClientContext';
import type { InstrumentRecord } from '../../../api-client/types/instruments';
import { useTicker } from '../../../live/useTicker';
import { TICKERS } from '../../../live/useTickers';
import { InstrumentPressable } from '../../../trading/market-rows/InstrumentPressable';
import { FLEX_ALL_OPTIONS_ASK_BID_CELL_VALUE, FLEX_ALL_OPTIONS_STRIKE_CELL_VALUE } from '../chainLayout';
import { ExpectedPriceMoveHandler } from '../expected-move/ExpectedPriceMoveHandler';
import { isStrikeATM } from '../isStrikeATM';
import type { OptionPair } from '../types';
import { AllStrikeCell } from './AllStrikeCell';
import { BidAskCell } from './BidAskCell';
import { OptionName } from './OptionName';
import { readBestPrices } from './readBestPrices';
import { rowStyles } from './rowStyles';

interface AllOptionsListItemProps extends OptionPair {
  isUsingSecondaryCurrency: boolean;
  /** All strikes of the expiry, ascending */
  strikes: readonly number[];
  onOptionPress: (instrumentName: string) => void;
  shouldShowDistance: boolean;
  /** Shows the row only if its strike is among this many on each side of the underlying price */
  atm: number | undefined;
}

/**
 * One constant for all option tickers here, so the options object keeps its identity across
 * renders.
 */
const TICKER_INTERVAL = { updateInterval: 3000 };
const useOptionTicker = (option: InstrumentRecord | undefined) => useTicker(option?.instrument_name, TICKER_INTERVAL);

/** The call and the put of one strike. */
export const AllOptionsListItem = memo(function AllOptionsListItem({ atm, strikes, ...row }: AllOptionsListItemProps) {
  // Without a limit, or with 0, the strike is shown unconditionally and no ticker is read just for
  // filtering.
  return atm ? <RowAtTheMoney {...row} atm={atm} strikes={strikes} /> : <Row {...row} />;
});

/**
 * Leaves out what only the filter needs, so a new strikes array doesn't re-render the memoized
 * row.
 */
type RowProps = Omit<AllOptionsListItemProps, 'atm' | 'strikes'>;

function RowAtTheMoney({ atm, strikes, ...row }: RowProps & { atm: number; strikes: readonly number[] }) {
  // Re-renders with the call's ticker, but passes the row the same props each time, so its memo
  // holds. Until a ticker arrives the price counts as 0.
  const underlyingPrice = useOptionTicker(row.call)?.underlying_price ?? 0;
  return isStrikeATM({ strike: row.call?.strike ?? 0, strikes, atm, underlyingPrice }) && <Row {...row} />;
}

// Each part subscribes to its ticker by itself, so that ticks don't re-render the slower pressables around the prices

const Row = memo(function Row({ call, put, isUsingSecondaryCurrency, onOptionPress, shouldShowDistance }: RowProps) {
  const client = useZolvantClient();
  // Called as a plain function, not used as a component: a component defined inside the render
  // would be a new type each time and remount its children.
  const side = (option: InstrumentRecord) => (
    <InstrumentPressable
      instrumentName={option.instrument_name}
      // An option without a ticker can't be opened yet
      onPress={(name) => client.latest(TICKERS.prefix + name) && onOptionPress(name)}
      style={styles.side}
    >
      <OptionName option={option} />
      <Prices option={option} isUsingSecondaryCurrency={isUsingSecondaryCurrency} />
    </InstrumentPressable>
  );
  // A strike needs both options to get a row. The check stands after the hook, which has to run on
  // each render.
  if (!call || !put) return null;
  return (
    <View style={rowStyles.row}>
      {side(call)}
      <Strike option={call} shouldShowDistance={shouldShowDistance} />
      {side(put)}
    </View>
  );
});

function Prices({ option, ...props }: { option: InstrumentRecord; isUsingSecondaryCurrency: boolean }) {
  const ticker = useOptionTicker(option);
  const { strike = 0, option_type } = option;
  const underlyingPrice = ticker?.underlying_price ?? 0;
  // A call is in the money below the underlying price, a put above it. At a price of 100,000 the
  // 95,000 call and the 105,000 put qualify, and a strike of exactly 100,000 does for neither. An
  // unknown price counts as 0, which would put each put with a positive strike in the money; the
  // check for a price above 0 below prevents that.
  const isInTheMoney = option_type === 'put' ? strike > underlyingPrice : strike < underlyingPrice;
  return (
    <BidAskCell
      {...props}
      data={option}
      {...readBestPrices(ticker)}
      isGreenBackground={underlyingPrice > 0 && isInTheMoney}
    />
  );
}

/**
 * Reads the underlying price from the call's ticker, which stands for both sides of the row, and
 * shares it with the expected move.
 */
function Strike({ option, shouldShowDistance }: { option: InstrumentRecord; shouldShowDistance: boolean }) {
  const underlyingPrice = useOptionTicker(option)?.underlying_price ?? 0;
  return (
    <>
      <AllStrikeCell
        strike={option.strike}
        underlyingPrice={underlyingPrice}
        shouldShowDistance={shouldShowDistance}
        instrumentName={option.instrument_name}
        style={styles.strike}
      />
      <ExpectedPriceMoveHandler underlyingPrice={underlyingPrice} />
    </>
  );
}

const styles = StyleSheet.create({
  side: { flex: FLEX_ALL_OPTIONS_ASK_BID_CELL_VALUE },
  strike: { flex: FLEX_ALL_OPTIONS_STRIKE_CELL_VALUE },
});
