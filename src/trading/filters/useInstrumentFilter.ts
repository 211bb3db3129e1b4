/*
 * Holds a screen's filter in local state and changes it through one setter for all fields. Each
 * change passes the field's check in accepts before it is merged, so a rejected value leaves the
 * filter as it was.
 */
import { useCallback, useState } from 'react';
import type { ExpiryFilter } from '../../model/expirations/expiryFilter';

const KINDS = ['ALL', 'FUTURE', 'OPTION', 'COMBO', 'SPOT', 'FUTURES_SPREADS'] as const;
export type InstrumentFilterKind = (typeof KINDS)[number];

const ORDER_TYPES = ['all', 'limitAndMarket', 'trigger'] as const;

/** The filter of a list of instruments, orders or positions. "ALL" and "all" match everything. */
export type InstrumentFilter = {
  expiry: ExpiryFilter;
  kind: InstrumentFilterKind;
  /** "ALL" or a currency code. */
  currency: string;
  orderType: (typeof ORDER_TYPES)[number];
};

export type SetInstrumentFilter = <Field extends keyof InstrumentFilter>(
  field: Field,
  value: InstrumentFilter[Field],
) => void;

type Options = {
  initialKind?: InstrumentFilterKind;
  initialCurrency?: string;
  initialOrderType?: InstrumentFilter['orderType'];
};

const isOneOf = (values: readonly string[]) => (value: unknown) => typeof value === 'string' && values.includes(value);

const accepts: Record<keyof InstrumentFilter, (value: unknown) => boolean> = {
  // NaN equals nothing, not even itself, so no tab could ever match it as the selected expiry.
  expiry: (value) => typeof value === 'string' || (typeof value === 'number' && !Number.isNaN(value)),
  kind: isOneOf(KINDS),
  currency: (value) => typeof value === 'string',
  orderType: isOneOf(ORDER_TYPES),
};

/** The filter of one screen. Invalid values are ignored. */
export function useInstrumentFilter({ initialKind, initialCurrency, initialOrderType }: Options = {}): {
  filter: InstrumentFilter;
  setInstrumentFilter: SetInstrumentFilter;
} {
  // The initial values count on the first render only; later changes to them have no effect. An
  // empty string also falls back to the default.
  const [filter, setFilter] = useState<InstrumentFilter>({
    expiry: 'ALL',
    kind: initialKind || 'ALL',
    currency: initialCurrency || 'ALL',
    orderType: initialOrderType || 'all',
  });
  const setInstrumentFilter = useCallback<SetInstrumentFilter>((field, value) => {
    // Object.hasOwn keeps inherited names such as "toString" from being called as checks. Merging
    // into the previous state lets several calls in one event all take effect.
    if (Object.hasOwn(accepts, field) && accepts[field](value)) setFilter((before) => ({ ...before, [field]: value }));
  }, []);
  return { filter, setInstrumentFilter };
}
