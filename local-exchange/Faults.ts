import type { JsonRpcError } from '../src/api-client/types/errors.ts';

export type Fault = {
  /** A method or a service. A trailing "*" matches any ending, as in "private/get_*". */
  method: string;
  /** For subscriptions: hits only requests for this channel, such as "book.*". */
  channel?: string;
  /** Answers with this error; the request has no effect. */
  error?: JsonRpcError;
  /** Answers with this result, such as null; the request has no effect. */
  result?: unknown;
  /** Carries out the request, but answers only when the fault is cleared. */
  isHeld?: boolean;
  /** Answers after this time. */
  lateMs?: number;
  /** Carries out the request and never answers. */
  isLost?: boolean;
  /** Ignores the request: no effect and no answer. */
  isIgnored?: boolean;
  /** Carries out the request, but leaves this member out of the result. */
  without?: string;
  /** Hits only the next matching request. */
  once?: boolean;
};

const matches = (pattern: string, name: string) =>
  pattern.endsWith('*') ? name.startsWith(pattern.slice(0, -1)) : name === pattern;

/** Faults that tests have switched on. */
export class Faults {
  /** New WebSocket connections are refused with a 503. */
  isRefusingConnections = false;
  /** Overrides the answer to the app's server status check ("public/test" over HTTP). */
  probe: { status: number; body?: unknown } | undefined;
  private faults: Fault[] = [];
  private held: { method: string; release: () => void }[] = [];

  add(fault: Fault): void {
    this.faults.push(fault);
  }

  /** Removes the faults of one method, or all of them, and sends the answers they held back. */
  clear(method?: string): void {
    const isOther = (one: { method: string }) => method !== undefined && one.method !== method;
    this.faults = this.faults.filter(isOther);
    const { held } = this;
    this.held = held.filter(isOther);
    for (const one of held) if (!isOther(one)) one.release();
    if (method !== undefined) return;
    this.isRefusingConnections = false;
    this.probe = undefined;
  }

  /** The fault that hits this request, if any. One with `once` is removed. */
  take(method: string, params?: unknown): Fault | undefined {
    const { channels = [] } = (params ?? {}) as { channels?: string[] };
    const fault = this.faults.find(({ method: pattern, channel }) => {
      return matches(pattern, method) && (channel === undefined || channels.some((name) => matches(channel, name)));
    });
    if (fault?.once) this.faults.splice(this.faults.indexOf(fault), 1);
    return fault;
  }

  /** Resolves when the answer to a request with this fault may be sent. */
  async release(fault: Fault | undefined): Promise<void> {
    if (fault?.lateMs) await new Promise((done) => setTimeout(done, fault.lateMs));
    if (fault?.isHeld) await new Promise<void>((release) => this.held.push({ method: fault.method, release }));
  }
}
