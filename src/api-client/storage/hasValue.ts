/** Filters null and undefined out of a list, and out of its type. */
export function hasValue<T>(value: T): value is NonNullable<T> {
  return value !== null && value !== undefined;
}
