/** What is selected in a text field. Both ends are the caret's place if nothing is. */
export type Selection = { start: number; end: number };
