/*
 * Starts an exchange with demo data and serves it over one HTTP server: the API with its socket,
 * side services, pages, control actions and the web app. Every request and upgrade first passes a
 * check of its caller; then the first matching route answers it. All handlers share one
 * `Exchange`, while `ExchangeLoop` runs beside them until `close` stops it. The server listens on
 * the loopback address, and an optional second listener passes connections from the local network
 * to the same handlers.
 */
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import { type AddressInfo, createServer as createGate, type Server } from 'node:net';
import { resolve } from 'node:path';
import type { Duplex } from 'node:stream';
import type { Mail } from './accounts/People.ts';
import type { Network } from './Connection.ts';
import { PublicFeed } from './channels/PublicFeed.ts';
import { allActions, type Control } from './control/allActions.ts';
import { Exchange } from './Exchange.ts';
import { ExchangeLoop } from './ExchangeLoop.ts';
import { API, Api, SOCKET } from './http/Api.ts';
import { DevProxy } from './http/DevProxy.ts';
import { isKnownCaller } from './http/isKnownCaller.ts';
import { isLocalCaller } from './http/isLocalCaller.ts';
import { phonePage } from './http/phonePage.ts';
import { readJson, sendJson, sendText } from './http/replies.ts';
import { CHART, sendChartPage } from './http/sendChartPage.ts';
import { sendFile } from './http/sendFile.ts';
import { statisticsPage } from './http/statisticsPage.ts';
import type { MarketOptions } from './markets/Markets.ts';
import { allMethods } from './methods/allMethods.ts';
import { RequestHandler } from './RequestHandler.ts';
import { seedAll } from './seeds/seedAll.ts';
import { allServices, servicesByPath } from './services/allServices.ts';
import { answerVendor } from './verification/vendorPages.ts';

const CONTROL = '/control/';
const SERVICES = '/services/';
const STATISTICS = '/statistics/BTC/metrics/';
const FOREIGN = 'Only for pages and programs of this machine';

export type ExchangeOptions = {
  /** By default, or with 0, any free port. */
  port?: number;
  /** This machine's address in the local network, which opens all but the control actions to that network. */
  lanAddress?: string;
  /** Environment for host names that don't specify one. */
  network?: Network;
  markets?: MarketOptions;
  /** Folder of the built web app. */
  webFolder?: string;
  /** Port of a bundler that serves the app instead of `webFolder`. */
  bundlerPort?: number;
  /** Called with each mail that the exchange would send. */
  onMail?: (mail: Mail) => void;
};

export type RunningExchange = { port: number; url: string; control: Control; close(): Promise<void> };

/**
 * Resolves once all listeners are open, so the port and URL returned can be used at once. Rejects
 * if a port can't be opened, after stopping what was already started.
 */
