export type LogEntry = { date: Date; message: string };

/** What the client has reported since the app's start, the oldest first. Emptied in place. */
export const logs: LogEntry[] = [];

/** For the client's constructor. */
export function logger(date: Date, message: string): void {
  logs.push({ date, message });
}
