import type { InstrumentRecord } from '../../api-client/types/instruments';
import { t } from '../../i18n/translate';

function stepsOf(tickSize: number): number[] {
  if (tickSize <= 0.001) return [0.001, 0.005, 0.01];
  return tickSize >= 0.2 ? [1, 5, 10, 25, 100, 250] : [0.05, 0.5, 1, 5, 10, 25];
}

/** The choices for price grouping: first the label for none, then price steps. */
export const getGroupByItems = (tickSize: number): [string, ...number[]] => [
  t('orderBook.grouping.none'),
  ...stepsOf(tickSize),
];

/** A field of an instrument; an empty string while the instrument isn't known. */
export const getParamFromInstrument = <Field extends keyof InstrumentRecord>(
  instruments: Readonly<Record<string, InstrumentRecord>> | null | undefined,
  name: string,
  field: Field,
): InstrumentRecord[Field] | '' => instruments?.[name]?.[field] ?? '';
