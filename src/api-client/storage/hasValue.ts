/** For lists: drops what is null or missing and tells the compiler so. */
export function hasValue<T>(value: T): value is NonNullable<T> {
  return value !== null && value !== undefined;
}
