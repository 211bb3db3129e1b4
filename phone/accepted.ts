type Accepted = { pattern: RegExp; reason: string }[];

/** Accepted differences between a phone and the browser. The patterns match "screen: difference". */
const differences: Accepted = [];

/** Messages that the app may log. */
const messages: Accepted = [];

const without = (accepted: Accepted) => (found: string) => !accepted.some(({ pattern }) => pattern.test(found));
export const isUnexpectedDifference = without(differences);
export const isUnexpectedMessage = without(messages);
