/** The selected range in a text field. Both ends are the caret's position if nothing is selected. */
export type Selection = { start: number; end: number };
