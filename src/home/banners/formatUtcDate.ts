/** For example "Thu, 24 Dec 2026 08:00:00 GMT"; empty if there is no time. */
export const formatUtcDate = (timestamp: number | null | undefined): string =>
  timestamp ? new Date(timestamp).toUTCString() : '';
