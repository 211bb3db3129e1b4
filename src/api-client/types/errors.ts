/** What an API error says beside its code; which members there are depends on that. */
export type JsonRpcErrorDetails = {
  /** Orders can have one within another record. */
  reason?: string | { reason: string };
  param?: string;
  invalid?: string;
  limit?: number;
  wait?: number;
  minimums?: Record<string, number>;
  /** Pairs of a field's name and the reason. */
  errors?: string[][];
  [member: string]: unknown;
};

export type JsonRpcErrorData = string | JsonRpcErrorDetails | null;

/** The error that the exchange answers a failed call with. */
export type JsonRpcError = { code: number; message: string; data?: JsonRpcErrorData };
