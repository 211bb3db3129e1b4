/** "Thu, 24 Dec 2026 08:00:00 GMT"; empty without a time. */
export const formatUtcDate = (timestamp: number | undefined): string =>
  timestamp ? new Date(timestamp).toUTCString() : '';
