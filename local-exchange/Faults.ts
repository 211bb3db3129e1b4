import type { JsonRpcError } from '../src/api-client/types/errors.ts';

export type Fault = {
  /** A method or a service. "private/get_*" stands for all that begin so. */
  method: string;
  /** For subscriptions: only requests with such a channel, "book.*" for one. */
  channel?: string;
  /** Answers this error without doing what was asked. */
  error?: JsonRpcError;
  /** Answers this, null for one, without doing what was asked. */
  result?: unknown;
  /** Does what was asked, and answers once the fault is lifted. */
  isHeld?: boolean;
  /** Does what was asked, and never answers. */
  isLost?: boolean;
  /** Neither does what was asked nor answers. */
  isIgnored?: boolean;
  /** Does what was asked, but leaves this member out of the answer. */
  without?: string;
  /** Only for the next such request. */
  once?: boolean;
};

const fits = (pattern: string, name: string) =>
  pattern.endsWith('*') ? name.startsWith(pattern.slice(0, -1)) : name === pattern;

/** What tests let go wrong. */
export class Faults {
  /** New connections get no further than this. */
  isRefusingConnections = false;
  /** Answer to the app's question for the server's status. */
  probe: { status: number; body?: unknown } | undefined;
  private faults: Fault[] = [];
  private held: { method: string; release: () => void }[] = [];

  add(fault: Fault): void {
    this.faults.push(fault);
  }

  /** Ends the faults that were added for a method, or all. */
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

  /** What to do to this request; a fault meant for one request is used up by it. */
  take(method: string, params?: unknown): Fault | undefined {
    const { channels = [] } = (params ?? {}) as { channels?: string[] };
    const fault = this.faults.find(({ method: meant, channel }) => {
      return fits(meant, method) && (channel === undefined || channels.some((name) => fits(channel, name)));
    });
    if (fault?.once) this.faults.splice(this.faults.indexOf(fault), 1);
    return fault;
  }

  /** Resolves when the answer to a request with this fault may go out. */
  async release(fault: Fault | undefined): Promise<void> {
    if (fault?.isHeld) await new Promise<void>((release) => this.held.push({ method: fault.method, release }));
  }
}
