// Builds the app for a phone or its simulator and runs it against the local exchange of this machine.
import { spawn, spawnSync } from 'node:child_process';
import { environment, install, root, run } from './install.mjs';

const [system, ...options] = process.argv.slice(2);
const port = '4600';
// An iPhone can't reach this machine's ports through its cable
const lan = options.includes('--lan') ? options.splice(options.indexOf('--lan'), 2) : [];
const [, host = 'localhost'] = lan;

install();
const exchange = spawn('node', ['local-exchange/main.ts', '--port', port, ...lan], {
  cwd: root,
  stdio: 'inherit',
  env: environment,
});
process.on('exit', () => exchange.kill());
// Lets an Android device reach this machine's port as its own; an iOS simulator can do so anyway
if (system === 'android') spawnSync('adb', ['reverse', `tcp:${port}`, `tcp:${port}`], { stdio: 'inherit' });
run('expo', [`run:${system}`, ...options], {
  env: { EXPO_PUBLIC_EXCHANGE_HOST: `${host}:${port}`, ...environment },
});
