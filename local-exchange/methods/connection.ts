/*
 * Greets clients, tells them the endpoints, and starts or stops their channel subscriptions. Both
 * subscribe methods share one function, as do both unsubscribe methods, so the public or private
 * prefix makes no difference here: the name of each channel decides whether an account is needed.
 * `exchange.connections` keeps track of who follows what, and the answers list just the channels
 * that were accepted or removed.
 */
import { isPublicSubscription } from '../../src/api-client/connection/channelGuard.ts';
import type { Connection } from '../Connection.ts';
import { SocketConnection } from '../Connections.ts';
import { firstPrivateData } from '../channels/allChannels.ts';
import type { PublicFeed } from '../channels/PublicFeed.ts';
import type { Exchange } from '../Exchange.ts';
import { ExchangeError } from '../ExchangeError.ts';
import type { MethodTable } from './MethodTable.ts';

type Channels = { channels: string[] };

/** Endpoints and subscriptions. */
export function connectionMethods(exchange: Exchange, feed: PublicFeed): MethodTable {
  const { connections } = exchange;

  const subscribe = (connection: Connection, channels: string[]): string[] => {
    // Notifications are sent to the connection later on, so one that isn't a socket is refused
    // before any channel is looked at.
    if (!(connection instanceof SocketConnection)) throw new ExchangeError(-32602, 'Invalid params', 'websocket_only');
    const account = connections.accountOf(connection);
    // A falsy result drops the channel from the answer. Private channels always get an object,
    // even if they have no first data, so only public ones can be dropped this way.
    const firstOf = (channel: string) => {
      if (isPublicSubscription(channel)) return feed.follow(channel);
      if (!account) throw new ExchangeError(13009, 'unauthorized', { reason: 'invalid_token' });
      return { first: firstPrivateData(channel, account, exchange) };
    };
    return channels.filter((channel) => {
      const start = firstOf(channel);
      if (!start) return false;
      connections.add(connection, channel);
      // Just `undefined` means that there is no first data. Values such as 0, null or an empty
      // list are sent.
      if (start.first !== undefined) connection.notify(channel, start.first);
      return true;
    });
  };
  const unsubscribe = (connection: Connection, channels: string[]) =>
    channels.filter((channel) => connections.remove(connection, channel));

  return {
    'public/hello': () => ({ version: '2.0', country: 'NL' }),
    'public/services': (_, { connection }) => {
      const restEndpoint = `http://${connection.host}/api/v2`;
      const wsEndpoint = `ws://${connection.host}/ws/api/v2`;
      return {
        main: { restEndpoint, wsEndpoint },
        public: { restEndpoint: '', wsEndpoint, wsFallbackEndpoint: wsEndpoint },
        history: { restEndpoint, wsEndpoint: '' },
      };
    },
    'public/subscribe': ({ channels }: Channels, { connection }) => subscribe(connection, channels),
    'private/subscribe': ({ channels }: Channels, { connection }) => subscribe(connection, channels),
    'public/unsubscribe': ({ channels }: Channels, { connection }) => unsubscribe(connection, channels),
    'private/unsubscribe': ({ channels }: Channels, { connection }) => unsubscribe(connection, channels),
  };
}
