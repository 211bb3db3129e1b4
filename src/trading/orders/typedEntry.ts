import { useEffect, useEffectEvent } from 'react';

/** Rounds what was typed, for each field that hasn't done so yet. */
const roundings = new Set<() => void>();

/** Lets `roundTypedEntry` round the number of a field, as leaving the field does. */
export function useTypedEntry(isTyped: boolean, round: () => void): void {
  const onRound = useEffectEvent(round);
  useEffect(() => {
    if (!isTyped) return;
    const rounding = () => onRound();
    roundings.add(rounding);
    return () => void roundings.delete(rounding);
  }, [isTyped]);
}

/**
 * Call this when a touch on a button begins that uses the number in a field. In browsers, the touch takes the focus from
 * the field, which then rounds its number; on phones, the field keeps the focus.
 */
export function roundTypedEntry(): void {
  for (const round of roundings) round();
}
