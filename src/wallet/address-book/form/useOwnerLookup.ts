import { useCallback, useEffect, useRef, useState } from 'react';
import type { ZolvantClient } from '../../../api-client/client/ZolvantClient';
import { isNotFoundError } from '../../../api-client/connection/apiErrors';
import { useZolvantClient } from '../../../api-client/react/ZolvantClientContext';
import type { VaspRecord } from '../../../api-client/types/wallet';
import { logFailure } from '../../../live/useLoaded';
import { OTHER_PROVIDER } from './providers';

/** The result of a lookup: which provider holds an address, as far as the exchange knows. */
export type Owner = {
  /** The providers to choose from; if the exchange knows the address's provider, only that one. */
  providerOptions: VaspRecord[];
  provider?: VaspRecord;
  isHosted: boolean;
  hasFailed: boolean;
};

const DEBOUNCE_MS = 500;

async function findOwner(client: ZolvantClient, currency: string, address: string): Promise<Owner> {
  let providerOptions = [OTHER_PROVIDER];
  try {
    const [all, main] = await Promise.all([client.getVasps({ includeSubsidiaries: true }), client.getVasps()]);
    providerOptions = [...main.filter(({ name }) => name), OTHER_PROVIDER];
    const { owner_vasp_did, address_type } = await client.getAddressOwner({ currency, address });
    const provider = all.find(({ did }) => did === owner_vasp_did);
    if (provider) providerOptions = [provider];
    return { providerOptions, provider, isHosted: address_type === 'HOSTED', hasFailed: false };
  } catch (error) {
    // The exchange doesn't know most private wallets, so "not found" is no failure worth logging
    if (!isNotFoundError(error)) logFailure('The owner of an address was not found', error);
    return { providerOptions, isHosted: false, hasFailed: true };
  }
}

/** Looks up the provider of an address. Only the answer to the latest lookup counts. */
export function useOwnerLookup(currency: string, onFound: (owner: Owner) => void) {
  const client = useZolvantClient();
  const [isLookingUp, setIsLookingUp] = useState(false);
  const latest = useRef<{ timer?: ReturnType<typeof setTimeout> }>({});
  const latestOnFound = useRef(onFound);
  useEffect(() => {
    latestOnFound.current = onFound;
  });
  useEffect(
    () => () => {
      clearTimeout(latest.current.timer);
      latest.current = {};
    },
    [],
  );

  /** Debounced, so that typing an address causes one request. */
  const lookUp = useCallback(
    (address: string) => {
      clearTimeout(latest.current.timer);
      const lookup: typeof latest.current = {};
      latest.current = lookup;
      setIsLookingUp(address !== '');
      if (!address) return;
      lookup.timer = setTimeout(async () => {
        const owner = await findOwner(client, currency, address);
        if (latest.current !== lookup) return;
        latestOnFound.current(owner);
        setIsLookingUp(false);
      }, DEBOUNCE_MS);
    },
    [client, currency],
  );

  return { isLookingUp, lookUp };
}
