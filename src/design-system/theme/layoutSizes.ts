/** px below the top safe-area inset */
export const HEADER_HEIGHT = 48;
/** px */
export const TAB_BAR_HEIGHT = 58;
/** Spacing units of 8 px, for lists that scroll under a floating list header */
export const LIST_TOP_INSET = 16.75;
/** px below the top safe-area inset */
export const LIST_HEADER_TOP_INSET = 56;
/** px. Forms, texts and sheets grow no wider. */
export const COLUMN_WIDTH = 520;
