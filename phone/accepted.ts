type Accepted = { pattern: RegExp; reason: string }[];

/** What may differ between a phone and the browser, tested against "screen: difference". */
const differences: Accepted = [];

/** What the app may log. */
const messages: Accepted = [
  { pattern: /ImageBackground is deprecated/, reason: 'It works until React Native drops it' },
];

const without = (accepted: Accepted) => (found: string) => !accepted.some(({ pattern }) => pattern.test(found));
export const isUnexpectedDifference = without(differences);
export const isUnexpectedMessage = without(messages);
