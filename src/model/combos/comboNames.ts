import { getTimestampFromExpiryString } from '../instruments/expiryCodes.ts';
import { ZolvantTypes } from '../instruments/ZolvantTypes.ts';
import { type ComboCategory, type ComboDefinition, ComboType, combos } from './combos.ts';

type Name = string | null | undefined;

/** The value of each mask as names write it; empty where the strategy has no such mask. */
export type ComboValues = Record<'X1' | 'X2' | 'X3' | 'X4' | 'E1' | 'E2', string>;

/** `amount` is signed: above 0 bought, below 0 sold. */
export type ComboLeg = { instrument_name: string; amount: number };

const noValues = (): ComboValues => ({ X1: '', X2: '', X3: '', X4: '', E1: '', E2: '' });

const isMask = (text: string): text is keyof ComboValues => text in noValues();

export const getComboByInstrument = (name: Name): ComboDefinition | undefined => combos.get(name?.split('-')[1] ?? '');

/** Asks the table of strategies; the test of the same name in `ZolvantTypes` judges by the shape of the name alone. */
export const isComboInstrument = (name: Name): boolean => getComboByInstrument(name) !== undefined;

function requireCombo(name: string): ComboDefinition {
  const definition = getComboByInstrument(name);
  if (!definition) throw new Error(`${name} is no combo of a known strategy`);
  return definition;
}

/** Fails for a name of no known strategy. */
export const getComboTypeByInstrument = (name: string): ComboType => requireCombo(name).type;

/** Fails for a name of no known strategy. */
export const getComboCategoryByInstrument = (name: string): ComboCategory => requireCombo(name).comboCategory;

export function getFutureSpreadComboValues(name: string): ComboValues {
  const [E2 = '', E1 = ''] = name.split('-')[2]?.split('_') ?? [];
  return { ...noValues(), E1, E2 };
}

// What follows the combo id, in the order of the name.
const piecesOf = (text: string, partsBefore: number): string[] =>
  text.split('-').slice(partsBefore).join('-').split(/[-_]+/).filter(Boolean);

export function getOptionComboComboValues(name: string, definition: ComboDefinition): ComboValues {
  const values = noValues();
  const pieces = piecesOf(name, 2);
  piecesOf(definition.syntax, 1).forEach((mask, index) => {
    if (isMask(mask)) values[mask] = pieces[index] ?? '';
  });
  return values;
}

export const getComboValuesFromInstrumentName = (name: string, definition: ComboDefinition): ComboValues =>
  definition.type === ComboType.FUTURE_SPREAD
    ? getFutureSpreadComboValues(name)
    : getOptionComboComboValues(name, definition);

/** Fills the masks of a leg's syntax; a mask without a value stays. The perpetual is written "PERP". */
export function getInstrumentFromComboSyntax(syntax: string, values: Partial<ComboValues>, prefix: string): string {
  const filled = syntax.replace(/[EX]\d/g, (mask) => {
    const value = (isMask(mask) && values[mask]) || mask;
    return value === 'PERPETUAL' ? 'PERP' : value.replace('.', 'd');
  });
  return `${prefix}-${filled}`;
}

/** The legs in the order of the strategy; null for a name that is no combo of a known strategy. */
export function getComboLegsFromInstrumentName(name: Name): ComboLeg[] | null {
  const definition = getComboByInstrument(name);
  if (!name || !definition || !ZolvantTypes.isComboInstrument(name)) return null;
  const values = getComboValuesFromInstrumentName(name, definition);
  const [prefix = ''] = name.split('-', 1);
  return definition.legs.map(({ syntax, value }) => ({
    instrument_name: getInstrumentFromComboSyntax(syntax, values, prefix).replace(/-PERP$/, '-PERPETUAL'),
    amount: value,
  }));
}

/** The bought and the sold leg of a two-leg combo, each empty when there is none. */
export function getSortedLegs(legs: readonly ComboLeg[]): { long: string; short: string } {
  const sides = { long: '', short: '' };
  for (const { instrument_name, amount } of legs) sides[amount < 0 ? 'short' : 'long'] = instrument_name;
  return sides;
}

/** By strategy, then by the later and the earlier expiry. Every name must be of a known strategy. */
export function sortComboInstruments(names: readonly string[]): string[] {
  const entries = names.map((name) => {
    const definition = requireCombo(name);
    const { E1, E2 } = getComboValuesFromInstrumentName(name, definition);
    return {
      name,
      type: definition.type.toLowerCase(),
      later: getTimestampFromExpiryString(E2),
      earlier: getTimestampFromExpiryString(E1),
    };
  });
  return entries
    .sort((a, b) => a.type.localeCompare(b.type) || a.later - b.later || a.earlier - b.earlier)
    .map(({ name }) => name);
}
