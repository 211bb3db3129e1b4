import type { IncomingMessage } from 'node:http';

const LOCAL = /^(localhost|.+\.localhost|127\.0\.0\.1|\[::1\])$/;
/** The address under which an Android emulator reaches this machine. */
const FROM_EMULATOR = '10.0.2.2';

const nameOf = (address: string) => (URL.canParse(address) ? new URL(address).hostname : '');

/**
 * Whether a request comes from a program or from a page that this machine serves. Any other page that is open here can
 * send requests, too, and resolve its own host name to this machine. Apps on Android send the address that they connect
 * to as their origin.
 */
export function isKnownCaller({ headers: { host, origin } }: IncomingMessage, lanAddress = ''): boolean {
  const own = nameOf(`http://${host}`);
  const isOwn = LOCAL.test(own) || own === FROM_EMULATOR || (own !== '' && own === nameOf(`http://${lanAddress}`));
  const sender = nameOf(origin ?? `http://${host}`);
  return isOwn && (sender === own || LOCAL.test(sender));
}
