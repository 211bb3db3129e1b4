import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { type RunningExchange, startExchange } from './server.ts';

const FIRST_PORT = 4600;
const BUNDLER_PORT = 8081;

const { values } = parseArgs({ options: { port: { type: 'string' }, dev: { type: 'boolean' } } });
const webFolder = join(import.meta.dirname, '../dist/web');
const bundlerPort = values.dev ? BUNDLER_PORT : undefined;

async function startOnFreePort(port: number): Promise<RunningExchange> {
  try {
    return await startExchange({ port, webFolder, bundlerPort });
  } catch (error) {
    const isTaken = error instanceof Error && 'code' in error && error.code === 'EADDRINUSE';
    if (!isTaken || values.port !== undefined || port >= FIRST_PORT + 100) throw error;
    return startOnFreePort(port + 1);
  }
}

try {
  const { url } = await startOnFreePort(values.port === undefined ? FIRST_PORT : Number(values.port));
  console.log(`${url}/phone`);
} catch (error) {
  console.error(`The local exchange did not start: ${error instanceof Error ? error.message : error}`);
  process.exitCode = 1;
}
