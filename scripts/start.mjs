/*
 * Installs packages and builds the web app before starting the local exchange.
 */
import { buildWeb } from './build-web.mjs';
import { install, run } from './install.mjs';

install();
buildWeb();
run('node', ['local-exchange/main.ts', ...process.argv.slice(2)]);
