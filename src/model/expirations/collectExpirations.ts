import type { SentMethods } from '../../api-client/methods/sentMethods.ts';

type ExpirationsAnswer = SentMethods['public/get_expirations']['result'];

/**
 * The expiry codes of every list of the answer, each at its first place. Undefined when the answer says nothing about
 * the currency or pair, so that the caller keeps what it has.
 */
export function collectExpirations(
  answer: ExpirationsAnswer | undefined,
  currencyOrPair: string,
): string[] | undefined {
  const lists = currencyOrPair === 'any' ? answer : answer?.[currencyOrPair.toLowerCase()];
  if (!lists) return undefined;
  return [...new Set(Object.values(lists).flatMap((codes) => (Array.isArray(codes) ? codes : [])))];
}