export async function startExchange(options: ExchangeOptions = {}): Promise<RunningExchange> {
  const exchange = new Exchange(options.markets);
  seedAll(exchange);
  // Set only after seeding, so the callback doesn't hear of mails sent during it.
  if (options.onMail) exchange.people.onMail = options.onMail;
  const feed = new PublicFeed(exchange);
  const loop = new ExchangeLoop(exchange, feed);
  const control = allActions(exchange, loop);
  const api = new Api(exchange, new RequestHandler(exchange, allMethods(exchange, feed)), options.network);

  const answerService = async (response: ServerResponse, url: URL, name: string, path: string) => {
    // Names come from the URL, and a plain lookup would also find inherited members such as
    // "constructor".
    const service = Object.hasOwn(allServices, name) ? allServices[name] : undefined;
    if (!service) return sendText(response, 404, `No service named ${name}`);
    response.setHeader('access-control-allow-origin', '*');
    // Logged before any fault applies, so requests that are never answered can still be found in
    // the log.
    exchange.traffic.receive(name, { path, ...Object.fromEntries(url.searchParams) });
    const fault = exchange.faults.take(name);
    await exchange.faults.release(fault);
    // Leaves the response open on purpose: the caller sees no answer at all and waits until it
    // gives up or the connection ends.
    if (fault?.isLost || fault?.isIgnored) return;
    if (fault?.error) return sendText(response, 503, '<h1>Service Unavailable</h1>', 'text/html');
    // Tests for the member and not for its value, so that a fault can also replace the answer with
    // null.
    const answer = fault && 'result' in fault ? fault.result : service(path, url.searchParams, exchange, url.origin);
    if (typeof answer === 'string') {
      sendText(response, 200, answer, answer.startsWith('<svg') ? 'image/svg+xml' : undefined);
    } else sendJson(response, 200, answer ?? null);
  };

  const answerControl = async (request: IncomingMessage, response: ServerResponse, url: URL) => {
    const name = url.pathname.slice(CONTROL.length);
    // A GET request from a foreign page may lack the origin header and would pass for a local one
    if (request.method !== 'POST') return sendText(response, 405, 'Control actions take a POST');
    if (!Object.hasOwn(control, name)) return sendText(response, 404, `No control named ${name}`);
    const actions: Record<string, (params: never) => unknown> = control;
    // An action that returns nothing is answered with null, because undefined has no form in JSON.
    sendJson(response, 200, actions[name]?.((await readJson(request)) as never) ?? null);
  };

  const webFolder = resolve(options.webFolder ?? 'build/web');
  const bundler = options.bundlerPort === undefined ? undefined : new DevProxy(options.bundlerPort);
  const onRequest = async (request: IncomingMessage, response: ServerResponse) => {
    if (!isKnownCaller(request, options.lanAddress)) return sendText(response, 403, FOREIGN);
    const url = new URL(request.url ?? '/', `http://${request.headers.host ?? 'localhost'}`);
    // The slash keeps paths that merely begin with the same letters from counting as API calls.
    // The order of the branches matters: those above the check for local callers are open to every
    // known caller, those below it are not always.
    if (url.pathname === API || url.pathname.startsWith(`${API}/`)) await api.call(request, response, url);
    else if (answerVendor(exchange.verification, request, response)) return;
    else if (Object.hasOwn(servicesByPath, url.pathname)) {
      await answerService(response, url, servicesByPath[url.pathname] ?? '', url.pathname);
    } else if (url.pathname.startsWith(SERVICES)) {
      // "/services/news/v1/news" gives the name "news" and the path "/v1/news".
      const [name = '', ...rest] = url.pathname.slice(SERVICES.length).split('/');
      await answerService(response, url, name, `/${rest.join('/')}`);
    } else if (url.pathname.startsWith(CHART)) await sendChartPage(url.pathname, request, response);
    else if (url.pathname.startsWith(STATISTICS)) {
      sendText(response, 200, statisticsPage(url.pathname), 'text/html');
    } else if ((bundler || url.pathname.startsWith(CONTROL)) && !isLocalCaller(request)) {
      // Control actions are kept to this machine. With a bundler, so is everything that no branch
      // above has taken, including the phone page.
      sendText(response, 403, FOREIGN);
    } else if (url.pathname.startsWith(CONTROL)) await answerControl(request, response, url);
    else if (url.pathname === '/phone') sendText(response, 200, phonePage, 'text/html');
    else if (bundler) bundler.page(request, response);
    else await sendFile(webFolder, url.pathname, request, response);
  };

  const server = createServer((request, response) => {
    // Nothing awaits the handler, so errors have to be caught here. Once the headers are out, no
    // error answer can be sent any more, and the connection is cut instead.
    onRequest(request, response).catch((error) => {
      const message = error instanceof Error ? error.message : 'Unreadable request';
      if (response.headersSent) response.destroy();
      else sendJson(response, 400, { jsonrpc: '2.0', error: { code: -32700, message } });
    });
  });
  server.on('upgrade', (request: IncomingMessage, socket: Duplex, head: Buffer) => {
    // After an upgrade the HTTP server no longer looks after the socket, and an error event
    // without a listener would end the process.
    socket.on('error', () => socket.destroy());
    if (!isKnownCaller(request, options.lanAddress)) socket.destroy();
    else if (request.url?.split('?')[0] === SOCKET) api.connect(request, socket, head);
    else if (bundler && isLocalCaller(request)) bundler.socket(request, socket, head);
    else socket.destroy();
  });

  // A failure to listen also stops the loop and closes the server, since either could keep the
  // process running. This covers the second listener too, whose failure takes down the first.
  const listen = (gate: Server, port: number, address: string) =>
    new Promise<void>((done, reject) => {
      gate.once('error', reject);
      gate.listen(port, address, done);
    }).catch((error) => {
      loop.stop();
      server.close();
      throw error;
    });
  await listen(server, options.port ?? 0, '127.0.0.1');
  // With port 0 the system picks the port, so it is known only now. The listener for the local
  // network then uses the same number.
  const { port } = server.address() as AddressInfo;
  // Accepts plain TCP connections and hands them to the HTTP server as if it had accepted them
  // itself, so both addresses share all routes and checks.
  const lanGate = createGate((socket) => server.emit('connection', socket));
  if (options.lanAddress) await listen(lanGate, port, options.lanAddress);

  return {
    port,
    url: `http://localhost:${port}`,
    control,
    async close() {
      loop.stop();
      for (const connection of exchange.connections.open) connection.cut();
      lanGate.close();
      // `server.close` calls back only after the last connection has ended, so open ones are
      // closed before waiting. Upgraded sockets are not among those that `closeAllConnections`
      // ends, which is why they are cut above.
      const closed = new Promise<void>((done) => server.close(() => done()));
      server.closeAllConnections();
      await closed;
    },
  };
}
