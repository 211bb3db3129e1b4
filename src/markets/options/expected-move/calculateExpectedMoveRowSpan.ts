type RowSpanOptions = {
  underlyingPrice: number;
  /** Ascending, one for each row */
  strikes: readonly number[];
  /** Distance from the price, in its unit */
  move: number;
  direction: 'up' | 'down';
};

/**
 * How many rows a move spans, from the boundary between the two strikes around the price. Each strike is in the middle
 * of its row. For a move that ends beyond all strikes, it is the number of rows passed.
 */
export function calculateExpectedMoveRowSpan({ underlyingPrice, strikes, move, direction }: RowSpanOptions): number {
  if (!(move > 0)) return 0;
  const sign = direction === 'up' ? 1 : -1;
  const target = underlyingPrice + sign * move;

  // A strike that equals the price lies below it
  const rowsBelow = strikes.filter((strike) => strike <= underlyingPrice).length;
  const next = strikes.findIndex((strike) => strike > target);
  const [strikeBefore, strikeAfter] = [strikes[next - 1], strikes[next]];
  if (strikeBefore === undefined || strikeAfter === undefined || target === strikes[0]) {
    return direction === 'up'
      ? strikes.filter((strike) => strike > underlyingPrice && strike < target).length
      : strikes.filter((strike) => strike <= underlyingPrice && strike > target).length;
  }

  const targetRow = next - 1 + (target - strikeBefore) / (strikeAfter - strikeBefore);
  return Math.round(sign * (targetRow - (rowsBelow - 0.5)) * 100) / 100;
}
