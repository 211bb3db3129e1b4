/*
 * Reads, changes and describes a multiple choice kept as one string. Each function splits the
 * string, compares values as text and returns a new string, so numbers and strings mix freely and
 * no state is shared.
 */
import { t } from '../../i18n/translate';
import type { SelectOption } from './SelectOption';

type Value = string | number;

// Several chosen values are passed as one string, such as "BTC,ETH"

export const readChosenValues = (text: Value | undefined): string[] =>
  String(text ?? '')
    .split(',')
    .filter(Boolean);

/**
 * Sorts as text, so 2 and 12 give "12,2". The same set always gives the same string, whatever the
 * order of the taps.
 */
const joinChosenValues = (values: string[]): string => [...values].sort().join(',');

export const toggleChosenValue = (text: Value | undefined, value: Value): string => {
  const chosen = readChosenValues(text);
  const toggled = String(value);
  return joinChosenValues(chosen.includes(toggled) ? chosen.filter((one) => one !== toggled) : [...chosen, toggled]);
};

const selectableValues = (options: SelectOption<Value>[]): string[] =>
  options.filter(({ hide, disabled }) => !hide && !disabled).map(({ value }) => String(value));

/** Whether all selectable options are chosen. */
export const areAllChosen = (text: Value | undefined, options: SelectOption<Value>[]): boolean => {
  const chosen = readChosenValues(text);
  const selectable = selectableValues(options);
  // Without the length check, `every` would be true for an empty list.
  return selectable.length > 0 && selectable.every((value) => chosen.includes(value));
};

export const toggleAllValues = (text: Value | undefined, options: SelectOption<Value>[]): string =>
  areAllChosen(text, options) ? '' : joinChosenValues(selectableValues(options));

/** The text of a field with several chosen values, such as "BTC + 2 more". */
export const describeChosenValues = (text: Value | undefined, options: SelectOption<Value>[]): string | undefined => {
  const [first, ...others] = readChosenValues(text);
  if (first === undefined) return undefined;
  // Counts hidden and disabled options too, unlike `areAllChosen`: "A,B" among four options gives
  // A's label and "+ 1", not "All".
  if (others.length + 1 === options.length) return t('BottomSheetSelect.all');
  const label = options.find(({ value }) => String(value) === first)?.label;
  return others.length ? `${label ?? first} + ${others.length} ${t('BottomSheetSelect.more')}` : label;
};
