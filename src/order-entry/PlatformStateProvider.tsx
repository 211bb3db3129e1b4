import { createContext, type PropsWithChildren, useContext, useEffect, useState } from 'react';
import { useZolvantClient } from '../api-client/react/ZolvantClientContext';

/** Whether trading is locked, by price index ("btc_usd"). An index that the exchange hasn't reported is not locked. */
type PlatformState = Readonly<Record<string, boolean>>;

const CHANNEL = 'platform_state';
const NOTHING_KNOWN: PlatformState = {};

export const PlatformStateContext = createContext(NOTHING_KNOWN);

export const usePlatformState = (): PlatformState => useContext(PlatformStateContext);

export function PlatformStateProvider({ children }: PropsWithChildren) {
  const client = useZolvantClient();
  const [known, setKnown] = useState({ client, state: NOTHING_KNOWN });

  useEffect(() => {
    const setState = (change: (state: PlatformState) => PlatformState) =>
      setKnown((before) => ({ client, state: change(before.client === client ? before.state : NOTHING_KNOWN) }));
    const forget = () => setState(() => NOTHING_KNOWN);
    return client.subscribe<{ price_index?: string; locked?: unknown } | null>(
      CHANNEL,
      ({ data }) => {
        const { price_index: index, locked } = data ?? {};
        if (index) setState((state) => ({ ...state, [index]: Boolean(locked) }));
      },
      // Changes during a break are never sent, and an outdated lock must not keep users from closing a position
      { onLost: forget, onResumed: forget },
    );
  }, [client]);

  return (
    // A state belongs to its client: another one may be connected to another network
    <PlatformStateContext value={known.client === client ? known.state : NOTHING_KNOWN}>
      {children}
    </PlatformStateContext>
  );
}
