/*
 * Chooses which expiry of a pair's option chain is shown and keeps that choice valid as the list
 * changes and expiries pass. The code is derived on each render from the stored choice and the
 * listed codes, and it picks the options out of the chains. An effect then compares it with the
 * last code shown and with the exchange's time, moves on from an expired one if a later one
 * exists, and tells the user with a toast.
 */
import { useCallback, useMemo, useRef, useState } from 'react';
import { exchangeNow } from '../../api-client/client/exchangeClock';
import { t } from '../../i18n/translate';
import { useExpirations } from '../../live/useExpirations';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { getTimestampFromExpiryString } from '../../model/instruments/expiryCodes';
import { ZolvantTypes } from '../../model/instruments/ZolvantTypes';
import { useAppSelector } from '../../store/hooks';
import { optionChainsSelector } from '../../store/selectors/inventorySelectors';
import { EMPTY_LIST } from '../../store/selectors/pick';
import { useToast } from '../../store/toasts/useToast';
import type { OptionExpiry } from './types';

const expiryCodeOf = (instrumentName: string) => ZolvantTypes.splitInstrument(instrumentName)?.expiration ?? '';

/** The expiries of a pair, the selected one and its options. */
export function useChainExpiry(currencyPair: string) {
  const chains = useAppSelector((state) => optionChainsSelector(state, currencyPair));
  const { expirations: codes } = useExpirations(currencyPair, 'option');

  const [selected, setSelected] = useState('');
  const code = codes.includes(selected) ? selected : (codes[0] ?? '');
  // Storing the fallback during render makes React render again at once, with both values equal,
  // so this can't loop. With B selected and the codes now A and C, A is stored and stays selected
  // even if B returns.
  if (code && code !== selected) setSelected(code);

  const expiries = useMemo(
    () =>
      codes.flatMap((listed): OptionExpiry[] => {
        const option = chains[listed]?.[0];
        return option ? [{ instrumentName: option.instrument_name, expiry: option.expiration_timestamp }] : [];
      }),
    [codes, chains],
  );
  const selectExpiry = useCallback(
    (wanted: number) => {
      const chosen = expiries.find(({ expiry }) => expiry === wanted);
      if (chosen) setSelected(expiryCodeOf(chosen.instrumentName));
    },
    [expiries],
  );

  const { showToast } = useToast();
  const shown = useRef({ currencyPair, code: '' });
  const lastPassed = useRef('');
  useIsomorphicEffect(() => {
    if (!code) return;
    // The pair is kept with the code, so switching pairs doesn't count as a removal.
    const before = shown.current;
    shown.current = { currencyPair, code };
    // The expiry was removed from the list, possibly while the app was in the background
    const hasGone = before.code && before.currencyPair === currencyPair && !codes.includes(before.code);

    const now = exchangeNow();
    const hasPassed = getTimestampFromExpiryString(code) <= now;
    const next = hasPassed && expiries.find(({ expiry }) => expiry > now);
    if (next) {
      shown.current.code = expiryCodeOf(next.instrumentName);
      setSelected(shown.current.code);
    }
    // Without a later expiry the passed code stays selected and the effect may run again, so
    // lastPassed keeps those runs from repeating the toast.
    const isNews = hasPassed && (next || lastPassed.current !== code);
    if (hasPassed) lastPassed.current = code;
    if (hasGone || isNews) {
      showToast({ variant: 'system', bottomText: t('OptionScreen.instrumentExpirationWarning') });
    }
  }, [currencyPair, codes, code, expiries, showToast]);

  return { code, expiries, selectExpiry, options: chains[code] ?? EMPTY_LIST };
}
