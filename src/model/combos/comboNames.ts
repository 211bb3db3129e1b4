import { getTimestampFromExpiryString } from '../instruments/expiryCodes.ts';
import { ZolvantTypes } from '../instruments/ZolvantTypes.ts';
import { type ComboCategory, type ComboDefinition, ComboType, combos } from './combos.ts';

type Name = string | null | undefined;

/** Values of the masks, as written in instrument names; empty for masks that the strategy doesn't have. */
export type ComboValues = Record<'X1' | 'X2' | 'X3' | 'X4' | 'E1' | 'E2', string>;

/** `amount` is positive if bought, negative if sold. */
export type ComboLeg = { instrument_name: string; amount: number };

const noValues = (): ComboValues => ({ X1: '', X2: '', X3: '', X4: '', E1: '', E2: '' });

const isMask = (text: string): text is keyof ComboValues => text in noValues();

export const getComboByInstrument = (name: Name): ComboDefinition | undefined => combos.get(name?.split('-')[1] ?? '');

/** Only true for known strategies. The function of the same name in `ZolvantTypes` just checks the form of the name. */
export const isComboInstrument = (name: Name): boolean => getComboByInstrument(name) !== undefined;

function requireCombo(name: string): ComboDefinition {
  const definition = getComboByInstrument(name);
  if (!definition) throw new Error(`${name} is no combo of a known strategy`);
  return definition;
}

/** Throws if the strategy is unknown. */
export const getComboTypeByInstrument = (name: string): ComboType => requireCombo(name).type;

/** Throws if the strategy is unknown. */
export const getComboCategoryByInstrument = (name: string): ComboCategory => requireCombo(name).comboCategory;

export function getFutureSpreadComboValues(name: string): ComboValues {
  const [E2 = '', E1 = ''] = name.split('-')[2]?.split('_') ?? [];
  return { ...noValues(), E1, E2 };
}

// The parts after the combo id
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

/** Replaces the masks of a leg's syntax by their values, if any. The perpetual becomes "PERP". */
export function getInstrumentFromComboSyntax(syntax: string, values: Partial<ComboValues>, prefix: string): string {
  const filled = syntax.replace(/[EX]\d/g, (mask) => {
    const value = (isMask(mask) && values[mask]) || mask;
    return value === 'PERPETUAL' ? 'PERP' : value.replace('.', 'd');
  });
  return `${prefix}-${filled}`;
}

/** The legs of a combo, in the order of its strategy; null if the name isn't a combo of a known strategy. */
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

/** Sorts by strategy, then by later and earlier expiry. Throws for unknown strategies. */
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

/** Whether the instrument is a leg of the combo; false when the first name is no combo. */
export const isInstrumentInCombo = (comboName: string, instrumentName: string): boolean =>
  !!getComboLegsFromInstrumentName(comboName)?.some((leg) => leg.instrument_name === instrumentName);
