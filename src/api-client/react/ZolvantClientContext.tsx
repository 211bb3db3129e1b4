/*
 * Hands one client down the React tree: the provider puts it into a context, and the hook reads it
 * from the nearest provider above the component.
 */
import { createContext, type ReactNode, useContext } from 'react';
import type { ZolvantClient } from '../client/ZolvantClient.ts';

export const ZolvantClientContext = createContext<ZolvantClient | null>(null);

export function ZolvantClientProvider(props: { zolvantClient: ZolvantClient; children: ReactNode }) {
  return <ZolvantClientContext value={props.zolvantClient}>{props.children}</ZolvantClientContext>;
}

/** The app's client. A change of the environment replaces it. */
export function useZolvantClient(): ZolvantClient {
  const zolvantClient = useContext(ZolvantClientContext);
  // The context's default is null, so a component outside the provider fails here with a clear
  // message.
  if (!zolvantClient) throw new Error('useZolvantClient must be used within ZolvantClientProvider');
  return zolvantClient;
}
