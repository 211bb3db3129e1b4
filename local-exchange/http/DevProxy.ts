import { type IncomingMessage, request, type ServerResponse } from 'node:http';
import { type Duplex, pipeline } from 'node:stream';
import { sendText } from './replies.ts';

/** Forwards pages and sockets to the bundler, with its own host and origin, since it refuses any others. */
export class DevProxy {
  private readonly port: number;

  constructor(port: number) {
    this.port = port;
  }

  page(incoming: IncomingMessage, response: ServerResponse): void {
    const outgoing = this.ask(incoming);
    outgoing.on('response', (answer) => {
      response.writeHead(answer.statusCode ?? 502, answer.headers);
      // Ends the response, too, if the bundler is stopped in the middle
      pipeline(answer, response, () => {});
    });
    outgoing.on('error', () => {
      if (response.headersSent) response.destroy();
      else sendText(response, 502, `No bundler answers on port ${this.port}`);
    });
    incoming.pipe(outgoing);
  }

  socket(incoming: IncomingMessage, socket: Duplex, head: Buffer): void {
    const outgoing = this.ask(incoming);
    outgoing.on('upgrade', (answer, bundler, first) => {
      const lines = answer.rawHeaders.flatMap((name, i, all) => (i % 2 ? [] : [`${name}: ${all[i + 1]}`]));
      socket.write(`HTTP/1.1 101 Switching Protocols\r\n${lines.join('\r\n')}\r\n\r\n`);
      socket.write(first);
      bundler.write(head);
      bundler.pipe(socket).pipe(bundler);
      // Handled by `close`, which follows every error
      bundler.on('error', () => {});
      bundler.on('close', () => socket.destroy());
      socket.on('close', () => bundler.destroy());
    });
    outgoing.on('response', () => socket.destroy());
    outgoing.on('error', () => socket.destroy());
    outgoing.end();
  }

  private ask({ method, url, headers }: IncomingMessage) {
    const host = `localhost:${this.port}`;
    const own = { ...headers, host, ...(headers.origin && { origin: `http://${host}` }) };
    return request({ host: 'localhost', port: this.port, method, path: url, headers: own });
  }
}
