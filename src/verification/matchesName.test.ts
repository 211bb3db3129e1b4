/*
 * Checks that name searches ignore case and accents but keep letters that merely look like marks.
 */
import { matchesName } from './matchesName';

test.each([
  ['İspanya', 'isp', true],
  ['España', 'ESPAN', true],
  ['Österreich', 'öst', true],
  ['대한민국', '민국', true],
  // Vowel signs are no accents
  ['भारत', 'भरत', false],
])('%s is found by %s: %s', (name, search, isFound) => {
  expect(matchesName(name, search)).toBe(isFound);
});
