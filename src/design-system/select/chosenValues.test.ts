/*
 * Checks the comma-separated value of a multiple choice: toggling one value, toggling all, and the
 * text that a field shows for it.
 */
import { areAllChosen, describeChosenValues, toggleAllValues, toggleChosenValue } from './chosenValues';

/**
 * Only A and B are selectable, yet all four count for the "All" text.
 */
const options = [{ value: 'A' }, { value: 'B' }, { value: 'C', disabled: true }, { value: 'D', hide: true }].map(
  (option) => ({ ...option, label: `${option.value} coin` }),
);
/**
 * Numeric values check that options are matched by their text form, and that 12 sorts before 2.
 */
const numbers = [2, 12, 3].map((value) => ({ value, label: `${value} days` }));

test.each([
  ['', 'B', 'B'],
  [undefined, 'B', 'B'],
  ['C,A', 'B', 'A,B,C'],
  ['A,B,C', 'B', 'A,C'],
  ['2', 12, '12,2'],
])('pressing a row of %j: %j gives %j', (text, value, result) => {
  expect(toggleChosenValue(text, value)).toBe(result);
});

test('all are chosen when every selectable option is; choosing all replaces the previous choice', () => {
  expect(toggleAllValues('C', options)).toBe('A,B');
  expect(areAllChosen('A,B', options)).toBe(true);
  expect(toggleAllValues('A,B', options)).toBe('');
  // Without a selectable option, nothing counts as all chosen.
  expect(areAllChosen('', [{ value: 'A', disabled: true }])).toBe(false);
});

test.each([
  ['A', options, 'A coin'],
  ['A,B', options, 'A coin + 1 more'],
  ['A,B,C,D', options, 'All'],
  ['12,2', numbers, '12 days + 1 more'],
  ['', numbers, undefined],
  ['', [], undefined],
])('the text of a field with the values %j', (text, among, result) => {
  expect(describeChosenValues(text, among)).toBe(result);
});
