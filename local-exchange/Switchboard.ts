import type { WebSocket } from 'ws';
import { isPublicSubscription } from '../src/api-client/connection/channelGuard.ts';
import { CLOSED_BY_EXCHANGE, type WireNotification } from '../src/api-client/connection/wire.ts';
import { type Desk, ExchangeError, type Line, type Network } from './exchange.ts';
import type { PublicFeed } from './markets/channels.ts';

export class SocketLine implements Line {
  accessToken: string | undefined;
  /** The app's main connection carries its requests, the other one only public channels. */
  isMain = false;
  readonly subscriptions = new Set<string>();
  readonly host: string;
  readonly network: Network;
  private readonly socket: WebSocket;

  constructor(socket: WebSocket, host: string, network: Network) {
    this.socket = socket;
    this.host = host;
    this.network = network;
  }

  send(text: string): void {
    this.socket.send(text);
  }

  close(reason: string): void {
    this.socket.close(CLOSED_BY_EXCHANGE, reason);
  }

  /** Ends the connection without a word, as a lost network does. */
  cut(): void {
    this.socket.terminate();
  }
}

/** Who is connected, and who listens to what. */
export class Switchboard {
  readonly lines = new Set<SocketLine>();
  feed: PublicFeed | undefined;
  desk: Pick<Desk, 'authorize' | 'firstData'> | undefined;
  private readonly listeners = new Map<string, Set<SocketLine>>();

  subscribe(line: Line, channels: string[]): string[] {
    if (!(line instanceof SocketLine)) throw new ExchangeError(-32602, 'Invalid params', 'websocket_only');
    const account = this.accountOf(line);
    return channels.filter((channel) => {
      const isPublic = isPublicSubscription(channel);
      if (!isPublic && account === undefined) {
        throw new ExchangeError(13009, 'unauthorized', { reason: 'invalid_token' });
      }
      const start = isPublic ? this.feed?.follow(channel) : { first: this.desk?.firstData(channel, account) };
      if (!start) return false;
      const listeners = this.listeners.get(channel) ?? new Set();
      this.listeners.set(channel, listeners.add(line));
      line.subscriptions.add(channel);
      if (start.first !== undefined) line.send(notification(channel, 'full', start.first));
      return true;
    });
  }

  unsubscribe(line: Line, channels: string[]): string[] {
    return channels.filter((channel) => {
      const listeners = this.listeners.get(channel);
      if (!(line instanceof SocketLine && listeners?.delete(line))) return false;
      line.subscriptions.delete(channel);
      if (listeners.size === 0) {
        this.listeners.delete(channel);
        this.feed?.forget(channel);
      }
      return true;
    });
  }

  /** With an account, only its own lines hear it. */
  publish(channel: string, type: 'full' | 'partial', data: unknown, account?: unknown): void {
    const listeners = this.listeners.get(channel);
    if (!listeners) return;
    const text = notification(channel, type, data);
    for (const line of listeners) {
      if (account === undefined || this.accountOf(line) === account) line.send(text);
    }
  }

  /** The account that a line is logged in to, if it still is. */
  accountOf({ accessToken }: Line): unknown {
    if (!accessToken) return undefined;
    try {
      return this.desk?.authorize(accessToken);
    } catch {
      return undefined;
    }
  }

  remove(line: SocketLine): void {
    this.unsubscribe(line, [...line.subscriptions]);
    this.lines.delete(line);
  }
}

function notification(channel: string, type: 'full' | 'partial', data: unknown): string {
  const message: WireNotification = { jsonrpc: '2.0', method: 'subscription', params: { channel, type, data } };
  return JSON.stringify(message);
}
