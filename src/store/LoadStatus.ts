/** What is known of something that loads. Until it has loaded once, an empty list or a missing value means nothing. */
export type LoadStatus = 'loading' | 'failed' | 'loaded';

/** Of several things that say something only together. */
export const joinLoads = (...loads: readonly LoadStatus[]): LoadStatus =>
  (['failed', 'loading'] as const).find((status) => loads.includes(status)) ?? 'loaded';
