import type { IncomingMessage } from 'node:http';

const LOCAL = /^(localhost|.+\.localhost|127\.0\.0\.1)$/;

/**
 * Whether a request comes from a program on this machine or from a page that it serves. Checks the origin and the host,
 * since any web page that is open here can send requests and resolve its own host name to this machine, and the remote
 * address, since other machines can send any host header.
 */
export function isLocalCaller({ headers: { host, origin }, socket }: IncomingMessage): boolean {
  const isLocal = (address: string) => URL.canParse(address) && LOCAL.test(new URL(address).hostname);
  return socket.remoteAddress === '127.0.0.1' && isLocal(`http://${host}`) && (origin === undefined || isLocal(origin));
}
