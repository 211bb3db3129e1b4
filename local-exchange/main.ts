/*
 * Starts the local exchange from the command line and prints where the app is and how to log in.
 * The options choose the port, a LAN address and whether a bundler is used. Mails are printed to
 * the console, with links that carry the port of the running exchange.
 */
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { DEMO_LOGINS } from './accounts/demoLogins.ts';
import type { Mail } from './accounts/People.ts';
import { type RunningExchange, startExchange } from './server.ts';

const FIRST_PORT = 4600;
const BUNDLER_PORT = 8081;

const text = { type: 'string' } as const;
const { values } = parseArgs({ options: { port: text, lan: text, dev: { type: 'boolean' } } });

const pageOn = (port: number) => `http://localhost:${port}/phone`;
/** Links into the app open the page that shows it at a phone's size. */
const linkOn = (port: number, link: string) =>
  link.startsWith('/?') ? `${pageOn(port)}${link.slice(1)}` : `http://localhost:${port}${link}`;

/**
 * Calls itself with the next port while ports are taken, and resolves with the exchange that
 * started.
 */
async function startOnFreePort(port: number): Promise<RunningExchange> {
  try {
    return await startExchange({
      port,
      lanAddress: values.lan,
      webFolder: join(import.meta.dirname, '../build/web'),
      bundlerPort: values.dev ? BUNDLER_PORT : undefined,
      // No mail is really sent, and a sign-up can't be completed without its link
      onMail: ({ to, title, link, refusalLink }: Mail) => {
        console.log(`\nMail to ${to}: ${title}\n${linkOn(port, link)}`);
        if (refusalLink) console.log(`or cancel it: ${linkOn(port, refusalLink)}`);
      },
    });
  } catch (error) {
    const isTaken = error instanceof Error && 'code' in error && error.code === 'EADDRINUSE';
    // A port given by the user is never replaced. Otherwise 4600 to 4700 are tried, and the error
    // at 4700 is thrown.
    if (!isTaken || values.port !== undefined || port >= FIRST_PORT + 100) throw error;
    return startOnFreePort(port + 1);
  }
}

try {
  const { port } = await startOnFreePort(values.port === undefined ? FIRST_PORT : Number(values.port));
  const [login] = DEMO_LOGINS;
  console.log(`The app is at ${pageOn(port)}\nLog in as ${login?.email} with the password ${login?.password}`);
} catch (error) {
  console.error(`The local exchange did not start: ${error instanceof Error ? error.message : error}`);
  // Set instead of calling `process.exit`, so that pending output is still written.
  process.exitCode = 1;
}
