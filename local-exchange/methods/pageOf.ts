export type PageParams = { currency: string; count?: number; offset?: number };

/** A page of a wallet's history, with the total count. */
export function pageOf<Row>(rows: Row[], { count = 10, offset = 0 }: PageParams): { count: number; data: Row[] } {
  return { count: rows.length, data: rows.slice(offset, offset + count) };
}
