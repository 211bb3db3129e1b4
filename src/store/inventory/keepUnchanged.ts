import type { InstrumentRecord } from '../../api-client/types/instruments';

const isEmpty = (value: unknown) => Array.isArray(value) && value.length === 0;

const isSame = (a: unknown, b: unknown): boolean =>
  a === b ||
  (typeof a === 'object' &&
    typeof b === 'object' &&
    // A shortcut: most lists of price steps are empty
    ((isEmpty(a) && isEmpty(b)) || JSON.stringify(a) === JSON.stringify(b)));

/** Returns the known record if the new one is equal, so that nothing renders again. */
export function keepUnchanged(known: InstrumentRecord | undefined, record: InstrumentRecord): InstrumentRecord {
  if (!known) return record;
  const fields = Object.keys(record) as (keyof InstrumentRecord)[];
  const isUnchanged =
    fields.length === Object.keys(known).length && fields.every((field) => isSame(known[field], record[field]));
  return isUnchanged ? known : record;
}
