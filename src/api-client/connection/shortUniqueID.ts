const randomDigits = () => Math.random().toString(36).slice(2);

/** Six characters of 0-9 and a-z. Only probably unique, and no secret. */
export function shortUniqueID(): string {
  for (;;) {
    const digits = randomDigits();
    if (digits.length >= 6) return digits.slice(0, 6);
  }
}

/**
 * Up to eight characters of 0-9 and a-z. Only probably unique, and no secret.
 *
 * @public part of the client, which is complete on purpose
 */
export function midUniqueID(): string {
  return randomDigits().slice(-8);
}
