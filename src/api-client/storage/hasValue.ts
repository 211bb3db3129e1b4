/** For lists: drops what is null or missing, for the compiler too. */
export function hasValue<T>(value: T): value is NonNullable<T> {
  return value !== null && value !== undefined;
}
