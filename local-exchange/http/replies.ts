/*
 * Reads JSON bodies and sends complete replies, each with its status and content type.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';

export async function readJson(request: IncomingMessage): Promise<Record<string, unknown>> {
  const parts: Buffer[] = [];
  for await (const part of request) parts.push(part);
  // Joined before decoding, since a character of several bytes may be split between two parts.
  const text = Buffer.concat(parts).toString();
  // A missing body counts as an empty object, while malformed JSON rejects.
  return text ? JSON.parse(text) : {};
}

export function sendJson(response: ServerResponse, status: number, body: unknown): void {
  response.writeHead(status, { 'content-type': 'application/json' }).end(JSON.stringify(body));
}

export function sendText(response: ServerResponse, status: number, text: string, type = 'text/plain'): void {
  response.writeHead(status, { 'content-type': `${type}; charset=utf-8` }).end(text);
}
