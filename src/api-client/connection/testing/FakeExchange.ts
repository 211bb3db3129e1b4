/*
 * Runs a real WebSocket server on a local port, against which tests can drive a connection.
 * `start` waits until the server listens and hands its `stop` to `afterTest`. Unless `isSilent` is
 * set, an incoming request is recorded, updates the channels of its socket and is answered from
 * `answers` or with "ok". Those channels decide which sockets `notify` reaches, while `send`,
 * `cut` and `closeAll` act on all open connections.
 */
import type { AddressInfo } from 'node:net';
import { type WebSocket, WebSocketServer } from 'ws';
import { afterTest } from '../../../testing/afterTest.ts';
import type { ConnectionDetails } from '../connectionTypes.ts';
import type { WireNotification, WireRequest } from '../wire.ts';

type Answer = { result: unknown } | { error: { code: number; message: string; data?: object } };

/** The exchange's end of a connection. On request it stops answering, breaks connections or refuses them. */
export class FakeExchange {
  readonly received: WireRequest[] = [];
  /**
   * Answers by method. A function that returns undefined leaves the request unanswered. All other methods answer "ok".
   */
  answers: Record<string, (params: Record<string, unknown>) => Answer | undefined> = {};
  isSilent = false;
  /**
   * Takes effect at the handshake, so connections that are already open stay open.
   */
  isRefusing = false;
  /**
   * Counts accepted connections and never goes down, so a reconnect shows as 2; refused attempts
   * don't count.
   */
  connections = 0;
  readonly port: number;
  private readonly server: WebSocketServer;
  private readonly subscriptions = new Map<WebSocket, Set<string>>();

  private constructor(server: WebSocketServer) {
    this.server = server;
    this.port = (server.address() as AddressInfo).port;
    server.on('connection', (socket) => {
      this.connections++;
      this.subscriptions.set(socket, new Set());
      socket.on('close', () => this.subscriptions.delete(socket));
      socket.on('message', (frame) => this.answer(socket, JSON.parse(String(frame))));
    });
  }

  static async start(): Promise<FakeExchange> {
    // Port 0 lets the system pick a free one. The callback may name `exchange` before its
    // declaration because it runs only at a handshake, when the constant has been assigned.
    const server = new WebSocketServer({ port: 0, host: '127.0.0.1', verifyClient: () => !exchange.isRefusing });
    await new Promise((resolve) => server.once('listening', resolve));
    const exchange = new FakeExchange(server);
    afterTest(() => exchange.stop());
    return exchange;
  }

  get url(): string {
    return `ws://127.0.0.1:${this.port}`;
  }

  details(type: 'main' | 'public' = 'main'): ConnectionDetails {
    return { type, restEndpoint: '', wsEndpoint: this.url };
  }

  /** Methods of the requests so far, without heartbeats. */
  get methods(): string[] {
    // Heartbeats are recognised by their id 0, not by their method, so a public/test with another
    // id is listed.
    return this.received.filter(({ id }) => id !== 0).map(({ method }) => method);
  }

  notify(channel: string, type: 'full' | 'partial', data: unknown): void {
    const notification: WireNotification = { jsonrpc: '2.0', method: 'subscription', params: { channel, type, data } };
    for (const [socket, channels] of this.subscriptions) {
      if (channels.has(channel)) socket.send(JSON.stringify(notification));
    }
  }

  /** Resolves when both sides have received everything sent so far, and the answers to it. */
  async catchUp(): Promise<void> {
    // A pong comes back in order behind earlier frames. After the first round the requests sent
    // before it have arrived and been answered; the second round makes sure that those answers
    // have reached the client.
    for (const _way of ['there', 'back']) {
      const pong = (socket: WebSocket) =>
        new Promise<void>((resolve) => {
          // A close counts as an end too, as a broken connection would never send its pong and the
          // wait would hang.
          const end = () => {
            socket.off('pong', end).off('close', end);
            resolve();
          };
          socket.on('pong', end).on('close', end).ping();
        });
      await Promise.all([...this.server.clients].map(pong));
    }
  }

  /** Sends any frame to every connection. */
  send(frame: string | Buffer): void {
    for (const socket of this.server.clients) socket.send(frame);
  }

  /** Breaks every connection without a close frame. */
  cut(): void {
    for (const socket of this.server.clients) socket.terminate();
  }

  closeAll(reason: string): void {
    for (const socket of this.server.clients) socket.close(4000, reason);
  }

  private async stop(): Promise<void> {
    // Closing first keeps new clients out, but the callback waits for the open connections, so
    // `cut` must run before the await.
    const stopped = new Promise((resolve) => this.server.close(resolve));
    this.cut();
    await stopped;
  }

  private answer(socket: WebSocket, request: WireRequest): void {
    // Recorded before the check for silence, so a test can see requests that got no answer.
    this.received.push(request);
    if (this.isSilent) return;
    for (const channel of (request.params?.channels ?? []) as string[]) {
      const channels = this.subscriptions.get(socket);
      // The slash matters: "public/unsubscribe" also ends with "subscribe", but not with
      // "/subscribe". The channels change even if `answers` makes the request fail.
      if (request.method.endsWith('/subscribe')) channels?.add(channel);
      else channels?.delete(channel);
    }
    const own = this.answers[request.method];
    const answer = own ? own(request.params ?? {}) : { result: 'ok' };
    if (answer) socket.send(JSON.stringify({ jsonrpc: '2.0', id: request.id, ...answer }));
  }
}
