import { useState } from 'react';

/** The record whose details are open. It follows updates of its row, and stays if the row leaves the list. */
export function useOpenedRecord<Row>(rows: readonly Row[], keyOf: (row: Row) => unknown) {
  const [opened, open] = useState<Row>();
  const row = opened && rows.find((row) => keyOf(row) === keyOf(opened));
  if (row && row !== opened) open(row);
  return [row ?? opened, open] as const;
}
