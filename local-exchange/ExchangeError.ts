import type { JsonRpcError } from '../src/api-client/types/errors.ts';

/** What a method throws to refuse a request. */
export class ExchangeError extends Error {
  readonly error: JsonRpcError;
  constructor(code: number, message: string, data?: JsonRpcError['data']) {
    super(message);
    this.error = data === undefined ? { code, message } : { code, message, data };
  }
}
