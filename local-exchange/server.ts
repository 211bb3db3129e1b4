import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { resolve } from 'node:path';
import type { Duplex } from 'node:stream';
import { WebSocketServer } from 'ws';
import { fromQuery, type WireAnswer, type WireRequest } from '../src/api-client/connection/wire.ts';
import type { JsonRpcError } from '../src/api-client/types/errors.ts';
import type { Account } from './accounts/Account.ts';
import { openDesk } from './accounts/desk.ts';
import { hashesAfter } from './breachedPasswords.ts';
import { type Control, createControl } from './control.ts';
import { DevProxy } from './devProxy.ts';
import { Clock, ExchangeError, type Line, type MethodTable, type Network } from './exchange.ts';
import { PublicFeed } from './markets/channels.ts';
import { type MarketOptions, Markets } from './markets/Markets.ts';
import { marketMethods } from './methods/market.ts';
import { marketHistoryMethods } from './methods/marketHistory.ts';
import { SocketLine, Switchboard } from './Switchboard.ts';
import { phonePage, sendFile, sendText } from './staticFiles.ts';
import { Traffic } from './Traffic.ts';

const API = '/api/v2';
const SOCKET = '/ws/api/v2';
const CONTROL = '/control/';
const BREACHED_PASSWORDS = '/services/breached-passwords/range/';
const TICK_MS = 500;
const DRIVEN_MS = 50;

/** Methods that both connections of the app use. */
const SHARED = ['public/hello', 'public/test', 'public/subscribe', 'public/unsubscribe'];

export type ExchangeOptions = {
  /** 0 or nothing takes any free one. */
  port?: number;
  /** Environment of callers whose host name tells none. */
  network?: Network;
  markets?: MarketOptions;
  /** Folder of the built web app. */
  webFolder?: string;
  /** Port of a bundler that serves the app in place of the built files. */
  bundlerPort?: number;
};

export type RunningExchange = { port: number; url: string; control: Control & DeskControl; close(): Promise<void> };

type DeskControl = ReturnType<typeof openDesk>['control'];

type Answer = { result: unknown } | { error: JsonRpcError };

