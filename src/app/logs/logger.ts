export type LogEntry = { date: Date; message: string };

/** The client's log since the app was started, the oldest entry first. It is cleared in place. */
export const logs: LogEntry[] = [];

/** Passed to the client's constructor. */
export function logger(date: Date, message: string): void {
  logs.push({ date, message });
}
