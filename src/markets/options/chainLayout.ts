/** px of each row of the option chain */
export const ROW_HEIGHT = 50;
/** px of the column titles above the rows */
export const HEADER_HEIGHT = 36;

// Flex values of a row's cells, shared by rows and titles so that titles are aligned with their columns.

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

// Flex values within a cell; the other columns have 1

export const FLEX_DELTA_COLUMN_VALUE = 1.25;
export const FLEX_VEGA_COLUMN_VALUE_PUTS = 1.25;
export const FLEX_MARK_COLUMN_VALUE = 0.9;
