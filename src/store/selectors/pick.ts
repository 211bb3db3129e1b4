/** Shared by all selectors for empty lists, so that the result stays the same object. */
export const EMPTY_LIST: never[] = [];
Object.freeze(EMPTY_LIST);
const EMPTY_MAP = Object.freeze({});

/** Filters the entries of a map. Returns a shared empty map if none is left. */
export function pick<Value>(
  map: Readonly<Record<string, Value>>,
  isWanted: (name: string, value: Value) => boolean,
): Record<string, Value> {
  let picked: Record<string, Value> | undefined;
  for (const name of Object.keys(map)) {
    const value = map[name] as Value;
    if (!isWanted(name, value)) continue;
    picked ??= {};
    picked[name] = value;
  }
  return picked ?? EMPTY_MAP;
}
