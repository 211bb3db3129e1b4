import type { WebSocket } from 'ws';
import { CLOSED_BY_EXCHANGE, type WireNotification } from '../src/api-client/connection/wire.ts';
import type { Account } from './accounts/Account.ts';
import type { Sessions } from './accounts/Sessions.ts';
import type { Connection, Network } from './Connection.ts';

/** Sends a notification to a channel's subscribers; for a private channel, only to those logged in to `account`. */
export type Publish = (channel: string, data: unknown, account?: Account) => void;

export class SocketConnection implements Connection {
  accessToken: string | undefined;
  /** Whether this is the app's main connection, which carries its requests. The other one has public channels only. */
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

  notify(channel: string, data: unknown, type: 'full' | 'partial' = 'full'): void {
    this.send(notification(channel, data, type));
  }

  close(reason: string): void {
    this.socket.close(CLOSED_BY_EXCHANGE, reason);
  }

  /** Drops the connection without a closing handshake, like a network failure. */
  cut(): void {
    this.socket.terminate();
  }
}

/** The open connections and their subscriptions. */
export class Connections {
  readonly open = new Set<SocketConnection>();
  private readonly sessions: Sessions;
  private readonly listeners = new Map<string, Set<SocketConnection>>();

  constructor(sessions: Sessions) {
    this.sessions = sessions;
  }

  add(connection: SocketConnection, channel: string): void {
    const listeners = this.listeners.get(channel) ?? new Set();
    this.listeners.set(channel, listeners.add(connection));
    connection.subscriptions.add(channel);
  }

  /** Returns false if the connection was not subscribed. */
  remove(connection: Connection, channel: string): boolean {
    const listeners = this.listeners.get(channel);
    if (!(connection instanceof SocketConnection && listeners?.delete(connection))) return false;
    connection.subscriptions.delete(channel);
    if (listeners.size === 0) this.listeners.delete(channel);
    return true;
  }

  disconnect(connection: SocketConnection): void {
    for (const channel of [...connection.subscriptions]) this.remove(connection, channel);
    this.open.delete(connection);
  }

  hasListeners(channel: string): boolean {
    return this.listeners.has(channel);
  }

  readonly publish: Publish = (channel, data, account) => {
    for (const connection of this.listeners.get(channel) ?? []) {
      if (account === undefined || this.accountOf(connection) === account) connection.notify(channel, data);
    }
  };

  /** Sends a notification of a public channel: the full state, or only what changed. */
  broadcast(channel: string, data: unknown, type: 'full' | 'partial'): void {
    const listeners = this.listeners.get(channel);
    if (!listeners) return;
    const text = notification(channel, data, type);
    for (const connection of listeners) connection.send(text);
  }

  /** The account that a connection is logged in to, unless its session has ended. */
  accountOf({ accessToken }: Connection): Account | undefined {
    try {
      return accessToken ? this.sessions.ofAccessToken(accessToken).account : undefined;
    } catch {
      return undefined;
    }
  }
}

function notification(channel: string, data: unknown, type: 'full' | 'partial'): string {
  const message: WireNotification = { jsonrpc: '2.0', method: 'subscription', params: { channel, type, data } };
  return JSON.stringify(message);
}
