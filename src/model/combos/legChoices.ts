import type { Direction, InstrumentRecord } from '../../api-client/types/instruments.ts';
import { parseStrike } from '../instruments/strikes.ts';
import { ZolvantTypes } from '../instruments/ZolvantTypes.ts';
import type { ComboLeg } from './comboNames.ts';
import { type ComboDefinition, LegType, type StrikesConstraint } from './combos.ts';

// For a form that creates combos, which the app doesn't have.

/** An available expiry. `expiration_timestamp` is 0 for the perpetual. */
export type ExpiryStrikes = { name: string; strikes: number[]; expiration_timestamp: number };

/** The chosen value of each mask, or an empty string. Strikes are written as 0.25 here, not 0d25. */
export type ChosenValues = Record<string, string>;

/** The available and selected values of one leg in a form. */
export type ComboLegChoice = {
  expiries: string[];
  strikes: string[];
  expiryDisabled: boolean;
  strikeDisabled: boolean;
  selectedExpiry: string;
  selectedStrike: string;
};

type Option = { name: string; rank: number };
type Choice<T extends Option = Option> = { mask: string; options: T[]; selected?: T };

/** The expiry code of a future or an option. */
export const getShortDateFromInstrument = (name: string): string => name.split('-')[1] ?? '';

/** The strike of an option; 0 for a name without one. */
export function getOptionInstrumentStrike(name: string): number {
  const strike = ZolvantTypes.splitInstrument(name)?.strike;
  return strike ? parseStrike(strike) : 0;
}

/** The expiries of the options among the instruments, by expiry code. */
export function getOptionsExpirations(instruments: readonly InstrumentRecord[]): Record<string, ExpiryStrikes> {
  const expiries: Record<string, ExpiryStrikes> = {};
  for (const { instrument_name, kind, expiration_timestamp } of instruments) {
    if (kind !== 'option') continue;
    const name = getShortDateFromInstrument(instrument_name);
    const strike = getOptionInstrumentStrike(instrument_name);
    expiries[name] ??= { name, strikes: [], expiration_timestamp };
    if (!expiries[name].strikes.includes(strike)) expiries[name].strikes.push(strike);
  }
  return expiries;
}

/** The expiries of futures, by expiry code. */
export function getFutureExpirations(futures: readonly InstrumentRecord[]): Record<string, ExpiryStrikes> {
  const entries = futures.map(({ instrument_name, expiration_timestamp }) => {
    const name = getShortDateFromInstrument(instrument_name);
    return [name, { name, strikes: [], expiration_timestamp: name === 'PERPETUAL' ? 0 : expiration_timestamp }];
  });
  return Object.fromEntries(entries);
}

/** The expiry mask ("E") or the strike mask ("X") of a leg's syntax. */
export function getMaskFromLeg(syntax: string, letter: 'E' | 'X'): string {
  const start = syntax.indexOf(letter);
  return start < 0 ? '' : syntax.slice(start, start + 2);
}

function choose<T extends Option>(mask: string, options: T[], name: string | undefined): Choice<T> {
  return { mask, options, selected: options.find((option) => option.name === name) };
}

function keepOptions(choice: Choice, isAllowed: (rank: number) => boolean): void {
  choice.options = choice.options.filter(({ rank }) => isAllowed(rank));
  choice.selected = choice.options.find(({ name }) => name === choice.selected?.name);
}

// Removes options that conflict with other choices. The choices are in ascending order of their masks.
function narrow(choices: readonly Choice[], relation: StrikesConstraint): void {
  const fits = relation === '<' ? (a: number, b: number) => a < b : (a: number, b: number) => a !== b;
  choices.forEach((lower, index) => {
    for (const higher of choices.slice(index + 1)) {
      const least = lower.selected?.rank;
      if (least !== undefined) keepOptions(higher, (rank) => fits(least, rank));
      const most = higher.selected?.rank;
      if (most !== undefined) keepOptions(lower, (rank) => fits(rank, most));
    }
  });
}

function sharedStrikes(strikeLists: readonly number[][]): Option[] {
  const [first = [], ...others] = strikeLists;
  return first
    .filter((strike) => others.every((strikes) => strikes.includes(strike)))
    .sort((a, b) => a - b)
    .map((strike) => ({ name: String(strike), rank: strike }));
}

const masksOf = (definition: ComboDefinition, letter: 'E' | 'X'): string[] =>
  [...new Set(definition.legs.map(({ syntax }) => getMaskFromLeg(syntax, letter)))].filter(Boolean).sort();

/**
 * Returns the options for each leg of a strategy, and the values without those that conflict with the strategy's
 * constraints.
 */
export function legsPosibleValues(
  expiries: Readonly<Record<string, ExpiryStrikes>>,
  definition: ComboDefinition,
  values: ChosenValues,
): [ComboLegChoice[], ChosenValues] {
  const available = Object.values(expiries)
    .map(({ name, strikes, expiration_timestamp }) => ({ name, strikes, rank: expiration_timestamp }))
    .sort((a, b) => a.rank - b.rank);

  const expiryMasks = masksOf(definition, 'E');
  const expiryChoices = expiryMasks.map((mask) => {
    const isOnly = expiryMasks.length === 1;
    const others = mask === 'E1' ? available.slice(0, -1) : available.slice(1);
    return choose(mask, isOnly ? available : others, values[mask]);
  });
  narrow(expiryChoices, '<');

  const strikeChoices = masksOf(definition, 'X').map((mask) => {
    const strikeLists = expiryChoices
      .filter((expiry) => definition.legs.some(({ syntax }) => syntax.startsWith(`${expiry.mask}-${mask}`)))
      .flatMap(({ selected }) => (selected ? [selected.strikes] : []));
    return choose(mask, sharedStrikes(strikeLists), values[mask]);
  });
  narrow(strikeChoices, definition.strikesConstraint);

  const choices = definition.legs.map((leg): ComboLegChoice => {
    const expiry = expiryChoices.find(({ mask }) => mask === getMaskFromLeg(leg.syntax, 'E'));
    const strike = strikeChoices.find(({ mask }) => mask === getMaskFromLeg(leg.syntax, 'X'));
    const strikeDisabled = leg.legType === LegType.FUTURE || !expiry?.selected || leg.strikeDisabled;
    return {
      expiries: expiry?.options.map(({ name }) => name) ?? [],
      strikes: strikeDisabled ? [] : (strike?.options.map(({ name }) => name) ?? []),
      expiryDisabled: leg.expiryDisabled,
      strikeDisabled,
      selectedExpiry: expiry?.selected?.name ?? '',
      selectedStrike: strike?.selected?.name ?? '',
    };
  });

  const kept = [...expiryChoices, ...strikeChoices].map(({ mask, selected }) => [mask, selected?.name ?? '']);
  return [choices, { ...values, ...Object.fromEntries(kept) }];
}

/** Whether every mask of the strategy's syntax has a value. */
export const isComboFormComplete = (syntax: string, values: ChosenValues): boolean =>
  Object.entries(values).every(([mask, value]) => value !== '' || !syntax.includes(mask));

export const getComboTrades = (
  legs: readonly ComboLeg[],
): { amount: string; instrument_name: string; direction: Direction }[] =>
  legs.map(({ instrument_name, amount }) => ({
    amount: String(Math.abs(amount)),
    instrument_name,
    direction: amount < 0 ? 'sell' : 'buy',
  }));
