import { useEffect, useState } from 'react';
import { describeError } from '../api-client/connection/apiErrors.ts';
import { useZolvantClient } from '../api-client/react/ZolvantClientContext';
import { collectExpirations } from '../model/expirations/collectExpirations.ts';
import type { ExpiryKind } from '../model/expirations/expiryFilter.ts';

const NONE: string[] = [];

/** The listed expiry codes of a currency, of a pair such as SOL_USDC, or of "any". Empty until they are known. */
export function useExpirations(
  currencyOrPair: string,
  kind: ExpiryKind,
): { expirations: string[]; isLoading: boolean } {
  const client = useZolvantClient();
  const subject = `${kind} ${currencyOrPair}`;
  const [known, setKnown] = useState({ subject, expirations: NONE });
  const [isLoading, setIsLoading] = useState(false);

  useEffect(() => {
    let isSuperseded = false;
    const load = async () => {
      setIsLoading(true);
      try {
        const answer = await client.send('public/get_expirations', {
          kind,
          ...(currencyOrPair.includes('_') ? { currency_pair: currencyOrPair } : { currency: currencyOrPair }),
        });
        const expirations = collectExpirations(answer, currencyOrPair);
        if (expirations && !isSuperseded) setKnown({ subject, expirations });
      } catch (error) {
        console.error('The expirations were not loaded:', describeError(error));
      }
      if (!isSuperseded) setIsLoading(false);
    };
    void load();
    return () => {
      isSuperseded = true;
    };
  }, [client, currencyOrPair, kind, subject]);

  return { expirations: known.subject === subject ? known.expirations : NONE, isLoading };
}
