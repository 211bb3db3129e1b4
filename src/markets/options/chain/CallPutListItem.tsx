/*
 * Renders one row of the calls or puts list. The memoized outer part holds the press handling and
 * the name for screen readers, while the inner part subscribes to the ticker of its instrument and
 * re-renders with it. From the underlying price in the ticker, the inner part decides whether the
 * row is shown at all and whether it is in the money. It then builds the cells once and lays them
 * out in mirrored order for calls and puts.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { InstrumentRecord } from '../../../api-client/types/instruments';
import { theme } from '../../../design-system/theme/theme';
import { useTicker } from '../../../live/useTicker';
import { ZolvantTypes } from '../../../model/instruments/ZolvantTypes';
import { InstrumentPressable } from '../../../trading/market-rows/InstrumentPressable';
import {
  FLEX_BID_ASK_MARK_CELL_VALUE,
  FLEX_GREEKS_CELL_VALUE,
  FLEX_STRIKE_CELL_VALUE,
  FLEX_VEGA_COLUMN_VALUE_PUTS,
  GREEKS_CELL_PUTS_PADDING_RIGHT,
} from '../chainLayout';
import { ExpectedPriceMoveHandler } from '../expected-move/ExpectedPriceMoveHandler';
import { isStrikeATM } from '../isStrikeATM';
import { AllStrikeCell } from './AllStrikeCell';
import { BidAskCell } from './BidAskCell';
import { DeltaVolumeCell } from './DeltaVolumeCell';
import { OptionName } from './OptionName';
import { readBestPrices } from './readBestPrices';
import { rowStyles } from './rowStyles';
import { VegaThetaCell } from './VegaThetaCell';

/**
 * The outer component is memoized, so the handler and the strikes should keep their identity
 * between renders of the list; a new function or array would re-render the row.
 */
interface CallPutListItemProps {
  type: 'calls' | 'puts';
  instrumentData: InstrumentRecord;
  isUsingSecondaryCurrency: boolean;
  isOpenActive: boolean;
  is24hVolActive: boolean;
  /** All strikes of the expiry, ascending */
  strikes: readonly number[];
  onPress: (instrumentName: string) => void;
  /** Shows the row only if its strike is among this many on each side of the underlying price */
  atm: number | undefined;
  shouldShowDistance: boolean;
}

/** One option with its greeks or statistics. */
export const CallPutListItem = memo(function CallPutListItem({ onPress, ...props }: CallPutListItemProps) {
  return (
    <InstrumentPressable instrumentName={props.instrumentData.instrument_name} onPress={onPress}>
      <OptionName option={props.instrumentData} />
      <Cells {...props} />
    </InstrumentPressable>
  );
});

/** The part that re-renders with ticks, without the slower pressable around it. */
function Cells({
  type,
  instrumentData,
  isUsingSecondaryCurrency,
  isOpenActive,
  is24hVolActive,
  strikes,
  atm,
  shouldShowDistance,
}: Omit<CallPutListItemProps, 'onPress'>) {
  const { instrument_name: name, base_currency, strike = 0 } = instrumentData;
  // Undefined until there is a ticker for the instrument, hence the fallbacks below. The hook has
  // to stay above the early return, as React needs the same hooks on every render.
  const ticker = useTicker(name);
  // 0 stands for an unknown price.
  const underlyingPrice = ticker?.underlying_price ?? 0;
  // Without a number of strikes, or with 0, the filter is off and each row shows. The check runs
  // again with every ticker, so a row can appear or vanish as the underlying price moves.
  if (atm && !isStrikeATM({ strike, strikes, atm, underlyingPrice })) return null;

  const isCalls = type === 'calls';
  // With the underlying at 60000, a call with strike 55000 is in the money and a put with that
  // strike is not. A strike equal to the price counts for neither, and while the price is unknown
  // no row is highlighted.
  const isInTheMoney = underlyingPrice > 0 && (isCalls ? strike < underlyingPrice : strike > underlyingPrice);

  const vegaTheta = (
    <VegaThetaCell
      vega={ticker?.greeks?.vega}
      theta={ticker?.greeks?.theta}
      isOpenActive={isOpenActive}
      openInterest={ticker?.open_interest}
      instrumentName={name}
      style={!isCalls && styles.putVega}
    />
  );
  // Delta and mark price fall back to 0 because the cell subtracts one from the other. Volume and
  // change may stay undefined, which the cell shows as a dash.
  const deltaVolume = (
    <DeltaVolumeCell
      delta={ticker?.greeks?.delta ?? 0}
      is24hVolActive={is24hVolActive}
      volume={ticker?.stats?.volume}
      priceChange={ticker?.stats?.price_change}
      instrumentName={name}
      baseCurrency={base_currency}
      markPrice={ticker?.mark_price ?? 0}
      isLinear={ZolvantTypes.isLinearInstrument(name)}
    />
  );
  // The spread supplies the best prices and volatilities of both sides. As the mark is shown, the
  // price cell leaves out its position bar; the strike cell is asked to show the position instead.
  const prices = (
    <View style={styles.prices}>
      <BidAskCell
        data={instrumentData}
        isUsingSecondaryCurrency={isUsingSecondaryCurrency}
        {...readBestPrices(ticker)}
        markPrice={ticker?.mark_price}
        markPriceIv={ticker?.mark_iv}
        isGreenBackground={isInTheMoney}
        withMark
      />
    </View>
  );
  const strikeCell = (
    <AllStrikeCell
      strike={strike}
      instrumentName={name}
      underlyingPrice={underlyingPrice}
      shouldShowDistance={shouldShowDistance}
      shouldShowPosition
      style={styles.strike}
    />
  );

  // The in-the-money style is set on the row and also passed to the price cell, whose own
  // background would otherwise cover it.
  return (
    <View style={[rowStyles.row, isInTheMoney && rowStyles.inTheMoney]}>
      {isCalls ? (
        <>
          <View style={styles.greeks}>
            {vegaTheta}
            {deltaVolume}
          </View>
          {prices}
          {strikeCell}
        </>
      ) : (
        <>
          {strikeCell}
          {prices}
          <View style={[styles.greeks, styles.putGreeks]}>
            {deltaVolume}
            {vegaTheta}
          </View>
        </>
      )}
      <ExpectedPriceMoveHandler underlyingPrice={underlyingPrice} />
    </View>
  );
}

/**
 * Only puts override the width of the vega column, with a constant of their own.
 */
const styles = StyleSheet.create({
  greeks: { flex: FLEX_GREEKS_CELL_VALUE, flexDirection: 'row' },
  putGreeks: { paddingRight: theme.space(GREEKS_CELL_PUTS_PADDING_RIGHT) },
  putVega: { flex: FLEX_VEGA_COLUMN_VALUE_PUTS },
  prices: { flex: FLEX_BID_ASK_MARK_CELL_VALUE, paddingHorizontal: 4 },
  strike: { flex: FLEX_STRIKE_CELL_VALUE },
});
