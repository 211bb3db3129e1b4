import type { JsonRpcError } from '../src/api-client/types/errors.ts';

/** A request as the control interface shows it, without its secrets. */
export type ReceivedRequest = {
  method: string;
  params: unknown;
  time: number;
  /** Code of the error that it was answered with. */
  error?: number;
};

export type Fault = {
  method: string;
  /** Answers this error without doing what was asked. */
  error?: JsonRpcError;
  /** Does what was asked, and answers once the fault is lifted. */
  isHeld?: boolean;
  /** Does what was asked, and never answers. */
  isLost?: boolean;
  /** Only for the next such request. */
  once?: boolean;
};

const SECRET =
  /password|secret|token|signature|tfa|verifier|credential|assertion|authorization|challenge|^(code|lsk|A|M1|V)$/;
const LONGEST_LIST = 10000;

/** The requests that came, and the faults that tests put on them. */
export class Traffic {
  requests: ReceivedRequest[] = [];
  private faults: Fault[] = [];
  private held: { method: string; release: () => void }[] = [];

  receive(method: string, params: unknown): ReceivedRequest {
    const request: ReceivedRequest = { method, params: withoutSecrets(params), time: Date.now() };
    if (this.requests.push(request) > LONGEST_LIST) this.requests.shift();
    return request;
  }

  addFault(fault: Fault): void {
    this.faults.push(fault);
  }

  liftFaults(method?: string): void {
    const isOther = (one: { method: string }) => method !== undefined && one.method !== method;
    this.faults = this.faults.filter(isOther);
    const { held } = this;
    this.held = held.filter(isOther);
    for (const one of held) if (!isOther(one)) one.release();
  }

  /** Resolves when the answer to a request with this fault may go out. */
  async letGo(fault: Fault | undefined): Promise<void> {
    if (fault?.isHeld) await new Promise<void>((release) => this.held.push({ method: fault.method, release }));
  }

  /** What to do to this request; a fault meant for one request is used up by it. */
  takeFault(method: string): Fault | undefined {
    const fault = this.faults.find((one) => one.method === method);
    if (fault?.once) this.faults.splice(this.faults.indexOf(fault), 1);
    return fault;
  }
}

function withoutSecrets(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(withoutSecrets);
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(
    Object.entries(value).map(([name, member]) => [name, SECRET.test(name) ? '***' : withoutSecrets(member)]),
  );
}
