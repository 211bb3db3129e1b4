import { useCallback, useMemo, useRef, useState } from 'react';
import { exchangeNow } from '../../api-client/client/exchangeClock.ts';
import type { InstrumentRecord } from '../../api-client/types/instruments.ts';
import { t } from '../../i18n/translate';
import { useExpirations } from '../../live/useExpirations';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { getTimestampFromExpiryString } from '../../model/instruments/expiryCodes.ts';
import { useAppSelector } from '../../store/hooks';
import { optionChainSelector, optionsForCurrencyPairSelector } from '../../store/selectors/inventorySelectors';
import { useToast } from '../../store/toasts/useToast';
import type { OptionExpiry } from './types';

const expiryCodeOf = (instrumentName: string) => instrumentName.split('-')[1] ?? '';

/** The expiries of a pair, the selected one and its options. */
export function useChainExpiry(currencyPair: string) {
  const optionsByName = useAppSelector((state) => optionsForCurrencyPairSelector(state, currencyPair));
  const options = useMemo(() => Object.values(optionsByName), [optionsByName]);
  const { expirations: codes } = useExpirations(currencyPair, 'option');

  const [selected, setSelected] = useState('');
  const code = codes.includes(selected) ? selected : (codes[0] ?? '');
  if (code && code !== selected) setSelected(code);

  const expiries = useMemo(() => listExpiries(codes, options), [codes, options]);
  const selectExpiry = useCallback(
    (expiry: number) => {
      const option = options.find(({ expiration_timestamp }) => expiration_timestamp === expiry);
      if (option) setSelected(expiryCodeOf(option.instrument_name));
    },
    [options],
  );

  const { showToast } = useToast();
  const lastPassed = useRef('');
  useIsomorphicEffect(() => {
    const now = exchangeNow();
    if (!(code && getTimestampFromExpiryString(code) <= now)) return;
    const next = expiries.find(({ expiry }) => expiry > now);
    if (next) setSelected(expiryCodeOf(next.instrumentName));
    else if (lastPassed.current === code) return;
    lastPassed.current = code;
    showToast({ variant: 'system', bottomText: t('OptionScreen.instrumentExpirationWarning') });
  }, [code, expiries, showToast]);

  const chain = useAppSelector((state) => optionChainSelector(state, currencyPair, code));
  return { code, expiries, selectExpiry, options: chain };
}

function listExpiries(codes: readonly string[], options: readonly InstrumentRecord[]): OptionExpiry[] {
  const firstOptions = new Map<string, InstrumentRecord>();
  for (const option of options) {
    const code = expiryCodeOf(option.instrument_name);
    if (!firstOptions.has(code)) firstOptions.set(code, option);
  }
  return codes.flatMap((code) => {
    const option = firstOptions.get(code);
    return option ? { instrumentName: option.instrument_name, expiry: option.expiration_timestamp } : [];
  });
}
