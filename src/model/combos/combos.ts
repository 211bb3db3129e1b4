/*
 * Defines the strategies that combos are built from and looks them up by type or, through the map,
 * by id. Each strategy is written as a row of short strings; `define` cuts the id from the syntax,
 * and `defineLegs` turns the list of legs into objects once, when the module is loaded. Masks tie
 * the parts together: X1 to X4 stand for strikes, E1 and E2 for expiries, and a mask has the same
 * value in a combo's syntax and in all its legs.
 */
import { floatMultiply } from '../numbers/decimalArithmetic.ts';

/**
 * The object gives the values and the type of the same name their union, so `ComboCategory` can be
 * used both in expressions and in type positions.
 */
export const ComboCategory = {
  FutureSpread: 'Future Spread',
  VerticalSpread: 'Vertical Spread',
  VerticalSpreadAdvanced: 'Vertical Spread (Advanced)',
  VolatilitySpread: 'Volatility Spread',
  NeutralSpread: 'Neutral Spread',
  InterestRateSpread: 'Interest Rate Spread',
  CalendarSpread: 'Calendar Spread',
} as const;
export type ComboCategory = (typeof ComboCategory)[keyof typeof ComboCategory];

/** In display order. */
export const LISTED_CATEGORIES: readonly ComboCategory[] = [
  ComboCategory.FutureSpread,
  ComboCategory.VerticalSpread,
  ComboCategory.VerticalSpreadAdvanced,
  ComboCategory.CalendarSpread,
  ComboCategory.VolatilitySpread,
  ComboCategory.NeutralSpread,
  ComboCategory.InterestRateSpread,
];

/**
 * The letters are those that end an option's name, and `defineLegs` relies on them when it reads a
 * leg's syntax.
 */
export const OptionType = { CALL: 'C', PUT: 'P' } as const;
export type OptionType = (typeof OptionType)[keyof typeof OptionType];

export const LegType = { OPTION: 'OPTION', FUTURE: 'FUTURE' } as const;
export type LegType = (typeof LegType)[keyof typeof LegType];

/**
 * These texts are more than labels: `getComboByType` searches for them, and `sortComboInstruments`
 * orders combos by them in lower case. Changing one affects both.
 */
export const ComboType = {
  FUTURE_SPREAD: 'Future spread',
  CALL_SPREAD: 'Call spread',
  CALL_RATIO_SPREAD_1X2: 'Call Ratio Spread 1x2',
  CALL_RATIO_SPREAD_1X3: 'Call Ratio Spread 1x3',
  CALL_RATIO_SPREAD_2X3: 'Call Ratio Spread 2x3',
  PUT_SPREAD: 'Put spread',
  PUT_RATIO_SPREAD_1X2: 'Put Ratio Spread 1x2',
  PUT_RATIO_SPREAD_1X3: 'Put Ratio Spread 1x3',
  PUT_RATIO_SPREAD_2X3: 'Put Ratio Spread 2x3',
  STRADDLE: 'Straddle',
  STRANGLE: 'Strangle',
  STRANGLE_ITM: 'Strangle (ITM)',
  RISK_REVERSAL: 'Risk Reversal',
  RISK_REVERSAL_ITM: 'Risk Reversal (ITM)',
  CALL_CALENDAR_SPREAD: 'Call Calendar Spread',
  PUT_CALENDAR_SPREAD: 'Put Calendar Spread',
  CALL_DIAGONAL_CALENDAR_SPREAD: 'Call Diagonal Calendar Spread',
  PUT_DIAGONAL_CALENDAR_SPREAD: 'Put Diagonal Calendar Spread',
  STRADDLE_CALENDAR: 'Straddle Calendar',
  DIAGONAL_STRADDLE_CALLENDAR: 'Diagonal Straddle Calendar',
  REVERSAL_CONVERSION: 'Reversal / Conversion',
  CALL_BUTTERFLY: 'Call Butterfly',
  PUT_BUTTERFLY: 'Put Butterfly',
  IRON_BUTTERFLY: 'Iron Butterfly',
  SKINNY_CALL_BUTTERFLY: 'Skinny Call Butterfly',
  SKINNY_PUT_BUTTERFLY: 'Skinny Put Butterfly',
  CALL_LADDER: 'Call Ladder',
  PUT_LADDER: 'Put Ladder',
  CALL_CONDOR: 'Call Condor',
  PUT_CONDOR: 'Put Condor',
  IRON_CONDOR: 'Iron Condor',
  BOX: 'Box',
  JELLY_ROLL: 'Jelly Roll',
} as const;
export type ComboType = (typeof ComboType)[keyof typeof ComboType];

