/** A request as the control interface shows it, without its secrets. */
export type ReceivedRequest = {
  method: string;
  params: unknown;
  time: number;
  /** User name of the account that it was for, if it needs one. */
  account?: string;
  /** Code of the error that it was answered with. */
  error?: number;
};

const SECRET =
  /password|secret|token|signature|tfa|verifier|credential|assertion|authorization|challenge|^(code|lsk|A|M1|V)$/;
const MAX_REQUESTS = 10000;

/** The requests that came, for tests to look at. */
export class Traffic {
  requests: ReceivedRequest[] = [];

  receive(method: string, params: unknown): ReceivedRequest {
    const request: ReceivedRequest = { method, params: withoutSecrets(params), time: Date.now() };
    if (this.requests.push(request) > MAX_REQUESTS) this.requests.shift();
    return request;
  }
}

function withoutSecrets(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(withoutSecrets);
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(
    Object.entries(value).map(([name, member]) => [name, SECRET.test(name) ? '***' : withoutSecrets(member)]),
  );
}
