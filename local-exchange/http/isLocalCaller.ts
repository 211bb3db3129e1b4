import type { IncomingMessage } from 'node:http';
import { isKnownCaller } from './isKnownCaller.ts';

/**
 * Whether a request comes from a program on this machine or from a page that it serves. Checks the remote address, too,
 * since other machines can send any host header.
 */
export const isLocalCaller = (request: IncomingMessage): boolean =>
  /^(127\.0\.0\.1|::ffff:127\.0\.0\.1|::1)$/.test(request.socket.remoteAddress ?? '') && isKnownCaller(request);
