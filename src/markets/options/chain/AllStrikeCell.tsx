/*
 * Shows a strike price, and on demand its distance from the underlying price and the user's
 * position in the instrument. The caller supplies the price, so the cell itself subscribes only to
 * the position in the store.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Typography } from '../../../design-system/text/Typography';
import { theme } from '../../../design-system/theme/theme';
import { countDecimals, toFixedAndRound } from '../../../model/numbers/decimalArithmetic';
import { formatNumber } from '../../../model/numbers/formatNumber';
import { useAppSelector } from '../../../store/hooks';
import { positionForInstrumentSelector } from '../../../store/selectors/userSelectors';
import { PositionIndicator } from './PositionIndicator';

/** Distance of a strike from the price in percent; undefined while the price is unknown. */
const getDistanceFromUnderlyingPrice = (strike = 0, underlyingPrice = 0): number | undefined =>
  underlyingPrice ? ((strike - underlyingPrice) / underlyingPrice) * 100 : undefined;

interface AllStrikeCellProps {
  /**
   * A missing strike is shown as 0.
   */
  strike: number | undefined;
  /** 0 while unknown */
  underlyingPrice: number;
  /**
   * A strike of 95,000 at an underlying price of 100,000 is (95,000 - 100,000) / 100,000 * 100, or
   * -5 percent: negative below the price, positive above.
   */
  shouldShowDistance: boolean;
  instrumentName: string;
  /**
   * Off by default, as in the rows that show call and put together, where one strike stands for
   * two instruments.
   */
  shouldShowPosition?: boolean;
  style?: StyleProp<ViewStyle>;
}

export const AllStrikeCell = memo(function AllStrikeCell({
  strike = 0,
  underlyingPrice,
  shouldShowDistance,
  instrumentName,
  shouldShowPosition = false,
  style,
}: AllStrikeCellProps) {
  // The hook has to run on each render, so the condition sits inside the selector. When positions
  // are off it gives undefined and no indicator is drawn.
  const position = useAppSelector((state) =>
    shouldShowPosition ? positionForInstrumentSelector(state, instrumentName) : undefined,
  );
  const distance = getDistanceFromUnderlyingPrice(strike, underlyingPrice);
  // The strike keeps all its own decimals, with at least 3 for names containing XRP or MATIC. So
  // 0.5 has one decimal and becomes 0.500, 0.5125 keeps four, and a BTC strike of 95,000 gets
  // none.
  return (
    <View style={[styles.cell, style]}>
      <Typography variant="subtitle1" style={styles.strike}>
        {formatNumber(strike, Math.max(countDecimals(strike), /XRP|MATIC/.test(instrumentName) ? 3 : 0))}
      </Typography>
      {shouldShowDistance && (
        // A blank keeps the strike in place until the price is known
        <Typography variant="body4" style={styles.distance}>
          {distance ? `${toFixedAndRound(distance, 2)}%` : ' '}
        </Typography>
      )}
      {position && <PositionIndicator instrumentName={instrumentName} position={position} />}
    </View>
  );
});

const styles = StyleSheet.create({
  cell: { alignItems: 'center', justifyContent: 'center', backgroundColor: theme.color.darkGray[60] },
  // Low line heights leave room for a position below
  strike: { lineHeight: 18 },
  distance: { lineHeight: 14 },
});
