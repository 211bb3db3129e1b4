/** Status of loaded data. An empty list or a missing value means nothing until the status is "loaded". */
export type LoadStatus = 'loading' | 'failed' | 'loaded';

/** The common status of data that are only useful together. */
export const joinLoads = (...loads: readonly LoadStatus[]): LoadStatus =>
  (['failed', 'loading'] as const).find((status) => loads.includes(status)) ?? 'loaded';
