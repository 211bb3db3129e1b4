/** A received request with its secrets blanked, for tests to read. */
export type ReceivedRequest = {
  method: string;
  params: unknown;
  time: number;
  /** User name of the account that sent it; only for private methods. */
  account?: string;
  /** Error code of the answer. */
  error?: number;
};

const SECRET =
  /password|secret|token|signature|tfa|verifier|credential|assertion|authorization|challenge|^(code|lsk|A|M1|V)$/;
const MAX_REQUESTS = 10000;

/** Log of the latest received requests, for tests. */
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
