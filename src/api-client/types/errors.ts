/** Details of an API error. Which fields there are depends on its code. */
export type JsonRpcErrorDetails = {
  /** Nested for some order errors. */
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

/** The exchange's error for a failed call. */
export type JsonRpcError = { code: number; message: string; data?: JsonRpcErrorData };
