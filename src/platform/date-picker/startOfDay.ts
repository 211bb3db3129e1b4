const DAY_MS = 86_400_000;

/** In UTC, as a picker gives the chosen day together with some time of it. */
export const startOfDay = (date: number): number => Math.floor(date / DAY_MS) * DAY_MS;
