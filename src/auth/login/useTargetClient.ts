import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import { useVirtualZolvantClient } from '../../startup/connection/useVirtualZolvantClient';

/**
 * The client for a login or sign-up: the app's own, or one for the test network (true) or the production network
 * (false).
 */
export function useTargetClient(virtualIsTest?: boolean) {
  const appClient = useZolvantClient();
  const { virtualZolvantClient, connectVirtualZolvantClient } = useVirtualZolvantClient(virtualIsTest);
  const usesSeparateClient = virtualIsTest !== undefined;

  /** Call this before each use. It never rejects: without a connection, the requests fail. */
  const connect = async () => {
    if (!usesSeparateClient) return;
    await connectVirtualZolvantClient();
    // Otherwise the requests would wait indefinitely for a connection
    if (!virtualZolvantClient.mainConnection.isOpen) virtualZolvantClient.clean();
  };

  return { client: usesSeparateClient ? virtualZolvantClient : appClient, connect };
}
