const randomDigits = () => Math.random().toString(36).slice(2);

/** Six random characters, 0-9 and a-z. Not guaranteed to be unique, and not for secrets. */
export function shortUniqueID(): string {
  for (;;) {
    const digits = randomDigits();
    if (digits.length >= 6) return digits.slice(0, 6);
  }
}

/**
 * Up to eight random characters, 0-9 and a-z. Not guaranteed to be unique, and not for secrets.
 *
 * @public part of the client, which is complete on purpose
 */
export function midUniqueID(): string {
  return randomDigits().slice(-8);
}
