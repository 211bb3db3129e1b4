import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import { useVirtualZolvantClient } from '../../startup/connection/useVirtualZolvantClient';

/** The client to log in or sign up with: the app's own, or one for the test (true) or the production network. */
export function useTargetClient(virtualIsTest?: boolean) {
  const appClient = useZolvantClient();
  const { virtualZolvantClient, connectVirtualZolvantClient } = useVirtualZolvantClient(virtualIsTest);
  const isElsewhere = virtualIsTest !== undefined;

  /** To be called before each use. It never fails: without a connection the requests do. */
  const connect = async () => {
    if (!isElsewhere) return;
    await connectVirtualZolvantClient();
    // Else they would wait for a connection, for as long as that takes
    if (!virtualZolvantClient.mainConnection.isOpen) virtualZolvantClient.clean();
  };

  return { client: isElsewhere ? virtualZolvantClient : appClient, connect };
}