/** Strikes must be ascending (X1 < X2 …), or only different. */
export type StrikesConstraint = '<' | '!=';

/**
 * One leg as a template, with masks that are replaced by the chosen expiry and strike. The two
 * disabled flags depend on the legs before it, so moving a leg within its row changes them.
 */
export type ComboLegDefinition = {
  /** The leg's name after its currency, with masks in place of expiry and strike: E1-X1-C, or E1 for a future. */
  syntax: string;
  /** Signed ratio, positive if the combo buys the leg. */
  value: number;
  /**
   * A future has CALL here too, because its syntax doesn't end with -P. Check `legType` before
   * relying on this field.
   */
  optionType: OptionType;
  /** The expiry is already chosen with an earlier leg. */
  expiryDisabled: boolean;
  /** The strike is already chosen with an earlier leg, or the leg has none. */
  strikeDisabled: boolean;
  /** Undefined for options. */
  legType?: LegType;
};

/**
 * A strategy with its name pattern and its legs. For option strategies, the values in a combo's
 * name are matched to the masks of `syntax` by position: with PS-E1-X2_X1, the name
 * BTC-PS-28JUN24-2_1 gives X2 = 2 and X1 = 1. Reordering the masks would therefore assign strikes
 * to the wrong legs.
 */
export type ComboDefinition = {
  /**
   * Has to differ between strategies, since `getComboByType` returns the first match.
   */
  type: ComboType;
  comboCategory: ComboCategory;
  /**
   * The combo's name after its currency, with masks in place of expiries and strikes. E1 is the earlier expiry. The
   * order of the masks can differ from that of the legs.
   */
  syntax: string;
  /**
   * The part of `syntax` before its first hyphen, and also the key in `combos`.
   */
  comboId: string;
  /**
   * Rows that don't set it get "<". The diagonal strategies use "!=", as their two strikes belong
   * to different expiries and may be in either order.
   */
  strikesConstraint: StrikesConstraint;
  /** In a fixed order; the first leg is bought. */
  legs: readonly ComboLegDefinition[];
};

/**
 * Reads a list such as "+1 E2, -1 E1", where a comma and a space separate the legs and a space
 * separates ratio and syntax. The flags follow from the order: in "+1 E1-X1-C, -1 E1-X2-C" the
 * second leg has its expiry disabled, because E1 was taken by the first, but X2 is still free.
 */
function defineLegs(legs: string): ComboLegDefinition[] {
  // Holds expiry and strike masks together, which works because they start with different letters.
  // It is new for each strategy, so rows don't influence each other.
  const taken = new Set<string>();
  // Tells whether an earlier leg had the mask, and marks it as taken. The answer has to be read
  // before the mask is added, or it would be true even on first use.
  const take = (mask: string) => {
    const isTaken = taken.has(mask);
    taken.add(mask);
    return isTaken;
  };
  return legs.split(', ').map((leg) => {
    // The sign stays with the ratio, and `Number` accepts a leading plus: "+1" becomes 1 and "-3"
    // becomes -3.
    const [value = '', syntax = ''] = leg.split(' ');
    // For E1-X1-C this gives E1 and X1; the option letter is dropped here and read from the end of
    // the syntax instead. A future such as E2 has no second part, so its strike is undefined.
    const [expiry = '', strike] = syntax.split('-');
    // The calls of `take` change the set, so each mask must be taken just once per leg. For a
    // future, the check for undefined comes first and keeps undefined out of the set.
    const definition: ComboLegDefinition = {
      syntax,
      value: Number(value),
      optionType: syntax.endsWith('-P') ? OptionType.PUT : OptionType.CALL,
      expiryDisabled: take(expiry),
      strikeDisabled: strike === undefined || take(strike),
    };
    // Option legs don't get the key at all, so they have no `legType` rather than one that says
    // OPTION.
    return strike === undefined ? { ...definition, legType: LegType.FUTURE } : definition;
  });
}

