import type { IncomingMessage, ServerResponse } from 'node:http';
import type { Duplex } from 'node:stream';
import { WebSocketServer } from 'ws';
import { fromQuery, type WireAnswer, type WireRequest } from '../../src/api-client/connection/wire.ts';
import type { Connection, Network } from '../Connection.ts';
import { SocketConnection } from '../Connections.ts';
import type { Exchange } from '../Exchange.ts';
import type { RequestHandler } from '../RequestHandler.ts';
import { readJson, sendJson, sendText } from './replies.ts';

export const API = '/api/v2';
export const SOCKET = '/ws/api/v2';

/** Methods that the app calls on both of its connections. Any other one identifies the main connection. */
const SHARED = ['public/hello', 'public/test', 'public/subscribe', 'public/unsubscribe'];

/** Serves the API methods over HTTP and WebSocket. */
export class Api {
  private readonly exchange: Exchange;
  private readonly handler: RequestHandler;
  /** Environment for host names that don't specify one. */
  private readonly network: Network;
  private readonly sockets = new WebSocketServer({ noServer: true });

  constructor(exchange: Exchange, handler: RequestHandler, network: Network = 'global') {
    this.exchange = exchange;
    this.handler = handler;
    this.network = network;
  }

  async call(request: IncomingMessage, response: ServerResponse, url: URL): Promise<void> {
    response.setHeader('access-control-allow-origin', '*');
    response.setHeader('access-control-allow-headers', 'authorization, content-type');
    if (request.method === 'OPTIONS') {
      response.writeHead(204).end();
      return;
    }
    const host = request.headers.host ?? url.host;
    const connection: Connection = {
      host,
      network: this.networkOf(host),
      accessToken: /^bearer (.+)$/i.exec(request.headers.authorization ?? '')?.[1],
      subscriptions: new Set(),
      close() {},
    };
    let method = url.pathname.slice(API.length + 1);
    let params: unknown = fromQuery(url.searchParams);
    if (request.method === 'POST') {
      const body = await readJson(request);
      if (method) params = body;
      else ({ method = '', params } = body as Partial<WireRequest>);
    }
    const { probe } = this.exchange.faults;
    if (probe && method === 'public/test') {
      this.exchange.traffic.receive(method, params);
      if (typeof probe.body === 'string') return sendText(response, probe.status, probe.body, 'text/html');
      return sendJson(response, probe.status, probe.body ?? {});
    }
    const answer = await this.handler.answer(connection, method, params);
    if (answer) sendJson(response, 'error' in answer ? 400 : 200, { jsonrpc: '2.0', ...answer });
  }

  connect(request: IncomingMessage, socket: Duplex, head: Buffer): void {
    const { faults, connections } = this.exchange;
    if (faults.isRefusingConnections) {
      socket.end('HTTP/1.1 503 Service Unavailable\r\nconnection: close\r\n\r\n');
      return;
    }
    this.sockets.handleUpgrade(request, socket, head, (webSocket) => {
      const host = request.headers.host ?? '';
      const connection = new SocketConnection(webSocket, host, this.networkOf(host));
      connections.open.add(connection);
      webSocket.on('close', () => connections.disconnect(connection));
      webSocket.on('error', () => webSocket.terminate());
      webSocket.on('message', (data) => {
        this.onFrame(connection, data.toString()).catch((error) => {
          console.error('A frame could not be answered:', error);
          connection.cut();
        });
      });
    });
  }

  private async onFrame(connection: SocketConnection, text: string): Promise<void> {
    let frame: WireRequest | null = null;
    try {
      frame = JSON.parse(text);
    } catch {}
    if (!frame) {
      connection.send(JSON.stringify({ jsonrpc: '2.0', error: { code: -32700, message: 'Parse error' } }));
      return;
    }
    const method = String(frame.method);
    if (!SHARED.includes(method)) connection.isMain = true;
    const answer = await this.handler.answer(connection, method, frame.params);
    if (answer) connection.send(JSON.stringify({ jsonrpc: '2.0', id: frame.id, ...answer } satisfies WireAnswer));
  }

  private networkOf(host: string): Network {
    return host.startsWith('asia.') ? 'asia' : host.startsWith('test.') ? 'test' : this.network;
  }
}
