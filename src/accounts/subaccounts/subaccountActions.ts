/** Action keys: only one action of each kind runs at a time, across all screens. */
export const subaccountActions = {
  add: 'subaccounts/add',
  rename: 'subaccounts/rename',
  remove: 'subaccounts/remove',
} as const;

/** The second tap of a double tap may come after the first answer, and hit the row that has moved up. */
export const COOLDOWN_MS = 1_000;
