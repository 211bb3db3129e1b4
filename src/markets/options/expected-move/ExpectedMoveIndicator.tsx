import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Typography } from '../../../design-system/text/Typography';
import { countDecimals } from '../../../model/numbers/decimalArithmetic';
import { formatNumber } from '../../../model/numbers/formatNumber';
import { ROW_HEIGHT } from '../chainLayout';
import { isStrikeATM } from '../isStrikeATM';
import type { SortingOrder } from '../types';
import { ExpectedMoveLines, MARKER_COLOR } from './ExpectedMoveLines';
import { useExpectedMove } from './useExpectedMove';

type ExpectedMoveIndicatorProps = {
  /** px of the strike cells */
  width: number;
  /** All strikes of the expiry, ascending */
  strikes: readonly number[];
  /** Only those that have a row, ascending */
  rowStrikes: readonly number[];
  sortingOrder: SortingOrder;
  /** The edge where the strikes are; they are in the middle without it */
  direction?: 'left' | 'right';
  isActive: boolean;
  /** Only this many strikes show on each side of the underlying price */
  atm: number | undefined;
};

const getUnderlyingPriceDecimals = (price: number) => (price < 100 ? countDecimals(price) : 0);

/** Marks the underlying price between the rows of the strikes around it. Has to be placed right below the last row. */
export const ExpectedMoveIndicator = memo(function ExpectedMoveIndicator({
  width,
  strikes,
  rowStrikes,
  sortingOrder,
  direction,
  isActive,
  atm,
}: ExpectedMoveIndicatorProps) {
  const { underlyingPrice } = useExpectedMove();
  if (!isActive || !underlyingPrice) return null;

  const rowsBelow = rowStrikes.filter(
    (strike) =>
      (atm === undefined || isStrikeATM({ strike, strikes, atm, underlyingPrice })) &&
      // A strike that equals the price counts as below it
      (sortingOrder === 'asc' ? strike > underlyingPrice : strike <= underlyingPrice),
  ).length;
  const lines = { width, underlyingPrice, strikes: rowStrikes, sortingOrder, atm };
  const sides = { hideLeft: direction === 'left', hideRight: direction === 'right' };

  return (
    <View testID="ExpectedMoveIndicator" style={[styles.strip, { top: -(rowsBelow * ROW_HEIGHT + 11) }]}>
      {direction !== 'left' && <View style={styles.line} />}
      <View style={{ width }}>
        <ExpectedMoveLines {...lines} {...sides} direction="up" />
        <View style={styles.price}>
          <Typography variant="helperTextSemiBold" style={styles.text}>
            {formatNumber(underlyingPrice, getUnderlyingPriceDecimals(underlyingPrice))}
          </Typography>
        </View>
        <ExpectedMoveLines {...lines} {...sides} direction="down" />
      </View>
      {direction !== 'right' && <View style={styles.line} />}
    </View>
  );
});

const styles = StyleSheet.create({
  strip: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: 20,
    flexDirection: 'row',
    alignItems: 'center',
    // Lets presses through to the rows below
    pointerEvents: 'none',
  },
  line: { flex: 1, height: 1, backgroundColor: MARKER_COLOR },
  price: { backgroundColor: MARKER_COLOR, borderRadius: 4 },
  text: { textAlign: 'center' },
});
