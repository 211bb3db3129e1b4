import { useCallback, useEffect, useRef, useState } from 'react';
import type { ZolvantClient } from '../../../api-client/client/ZolvantClient.ts';
import { isNotFoundError } from '../../../api-client/connection/apiErrors.ts';
import { useZolvantClient } from '../../../api-client/react/ZolvantClientContext';
import type { VaspRecord } from '../../../api-client/types/wallet.ts';
import { logFailure } from '../../../live/useLoaded';
import { OTHER } from './providers';

/** Who keeps an address, as far as the exchange knows. */
export type Owner = {
  /** Those to choose from; only the owner where it is known. */
  providerOptions: VaspRecord[];
  provider?: VaspRecord;
  isHosted: boolean;
  hasFailed: boolean;
};

const PAUSE_MS = 500;

async function findOwner(client: ZolvantClient, currency: string, address: string): Promise<Owner> {
  let providerOptions = [OTHER];
  try {
    const [all, main] = await Promise.all([client.getVasps({ includeSubsidiaries: true }), client.getVasps()]);
    providerOptions = [...main.filter(({ name }) => name), OTHER];
    const { owner_vasp_did, address_type } = await client.getAddressOwner({ currency, address });
    const provider = all.find(({ did }) => did === owner_vasp_did);
    if (provider) providerOptions = [provider];
    return { providerOptions, provider, isHosted: address_type === 'HOSTED', hasFailed: false };
  } catch (error) {
    // Of most private wallets, the exchange knows no owner
    if (!isNotFoundError(error)) logFailure('The owner of an address was not found', error);
    return { providerOptions, isHosted: false, hasFailed: true };
  }
}

/** Looks up who keeps the latest address asked for. Answers about an earlier one fall away. */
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

  /** While somebody types, only the last address is asked for. */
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
      }, PAUSE_MS);
    },
    [client, currency],
  );

  return { isLookingUp, lookUp };
}
