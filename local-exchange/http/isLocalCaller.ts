import type { IncomingMessage } from 'node:http';

const LOCAL = /^(localhost|.+\.localhost|127\.0\.0\.1)$/;

/**
 * Whether a request comes from a program of this machine or from a page that it serves. Any other page that is open in
 * a browser here can send requests as well, and can let its own host name lead to this machine. Another machine can name
 * any host.
 */
export function isLocalCaller({ headers: { host, origin }, socket }: IncomingMessage): boolean {
  const isLocal = (address: string) => URL.canParse(address) && LOCAL.test(new URL(address).hostname);
  return socket.remoteAddress === '127.0.0.1' && isLocal(`http://${host}`) && (origin === undefined || isLocal(origin));
}
