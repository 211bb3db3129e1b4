import type { WebSocket } from 'ws';
import { CLOSED_BY_EXCHANGE, type WireNotification } from '../src/api-client/connection/wire.ts';
import type { Account } from './accounts/Account.ts';
import type { Sessions } from './accounts/Sessions.ts';
import type { Line, Network } from './Line.ts';

/** Sends a channel's data to each line that listens. `account` limits a private channel to its owner. */
export type Publish = (channel: string, data: unknown, account?: Account) => void;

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

  notify(channel: string, data: unknown, type: 'full' | 'partial' = 'full'): void {
    this.send(notification(channel, data, type));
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
  private readonly sessions: Sessions;
  private readonly listeners = new Map<string, Set<SocketLine>>();

  constructor(sessions: Sessions) {
    this.sessions = sessions;
  }

  add(line: SocketLine, channel: string): void {
    const listeners = this.listeners.get(channel) ?? new Set();
    this.listeners.set(channel, listeners.add(line));
    line.subscriptions.add(channel);
  }

  /** False when the line did not listen. */
  remove(line: Line, channel: string): boolean {
    const listeners = this.listeners.get(channel);
    if (!(line instanceof SocketLine && listeners?.delete(line))) return false;
    line.subscriptions.delete(channel);
    if (listeners.size === 0) this.listeners.delete(channel);
    return true;
  }

  disconnect(line: SocketLine): void {
    for (const channel of [...line.subscriptions]) this.remove(line, channel);
    this.lines.delete(line);
  }

  hasListeners(channel: string): boolean {
    return this.listeners.has(channel);
  }

  readonly publish: Publish = (channel, data, account) => {
    for (const line of this.listeners.get(channel) ?? []) {
      if (account === undefined || this.accountOf(line) === account) line.notify(channel, data);
    }
  };

  /** For public channels whose notifications may be parts. */
  broadcast(channel: string, data: unknown, type: 'full' | 'partial'): void {
    const listeners = this.listeners.get(channel);
    if (!listeners) return;
    const text = notification(channel, data, type);
    for (const line of listeners) line.send(text);
  }

  /** The account that a line is logged in to, if it still is. */
  accountOf({ accessToken }: Line): Account | undefined {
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
