import type { JsonRpcError } from '../src/api-client/types/errors.ts';

/** Thrown by a method to refuse a request; becomes the error in its answer. */
export class ExchangeError extends Error {
  readonly error: JsonRpcError;
  constructor(code: number, message: string, data?: JsonRpcError['data']) {
    super(message);
    this.error = data === undefined ? { code, message } : { code, message, data };
  }
}
