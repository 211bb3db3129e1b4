/*
 * Builds a client for an exchange on `localhost` and initialises it, but leaves it to the test to
 * call `connect`.
 */
import { afterTest } from '../../../testing/afterTest.ts';
import { MobileSessionsManager } from '../../storage/MobileSessionsManager.ts';
import { createGetConnectionDetails } from '../connectionDetails.ts';
import { type ClientSetup, ZolvantClient } from '../ZolvantClient.ts';

/** A client for a local exchange that reconnects quickly after a break. Cleaned up after the test. */
export function createTestClient(exchange: { port: number }, setup: Partial<ClientSetup> = {}): ZolvantClient {
  const client = new ZolvantClient();
  // Changed in place before anything connects. Pauses are then at most 10 ms, later 20 ms.
  for (const { timings } of [client.mainConnection, client.publicConnection]) {
    Object.assign(timings, { firstPauseMs: 10, longestPauseMs: 20 });
  }
  const params = { apiHost: `localhost:${exchange.port}`, forceInsecureProtocols: true };
  // The spread comes last, so a property of `setup` replaces the default as a whole: other
  // `clientDetails` lose the extension unless they repeat it.
  client.init({
    getConnectionDetails: createGetConnectionDetails(params, false, (asked) => client.fetchConnectionsParams(asked)),
    plugins: { sessionsManager: new MobileSessionsManager() },
    clientDetails: { client_name: 'Test', client_version: '1', extensions: ['connection_close_on_session_drop'] },
    callbacks: {},
    ...setup,
  });
  afterTest(() => client.clean());
  return client;
}
