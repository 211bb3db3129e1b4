/** px of each row of the option chain */
export const ROW_HEIGHT = 50;
/** px of the column titles above the rows */
export const HEADER_HEIGHT = 36;

// Shares of a row's width. The titles stand above their columns because both take them from here.

export const FLEX_ALL_OPTIONS_ASK_BID_CELL_VALUE = 2;
export const FLEX_ALL_OPTIONS_STRIKE_CELL_VALUE = 1;
/** Of the whole width */
export const ALL_OPTIONS_STRIKE_SHARE =
  FLEX_ALL_OPTIONS_STRIKE_CELL_VALUE / (FLEX_ALL_OPTIONS_STRIKE_CELL_VALUE + 2 * FLEX_ALL_OPTIONS_ASK_BID_CELL_VALUE);

export const FLEX_GREEKS_CELL_VALUE = 1.5;
export const FLEX_BID_ASK_MARK_CELL_VALUE = 2.5;
export const FLEX_STRIKE_CELL_VALUE = 0.85;
/** Of the whole width */
export const STRIKE_SHARE =
  FLEX_STRIKE_CELL_VALUE / (FLEX_STRIKE_CELL_VALUE + FLEX_GREEKS_CELL_VALUE + FLEX_BID_ASK_MARK_CELL_VALUE);
/** Spacing units of 8 px */
export const GREEKS_CELL_PUTS_PADDING_RIGHT = 1.5;

// Shares of a cell's width; the columns beside them have 1

export const FLEX_DELTA_COLUMN_VALUE = 1.25;
export const FLEX_VEGA_COLUMN_VALUE_PUTS = 1.25;
export const FLEX_MARK_COLUMN_VALUE = 0.9;