export async function startExchange(options: ExchangeOptions = {}): Promise<RunningExchange> {
  const clock = new Clock();
  const markets = new Markets(clock, options.markets);
  const switchboard = new Switchboard();
  const feed = new PublicFeed(markets, (channel, type, data) => switchboard.publish(channel, type, data));
  const traffic = new Traffic();
  const desk = openDesk({
    clock,
    markets,
    publish: (channel, data, account) => switchboard.publish(channel, 'full', data, account),
  });
  switchboard.feed = feed;
  switchboard.desk = desk;
  markets.restingOrders = desk.restingOrders;

  const methods: MethodTable<Account> = {
    ...marketMethods(markets, clock),
    ...marketHistoryMethods(markets),
    ...desk.methods,
    'public/hello': () => ({ version: '2.0', country: 'NL' }),
    'public/services': (_, { line }) => {
      const restEndpoint = `http://${line.host}${API}`;
      const wsEndpoint = `ws://${line.host}${SOCKET}`;
      return {
        main: { restEndpoint, wsEndpoint },
        public: { restEndpoint: '', wsEndpoint, wsFallbackEndpoint: wsEndpoint },
        history: { restEndpoint, wsEndpoint: '' },
      };
    },
    'public/subscribe': ({ channels }, { line }) => switchboard.subscribe(line, channels),
    'private/subscribe': ({ channels }, { line }) => switchboard.subscribe(line, channels),
    'public/unsubscribe': ({ channels }, { line }) => switchboard.unsubscribe(line, channels),
    'private/unsubscribe': ({ channels }, { line }) => switchboard.unsubscribe(line, channels),
  };

  const run = async (line: Line, method: string, params: unknown): Promise<Answer> => {
    try {
      if (!Object.hasOwn(methods, method)) throw new ExchangeError(-32601, 'Method not found');
      // Only private methods read the account
      const account = (method.startsWith('private/') ? desk.authorize(line.accessToken) : undefined) as Account;
      return { result: (await methods[method]?.(params ?? {}, { method, line, account })) ?? null };
    } catch (error) {
      if (error instanceof ExchangeError) return { error: error.error };
      console.error(`${method} failed:`, error);
      return { error: { code: -32603, message: 'Internal error' } };
    }
  };

  /** Nothing when the answer is to get lost. */
  const answer = async (line: Line, name: string, params: unknown): Promise<Answer | undefined> => {
    const method = name.replace(/^\//, '');
    const request = traffic.receive(method, params);
    const fault = traffic.takeFault(method);
    const reply = fault?.error ? { error: fault.error } : await run(line, method, params);
    if ('error' in reply) request.error = reply.error.code;
    await traffic.letGo(fault);
    return fault?.isLost ? undefined : reply;
  };

  const tick = () => {
    for (const change of markets.renewListing()) {
      switchboard.publish('instrument.state.any.any', 'full', { ...change, timestamp: clock.now() });
    }
    desk.pricesMoved();
    feed.tellChanges(driver === undefined);
  };
  let driver: ReturnType<typeof setInterval> | undefined;
  const driveTickers = (perSecond: number) => {
    clearInterval(driver);
    let due = 0;
    const step = () => {
      due += (perSecond * DRIVEN_MS) / 1000;
      feed.tellTickers(Math.floor(due));
      due %= 1;
    };
    driver = perSecond > 0 ? setInterval(step, DRIVEN_MS) : undefined;
  };
  const ticker = setInterval(tick, TICK_MS);
  const { actions: marketControl, state } = createControl({ clock, markets, switchboard, traffic, tick, driveTickers });
  const control = { ...marketControl, ...desk.control };

  const networkOf = (host: string): Network =>
    host.startsWith('asia.') ? 'asia' : host.startsWith('test.') ? 'test' : (options.network ?? 'global');

  const answerCall = async (request: IncomingMessage, response: ServerResponse, url: URL) => {
    const host = request.headers.host ?? url.host;
    const line: Line = {
      host,
      network: networkOf(host),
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
    const { probe } = state;
    if (probe && method === 'public/test') {
      traffic.receive(method, params);
      if (typeof probe.body === 'string') return sendText(response, probe.status, probe.body, 'text/html');
      return sendJson(response, probe.status, probe.body ?? {});
    }
    const reply = await answer(line, method, params);
    if (reply) sendJson(response, 'error' in reply ? 400 : 200, { jsonrpc: '2.0', ...reply });
  };

  const answerPasswordCheck = async (response: ServerResponse, url: URL) => {
    const prefix = url.pathname.slice(BREACHED_PASSWORDS.length);
    const name = 'breached-passwords';
    traffic.receive(name, { prefix });
    const fault = traffic.takeFault(name);
    await traffic.letGo(fault);
    response.setHeader('access-control-allow-origin', '*');
    if (fault?.error) sendText(response, 503, '<h1>Service Unavailable</h1>', 'text/html');
    else if (!fault?.isLost) sendText(response, 200, hashesAfter(prefix));
  };

  const answerControl = async (request: IncomingMessage, response: ServerResponse, url: URL) => {
    const name = url.pathname.slice(CONTROL.length);
    const params = request.method === 'POST' ? await readJson(request) : fromQuery(url.searchParams);
    if (!Object.hasOwn(control, name)) return sendText(response, 404, `No control named ${name}`);
    const actions: Record<string, (params: never) => unknown> = control;
    sendJson(response, 200, actions[name]?.(params as never) ?? null);
  };

  const webFolder = resolve(options.webFolder ?? 'dist/web');
  const bundler = options.bundlerPort === undefined ? undefined : new DevProxy(options.bundlerPort);
  const onRequest = async (request: IncomingMessage, response: ServerResponse) => {
    const url = new URL(request.url ?? '/', 'http://localhost');
    if (url.pathname === API || url.pathname.startsWith(`${API}/`)) {
      response.setHeader('access-control-allow-origin', '*');
      response.setHeader('access-control-allow-headers', 'authorization, content-type');
      if (request.method === 'OPTIONS') response.writeHead(204).end();
      else await answerCall(request, response, url);
    } else if (url.pathname.startsWith(BREACHED_PASSWORDS)) await answerPasswordCheck(response, url);
    else if (url.pathname.startsWith(CONTROL)) await answerControl(request, response, url);
    else if (url.pathname === '/phone') sendText(response, 200, phonePage, 'text/html');
    else if (bundler) bundler.page(request, response);
    else await sendFile(webFolder, url.pathname, response);
  };

  const server = createServer((request, response) => {
    onRequest(request, response).catch((error) => {
      const message = error instanceof Error ? error.message : 'Unreadable request';
      if (response.headersSent) response.destroy();
      else sendJson(response, 400, { jsonrpc: '2.0', error: { code: -32700, message } });
    });
  });

  const sockets = new WebSocketServer({ noServer: true });
  server.on('upgrade', (request: IncomingMessage, socket: Duplex, head: Buffer) => {
    socket.on('error', () => socket.destroy());
    if (request.url?.split('?')[0] !== SOCKET) {
      if (bundler) bundler.socket(request, socket, head);
      else socket.destroy();
      return;
    }
    if (state.isRefusing) {
      socket.end('HTTP/1.1 503 Service Unavailable\r\nconnection: close\r\n\r\n');
      return;
    }
    sockets.handleUpgrade(request, socket, head, (webSocket) => {
      const host = request.headers.host ?? '';
      const line = new SocketLine(webSocket, host, networkOf(host));
      switchboard.lines.add(line);
      webSocket.on('close', () => switchboard.remove(line));
      webSocket.on('error', () => webSocket.terminate());
      webSocket.on('message', (data) => void onFrame(line, data.toString()));
    });
  });

  const onFrame = async (line: SocketLine, text: string) => {
    let frame: WireRequest;
    try {
      frame = JSON.parse(text);
    } catch {
      line.send(JSON.stringify({ jsonrpc: '2.0', error: { code: -32700, message: 'Parse error' } }));
      return;
    }
    const method = String(frame.method);
    if (!SHARED.includes(method)) line.isMain = true;
    const reply = await answer(line, method, frame.params);
    if (reply) line.send(JSON.stringify({ jsonrpc: '2.0', id: frame.id, ...reply } satisfies WireAnswer));
  };

  await new Promise<void>((done, reject) => {
    server.once('error', reject);
    server.listen(options.port ?? 0, '127.0.0.1', done);
  }).catch((error) => {
    clearInterval(ticker);
    throw error;
  });
  const { port } = server.address() as AddressInfo;

  return {
    port,
    url: `http://localhost:${port}`,
    control,
    async close() {
      clearInterval(ticker);
      clearInterval(driver);
      for (const line of switchboard.lines) line.cut();
      const closed = new Promise<void>((done) => server.close(() => done()));
      server.closeAllConnections();
      await closed;
    },
  };
}

async function readJson(request: IncomingMessage): Promise<Record<string, unknown>> {
  const parts: Buffer[] = [];
  for await (const part of request) parts.push(part);
  const text = Buffer.concat(parts).toString();
  return text ? JSON.parse(text) : {};
}

function sendJson(response: ServerResponse, status: number, body: unknown): void {
  response.writeHead(status, { 'content-type': 'application/json' }).end(JSON.stringify(body));
}
