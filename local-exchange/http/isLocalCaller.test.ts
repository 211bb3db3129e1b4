/** @jest-environment node */
import { createServer, type IncomingMessage, type RequestOptions, request } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterTest } from '../../src/testing/afterTest.ts';
import { startTestExchange } from '../../src/testing/startTestExchange.ts';
import { isKnownCaller } from './isKnownCaller.ts';
import { isLocalCaller } from './isLocalCaller.ts';

/**
 * With these headers Node's server emits `upgrade` instead of calling its request handler, so the
 * last two requests below test the socket path.
 */
const UPGRADE = {
  connection: 'upgrade',
  upgrade: 'websocket',
  'sec-websocket-version': '13',
  'sec-websocket-key': 'dGhlIHNhbXBsZSBub25jZQ==',
};

test.each<[isLocal: boolean, headers: Record<string, string>]>([
  [true, { host: 'localhost:4600' }],
  [true, { host: 'asia.localhost:4600', origin: 'http://localhost:4600' }],
  [true, { host: '127.0.0.1', origin: 'http://127.0.0.1:8080' }],
  [true, { host: '[::1]:4600', origin: 'http://[::1]:4600' }],
  [true, { host: '10.0.2.2:4600', origin: 'http://10.0.2.2:4600' }],
  [false, { host: 'localhost:4600', origin: 'http://10.0.2.2:4600' }],
  [false, { host: 'localhost:4600', origin: 'https://evil.example' }],
  [false, { host: 'localhost:4600', origin: 'https://localhost.evil.example' }],
  [false, { host: 'localhost:4600', origin: 'null' }],
  [false, { host: 'evil.example:4600' }],
  [false, { host: 'evil.example', origin: 'http://localhost' }],
])('only local callers reach the API, the control actions and the bundler: %s for %j', async (isLocal, headers) => {
  const bundler = createServer((_, response) => response.end());
  bundler.on('upgrade', (_, socket) =>
    socket.end('HTTP/1.1 101 OK\r\nconnection: upgrade\r\nupgrade: websocket\r\n\r\n'),
  );
  // Port 0 lets the system choose a free port, which `address()` tells only once the server
  // listens.
  await new Promise<void>((done) => bundler.listen(0, 'localhost', done));
  afterTest(() => {
    bundler.close();
    bundler.closeAllConnections();
  });
  const exchange = await startTestExchange({ bundlerPort: (bundler.address() as AddressInfo).port });

  const statusOf = (path: string, options: RequestOptions) =>
    new Promise<number | undefined>((resolve) => {
      // The connection comes from this machine in every row, so only the headers can make the
      // difference.
      const sent = request({ host: '127.0.0.1', port: exchange.port, path, ...options });
      // Nobody reads the body, so it has to be drained to free the connection.
      sent.on('response', (response) => resolve(response.resume().statusCode));
      sent.on('upgrade', (response, socket) => {
        socket.destroy();
        resolve(response.statusCode);
      });
      // A refused upgrade gets no response, only a closed connection, and counts as undefined.
      sent.on('error', () => resolve(undefined));
      sent.end();
    });
  const statuses = await Promise.all([
    statusOf('/control/forgetRequests', { method: 'POST', headers }),
    statusOf('/control/forgetRequests', { headers }),
    statusOf('/', { headers }),
    statusOf('/api/v2/public/test', { headers }),
    statusOf('/hot', { headers: { ...headers, ...UPGRADE } }),
    statusOf('/ws/api/v2', { headers: { ...headers, ...UPGRADE } }),
  ]);
  // In the order of the requests above. The 403 instead of 405 for the second one shows that the
  // caller is checked before the method.
  expect(statuses).toEqual(isLocal ? [200, 405, 200, 200, 101, 101] : [403, 403, 403, 403, undefined, undefined]);
});

test('a phone in the local network reaches the API, but not what is only for this machine', () => {
  const [host, remoteAddress] = ['192.168.1.5:4600', '192.168.1.20'];
  const isKnown = (headers: object, lanAddress?: string) => isKnownCaller({ headers } as IncomingMessage, lanAddress);
  expect(isKnown({ host, origin: `http://${host}` }, '192.168.1.5')).toBe(true);
  expect(isKnown({ host, origin: 'https://evil.example' }, '192.168.1.5')).toBe(false);
  // Without a LAN address the name to compare with is empty, and an empty name never counts as
  // own.
  expect(isKnown({ host })).toBe(false);
  const headers = { host: 'localhost:4600' };
  // The host header alone would pass here. The remote address decides.
  expect(isLocalCaller({ headers, socket: { remoteAddress } } as IncomingMessage)).toBe(false);
});
