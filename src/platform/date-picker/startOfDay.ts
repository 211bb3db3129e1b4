const DAY_MS = 86_400_000;

/** In UTC. Pickers return the chosen day with some time of day. */
export const startOfDay = (date: number): number => Math.floor(date / DAY_MS) * DAY_MS;
