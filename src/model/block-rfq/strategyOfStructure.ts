import type { Direction } from '../../api-client/types/instruments.ts';
import { parseStrike } from '../instruments/strikes.ts';
import { ZolvantTypes } from '../instruments/ZolvantTypes.ts';
import { floatDivide } from '../numbers/decimalArithmetic.ts';
import { findGCD } from './findGCD.ts';
import { blockRfqStrategyConfigs } from './strategyConfigs.ts';

type Leg = { instrument_name: string; direction: Direction };
type LegWithAmount = Leg & { amount: number };

/** Whether the legs are a BTC future against an ETH future. */
export function isCrossCurrencySpread(legs: readonly Leg[]): boolean {
  return (
    isFutureSpread(legs) && ['BTC-', 'ETH-'].every((coin) => legs.some((leg) => leg.instrument_name.includes(coin)))
  );
}

function isFutureSpread(legs: readonly Leg[]): boolean {
  const [first, second] = legs;
  return (
    legs.length === 2 &&
    legs.every((leg) => ZolvantTypes.isFutureInstrument(leg.instrument_name)) &&
    first?.direction !== second?.direction &&
    first?.instrument_name !== second?.instrument_name
  );
}

/** The strategy of an instrument or combo, by its name; "Custom" for unknown combos. */
export function getStrategyNameFromComboId(name: string | null | undefined): string {
  const parts = ZolvantTypes.splitInstrument(name);
  if (!parts) return 'Custom';
  if (parts.isSpot) return 'Spot';
  if (parts.isFuture) return 'Future';
  if (parts.isOption) return parts.option_type === 'call' ? 'Call Option' : 'Put Option';
  if (parts.isFutureCombo) return 'Future Spread';
  const code = parts.comboId?.toLowerCase();
  return [...blockRfqStrategyConfigs.values()].find((config) => config.code === code)?.name ?? 'Custom';
}

/** The strategy of an RFQ, by its combo id if it has one. */
export function getBlockRfqStrategyName({ comboId, legs }: { comboId?: string; legs: readonly Leg[] }): string {
  if (comboId) return getStrategyNameFromComboId(comboId);
  return isCrossCurrencySpread(legs) ? 'Cross Currency Spread' : 'Custom';
}

type SlotLeg = { expiry: string; strike: string; type: string; coefficient: number };

/** A key for a set of legs, whatever their order. */
const keyOf = (legs: readonly SlotLeg[], sign: 1 | -1 = 1): string =>
  legs
    .map(({ expiry, strike, type, coefficient }) => `${expiry} ${strike} ${type} ${sign * coefficient}`)
    .sort()
    .join(', ');

// A structure with all legs reversed is the same strategy
const namesByKey = new Map(
  [...blockRfqStrategyConfigs.values()].flatMap(({ name, instrumentsConfig: { main, types = [], amountCoef } }) => {
    const legs = amountCoef.map((coefficient, index) => ({
      expiry: main[2 * index] ?? '',
      strike: main[2 * index + 1] ?? '',
      type: types[index] ?? '',
      coefficient,
    }));
    return [
      [keyOf(legs), name],
      [keyOf(legs, -1), name],
    ];
  }),
);

/** Returns a function that assigns tokens to values in order of appearance: "e1", "e2" … */
function numbered(letter: 'e' | 'x'): (value: string) => string {
  const tokens = new Map<string, string>();
  return (value) => {
    const token = tokens.get(value) ?? `${letter}${tokens.size + 1}`;
    tokens.set(value, token);
    return token;
  };
}

function getOptionStrategyName(options: readonly LegWithAmount[]): string {
  const unit = findGCD(options.map(({ amount }) => amount));
  const expiryToken = numbered('e');
  const strikeToken = numbered('x');
  const legs = options
    .map(({ instrument_name, direction, amount }) => {
      const [, expiry = '', strike = '', type = ''] = instrument_name.split('-');
      const ratio = floatDivide(amount, unit);
      return { expiry, strike, type, coefficient: direction === 'buy' ? ratio : -ratio };
    })
    .sort((a, b) => parseStrike(a.strike) - parseStrike(b.strike))
    .map((leg) => ({ ...leg, expiry: expiryToken(leg.expiry), strike: strikeToken(leg.strike) }));
  return namesByKey.get(keyOf(legs)) ?? 'Custom combo';
}

/**
 * Recognises a strategy by its legs, in either direction. The names are those of `blockRfqStrategyConfigs`. If there
 * are options, other legs are ignored. Undefined without legs.
 */
export function getStrategyName(legs: readonly LegWithAmount[]): string | undefined {
  const names = legs.map(({ instrument_name }) => instrument_name);
  const options = legs.filter(({ instrument_name }) => ZolvantTypes.isOptionInstrument(instrument_name));
  if (options.length > 0) return getOptionStrategyName(options);
  if (names.length === 0) return undefined;
  if (names.length === 1 && ZolvantTypes.isFutureInstrument(names[0])) return 'Future';
  if (isCrossCurrencySpread(legs)) return 'Cross Currency Spread';
  if (isFutureSpread(legs)) return 'Future Spread';
  return names.every(ZolvantTypes.isSpotInstrument) ? 'Spot' : 'Custom combo';
}