function define(
  type: ComboType,
  comboCategory: ComboCategory,
  syntax: string,
  legs: string,
  strikesConstraint: StrikesConstraint = '<',
): [string, ComboDefinition] {
  // CSR12-E1-X1_X2 gives CSR12. The syntax must contain a hyphen: without one, `indexOf` returns
  // -1 and the last character would be cut off.
  const comboId = syntax.slice(0, syntax.indexOf('-'));
  // A pair of key and value, as the `Map` constructor expects it. Ids must be unique, since a
  // later row with the same id would silently replace the earlier one.
  return [comboId, { type, comboCategory, syntax, comboId, strikesConstraint, legs: defineLegs(legs) }];
}

const {
  FutureSpread,
  VerticalSpread,
  VerticalSpreadAdvanced,
  VolatilitySpread,
  NeutralSpread,
  InterestRateSpread,
  CalendarSpread,
} = ComboCategory;

/** All strategies by id, which is the second part of a combo's name. */
export const combos: ReadonlyMap<string, ComboDefinition> = new Map([
  define(ComboType.FUTURE_SPREAD, FutureSpread, 'FS-E2_E1', '+1 E2, -1 E1'),
  define(ComboType.CALL_SPREAD, VerticalSpread, 'CS-E1-X1_X2', '+1 E1-X1-C, -1 E1-X2-C'),
  define(ComboType.CALL_RATIO_SPREAD_1X2, VerticalSpreadAdvanced, 'CSR12-E1-X1_X2', '+1 E1-X1-C, -2 E1-X2-C'),
  define(ComboType.CALL_RATIO_SPREAD_1X3, VerticalSpreadAdvanced, 'CSR13-E1-X1_X2', '+1 E1-X1-C, -3 E1-X2-C'),
  define(ComboType.CALL_RATIO_SPREAD_2X3, VerticalSpreadAdvanced, 'CSR23-E1-X1_X2', '+2 E1-X1-C, -3 E1-X2-C'),
  define(ComboType.PUT_SPREAD, VerticalSpread, 'PS-E1-X2_X1', '+1 E1-X2-P, -1 E1-X1-P'),
  define(ComboType.PUT_RATIO_SPREAD_1X2, VerticalSpreadAdvanced, 'PSR12-E1-X2_X1', '+1 E1-X2-P, -2 E1-X1-P'),
  define(ComboType.PUT_RATIO_SPREAD_1X3, VerticalSpreadAdvanced, 'PSR13-E1-X2_X1', '+1 E1-X2-P, -3 E1-X1-P'),
  define(ComboType.PUT_RATIO_SPREAD_2X3, VerticalSpreadAdvanced, 'PSR23-E1-X2_X1', '+2 E1-X2-P, -3 E1-X1-P'),
  define(ComboType.STRADDLE, VolatilitySpread, 'STRD-E1-X1', '+1 E1-X1-C, +1 E1-X1-P'),
  define(ComboType.STRANGLE, VolatilitySpread, 'STRG-E1-X1_X2', '+1 E1-X1-P, +1 E1-X2-C'),
  define(ComboType.STRANGLE_ITM, VolatilitySpread, 'GUTS-E1-X1_X2', '+1 E1-X1-C, +1 E1-X2-P'),
  define(ComboType.RISK_REVERSAL, VerticalSpread, 'RR-E1-X1_X2', '+1 E1-X1-P, -1 E1-X2-C'),
  define(ComboType.RISK_REVERSAL_ITM, VerticalSpread, 'RRITM-E1-X1_X2', '+1 E1-X1-C, -1 E1-X2-P'),
  define(ComboType.CALL_CALENDAR_SPREAD, CalendarSpread, 'CCAL-E2_E1-X1', '+1 E2-X1-C, -1 E1-X1-C'),
  define(ComboType.PUT_CALENDAR_SPREAD, CalendarSpread, 'PCAL-E2_E1-X1', '+1 E2-X1-P, -1 E1-X1-P'),
  define(ComboType.CALL_DIAGONAL_CALENDAR_SPREAD, CalendarSpread, 'CDIAG-E2_E1-X2_X1', '+1 E2-X2-C, -1 E1-X1-C', '!='),
  define(ComboType.PUT_DIAGONAL_CALENDAR_SPREAD, CalendarSpread, 'PDIAG-E2_E1-X2_X1', '+1 E2-X2-P, -1 E1-X1-P', '!='),
  define(
    ComboType.STRADDLE_CALENDAR,
    CalendarSpread,
    'STDC-E2_E1-X1',
    '+1 E2-X1-C, +1 E2-X1-P, -1 E1-X1-C, -1 E1-X1-P',
  ),
  define(
    ComboType.DIAGONAL_STRADDLE_CALLENDAR,
    CalendarSpread,
    'DSTDC-E2_E1-X2_X1',
    '+1 E2-X2-C, +1 E2-X2-P, -1 E1-X1-C, -1 E1-X1-P',
    '!=',
  ),
  define(ComboType.REVERSAL_CONVERSION, InterestRateSpread, 'REV-E1-X1', '+1 E1-X1-C, -1 E1-X1-P'),
  define(ComboType.CALL_BUTTERFLY, NeutralSpread, 'CBUT-E1-X1_X2_X3', '+1 E1-X1-C, -2 E1-X2-C, +1 E1-X3-C'),
  define(ComboType.PUT_BUTTERFLY, NeutralSpread, 'PBUT-E1-X1_X2_X3', '+1 E1-X1-P, -2 E1-X2-P, +1 E1-X3-P'),
  define(ComboType.IRON_BUTTERFLY, NeutralSpread, 'IBUT-E1-X1_X2_X3', '+1 E1-X1-P, -1 E1-X2-C, -1 E1-X2-P, +1 E1-X3-C'),
  define(ComboType.SKINNY_CALL_BUTTERFLY, NeutralSpread, 'CBUT111-E1-X1_X2_X3', '+1 E1-X1-C, -1 E1-X2-C, +1 E1-X3-C'),
  define(ComboType.SKINNY_PUT_BUTTERFLY, NeutralSpread, 'PBUT111-E1-X1_X2_X3', '+1 E1-X1-P, -1 E1-X2-P, +1 E1-X3-P'),
  define(ComboType.CALL_LADDER, VerticalSpreadAdvanced, 'CLAD-E1-X1_X2_X3', '+1 E1-X1-C, -1 E1-X2-C, -1 E1-X3-C'),
  define(ComboType.PUT_LADDER, VerticalSpreadAdvanced, 'PLAD-E1-X3_X2_X1', '+1 E1-X3-P, -1 E1-X2-P, -1 E1-X1-P'),
  define(
    ComboType.CALL_CONDOR,
    VerticalSpreadAdvanced,
    'CCOND-E1-X1_X2_X3_X4',
    '+1 E1-X1-C, -1 E1-X2-C, -1 E1-X3-C, +1 E1-X4-C',
  ),
  define(
    ComboType.PUT_CONDOR,
    VerticalSpreadAdvanced,
    'PCOND-E1-X1_X2_X3_X4',
    '+1 E1-X1-P, -1 E1-X2-P, -1 E1-X3-P, +1 E1-X4-P',
  ),
  define(
    ComboType.IRON_CONDOR,
    NeutralSpread,
    'ICOND-E1-X1_X2_X3_X4',
    '+1 E1-X1-P, -1 E1-X2-P, -1 E1-X3-C, +1 E1-X4-C',
  ),
  define(ComboType.BOX, InterestRateSpread, 'BOX-E1-X1_X2', '+1 E1-X1-C, -1 E1-X1-P, -1 E1-X2-C, +1 E1-X2-P'),
  define(ComboType.JELLY_ROLL, InterestRateSpread, 'JR-E2_E1-X1', '+1 E2-X1-C, -1 E2-X1-P, -1 E1-X1-C, +1 E1-X1-P'),
]);

/**
 * Goes through the strategies in the order of the table and compares the exact text; undefined if
 * none matches.
 */
export const getComboByType = (type: string): ComboDefinition | undefined =>
  [...combos.values()].find((definition) => definition.type === type);

/** The app doesn't use it. */
export function hasMultipleExpiries(type: string): boolean {
  // An unknown type leads to an empty syntax, which contains neither mask, so the result is false.
  // FS-E2_E1 has both, STRD-E1-X1 just the first.
  const syntax = getComboByType(type)?.syntax ?? '';
  return syntax.includes('E1') && syntax.includes('E2');
}

/** The minimum price of strategies that buy two options; undefined for all others. */
export const getMinOrderPrice = (comboId: string | undefined, tickSize: number): number | undefined =>
  comboId === 'STRD' || comboId === 'STRG' || comboId === 'GUTS' ? floatMultiply(tickSize, 2) : undefined;
