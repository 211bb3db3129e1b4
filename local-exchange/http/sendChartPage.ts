import type { IncomingMessage, ServerResponse } from 'node:http';
import { resolve } from 'node:path';
import { sendFile } from './sendFile.ts';

export const CHART = '/chart/';

/** Stands in for the exchange's chart service, which the app shows in a web view or, in browsers, in a frame. */
export function sendChartPage(path: string, request: IncomingMessage, response: ServerResponse): Promise<void> {
  const name = path.slice(CHART.length);
  return name === 'klinecharts.js'
    ? sendFile(resolve('node_modules/klinecharts/dist/umd'), 'klinecharts.min.js', request, response)
    : sendFile(resolve('local-exchange/chart-page'), name, request, response);
}
