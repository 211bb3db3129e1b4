/** Of each kind one is under way at a time, whichever screen began it. */
export const subaccountActions = {
  add: 'subaccounts/add',
  rename: 'subaccounts/rename',
  remove: 'subaccounts/remove',
} as const;

/** The second press of a double press can come after the answer to the first, and hit the row that has moved up. */
export const LEAST_PAUSE_MS = 1_000;
