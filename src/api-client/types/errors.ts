/** Detail of an API error: a text, or a record whose members depend on the code. */
export type JsonRpcErrorData =
  | string
  | {
      reason?: string;
      param?: string;
      invalid?: string;
      limit?: number;
      wait?: number;
      minimums?: Record<string, number>;
      errors?: unknown;
      [member: string]: unknown;
    };

/** The error that the exchange answers a failed call with. */
export type JsonRpcError = { code: number; message: string; data?: JsonRpcErrorData };
