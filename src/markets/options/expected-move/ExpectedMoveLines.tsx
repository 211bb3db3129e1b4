import { StyleSheet, View } from 'react-native';
import { ROW_HEIGHT } from '../chainLayout';
import type { SortingOrder } from '../types';
import { calculateExpectedMoveRowSpan } from './calculateExpectedMoveRowSpan';
import { useExpectedMove } from './useExpectedMove';

export const MARKER_COLOR = '#6F52FF';

type Direction = 'up' | 'down';

type ExpectedMoveLinesProps = {
  /** px of the strike cells */
  width: number;
  /** As seen on the screen */
  direction: Direction;
  underlyingPrice: number;
  /** Ascending */
  strikes: readonly number[];
  sortingOrder: SortingOrder;
  /** The maximum number of rows that a bar covers */
  atm: number | undefined;
  hideLeft?: boolean;
  hideRight?: boolean;
};

/** Converts a direction on the screen to one of the price: in ascending order, higher strikes are further down. */
const getCalculationsDirection = (direction: Direction, sortingOrder: SortingOrder): Direction =>
  (direction === 'up') === (sortingOrder === 'asc') ? 'down' : 'up';

/** Bars along the strikes within the expected move, in one direction. */
export function ExpectedMoveLines({
  width,
  direction,
  underlyingPrice,
  strikes,
  sortingOrder,
  atm = Number.POSITIVE_INFINITY,
  hideLeft,
  hideRight,
}: ExpectedMoveLinesProps) {
  const { expectedMoveUp, expectedMoveDown } = useExpectedMove();
  const priceDirection = getCalculationsDirection(direction, sortingOrder);
  const move = priceDirection === 'up' ? expectedMoveUp : expectedMoveDown;
  const rows = Math.min(
    calculateExpectedMoveRowSpan({ underlyingPrice, strikes, move, direction: priceDirection }),
    atm,
  );
  if (rows <= 0) return null;

  const isUp = direction === 'up';
  const height = rows * (ROW_HEIGHT + 1);
  const inner = isUp ? styles.roundTopRight : styles.roundBottomRight;
  const outer = isUp ? styles.roundTopLeft : styles.roundBottomLeft;
  return (
    <View style={[styles.group, { width, top: isUp ? 8 - rows * ROW_HEIGHT : 0 }]}>
      {!hideLeft && <View style={[styles.bar, { height }, hideRight ? outer : inner]} />}
      {!hideRight && <View style={[styles.bar, styles.right, { height }, outer]} />}
    </View>
  );
}

const RADIUS = 4;

const styles = StyleSheet.create({
  group: { position: 'absolute', zIndex: 1000, flexDirection: 'row' },
  bar: { width: 8, backgroundColor: MARKER_COLOR, opacity: 0.3 },
  right: { marginLeft: 'auto' },
  roundTopLeft: { borderTopLeftRadius: RADIUS },
  roundTopRight: { borderTopRightRadius: RADIUS },
  roundBottomLeft: { borderBottomLeftRadius: RADIUS },
  roundBottomRight: { borderBottomRightRadius: RADIUS },
});
