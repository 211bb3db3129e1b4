import { useEffect } from 'react';
import { collectExpirations } from '../model/expirations/collectExpirations.ts';
import type { ExpiryKind } from '../model/expirations/expiryFilter.ts';
import { useLoaded } from './useLoaded';

const NONE: string[] = [];

/** The listed expiry codes of a currency, of a pair such as SOL_USDC, or of "any". Empty until they are known. */
export function useExpirations(
  currencyOrPair: string,
  kind: ExpiryKind,
): { expirations: string[]; isLoading: boolean } {
  const {
    value: expirations = NONE,
    isLoading,
    reload,
  } = useLoaded(
    async (client) => {
      const subject = currencyOrPair.includes('_') ? { currency_pair: currencyOrPair } : { currency: currencyOrPair };
      return collectExpirations(await client.send('public/get_expirations', { kind, ...subject }), currencyOrPair);
    },
    [currencyOrPair, kind],
    { failure: 'The expirations were not loaded' },
  );

  useEffect(() => void reload(), [reload]);

  return { expirations, isLoading };
}
