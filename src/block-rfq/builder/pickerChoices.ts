import { getExpiries, getStrikes } from '../../model/block-rfq/instrumentTree';
import { getStrategyRulesPerLeg } from '../../model/block-rfq/strategyConfigs';
import { type BuilderMarket, type BuilderState, getStrategyConfig } from './BuilderState';

// What the expiry and strike pickers of each leg offer. The rules of a strategy put its legs in order, by numbered
// slots: the lower strike comes before the higher one. A picker offers only values that keep this order, and that leave
// some for the legs without a value yet.

type Slot<Value> = {
  slot: number;
  /** All values listed for the leg, ascending. */
  list: Value[];
  /** Index of the chosen value in the list; -1 for none. */
  position: number;
};

const areSlotsTheSame = (slots: readonly { slot: number }[]) => new Set(slots.map(({ slot }) => slot)).size <= 1;

/** The expiries to choose from for each leg. */
export function getAllowedExpiries(state: BuilderState, { instruments }: BuilderMarket): string[][] {
  const { legs, selectedStrategy } = state;
  const config = getStrategyConfig(state);
  const rules = config ? getStrategyRulesPerLeg(config.instrumentsConfig) : [];
  const slots = legs.map((leg, index): Slot<string> => {
    const list = leg.productType === 'spot' ? [] : getExpiries({ instruments, ...leg });
    return { slot: rules[index]?.expiry ?? 0, list, position: list.indexOf(leg.expiry ?? '') };
  });
  if (selectedStrategy === 'Cross Currency Spread' || areSlotsTheSame(slots)) return slots.map(({ list }) => list);
  return slots.map(({ slot, list }) => {
    const starts = slots
      .filter((other) => other.slot < slot)
      .map((lower) => Math.max(lower.position, 0) + slot - lower.slot);
    const ends = slots.flatMap((higher, other) => {
      if (higher.slot <= slot) return [];
      const position = list.indexOf(legs[other]?.expiry ?? '');
      return position < 0 ? list.length - (higher.slot - slot) : position - (higher.slot - slot - 1);
    });
    const [start, end] = [Math.max(0, ...starts), Math.min(list.length, ...ends)];
    return end > start ? list.slice(start, end) : [];
  });
}

/** The strikes to choose from for each leg; none before its expiry is chosen. */
export function getAllowedStrikes(state: BuilderState, { instruments }: BuilderMarket): number[][] {
  const config = getStrategyConfig(state);
  const rules = config ? getStrategyRulesPerLeg(config.instrumentsConfig) : [];
  const slots = state.legs.map((leg, index): Slot<number> => {
    const list = getStrikes({ instruments, ...leg }).map(Number);
    return { slot: rules[index]?.strike ?? 0, list, position: list.indexOf(leg.strike ?? Number.NaN) };
  });
  if (!config) return slots.map(({ list }) => list);
  if (areSlotsTheSame(slots)) {
    const shared = slots[0]?.list.filter((strike) => slots.every(({ list }) => list.includes(strike))) ?? [];
    return slots.map(() => shared);
  }
  const highest = Math.max(...slots.map(({ slot }) => slot));
  return slots.map(({ slot, list }) => {
    const others = slots.filter((other) => other.slot !== slot);
    if (config.instrumentsConfig.shouldHaveUniqueStrikes) {
      return list.filter((strike) => others.every((other) => other.list[other.position] !== strike));
    }
    // A bound outside the other leg's list is NaN, which no strike passes
    const boundOf = (other: Slot<number>): number => {
      const isLower = other.slot < slot;
      const unset = isLower ? slot - 2 : other.list.length - (highest - slot);
      const set = other.position + slot - other.slot + (isLower ? -1 : 1);
      return other.list[other.position < 0 ? unset : set] ?? Number.NaN;
    };
    const lowerBound = Math.max(0, ...others.filter((other) => other.slot < slot).map(boundOf));
    const upperBound = Math.min(Number.POSITIVE_INFINITY, ...others.filter((other) => other.slot > slot).map(boundOf));
    return list.filter((strike) => strike > lowerBound && strike < upperBound);
  });
}
