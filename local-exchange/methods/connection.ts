import { isPublicSubscription } from '../../src/api-client/connection/channelGuard.ts';
import { firstPrivateData } from '../channels/allChannels.ts';
import type { PublicFeed } from '../channels/PublicFeed.ts';
import type { Exchange } from '../Exchange.ts';
import { ExchangeError } from '../ExchangeError.ts';
import type { Line } from '../Line.ts';
import { SocketLine } from '../Switchboard.ts';
import type { MethodTable } from './MethodTable.ts';

type Channels = { channels: string[] };

/** Where the exchange is reached, and which channels a connection listens to. */
export function connectionMethods(exchange: Exchange, feed: PublicFeed): MethodTable {
  const { switchboard } = exchange;

  const subscribe = (line: Line, channels: string[]): string[] => {
    if (!(line instanceof SocketLine)) throw new ExchangeError(-32602, 'Invalid params', 'websocket_only');
    const account = switchboard.accountOf(line);
    const firstOf = (channel: string) => {
      if (isPublicSubscription(channel)) return feed.follow(channel);
      if (!account) throw new ExchangeError(13009, 'unauthorized', { reason: 'invalid_token' });
      return { first: firstPrivateData(channel, account, exchange) };
    };
    return channels.filter((channel) => {
      const start = firstOf(channel);
      if (!start) return false;
      switchboard.add(line, channel);
      if (start.first !== undefined) line.notify(channel, start.first);
      return true;
    });
  };
  const unsubscribe = (line: Line, channels: string[]) =>
    channels.filter((channel) => switchboard.remove(line, channel));

  return {
    'public/hello': () => ({ version: '2.0', country: 'NL' }),
    'public/services': (_, { line }) => {
      const restEndpoint = `http://${line.host}/api/v2`;
      const wsEndpoint = `ws://${line.host}/ws/api/v2`;
      return {
        main: { restEndpoint, wsEndpoint },
        public: { restEndpoint: '', wsEndpoint, wsFallbackEndpoint: wsEndpoint },
        history: { restEndpoint, wsEndpoint: '' },
      };
    },
    'public/subscribe': ({ channels }: Channels, { line }) => subscribe(line, channels),
    'private/subscribe': ({ channels }: Channels, { line }) => subscribe(line, channels),
    'public/unsubscribe': ({ channels }: Channels, { line }) => unsubscribe(line, channels),
    'private/unsubscribe': ({ channels }: Channels, { line }) => unsubscribe(line, channels),
  };
}
