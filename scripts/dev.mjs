// The app with live reload, on one address together with the local exchange.
import { spawn } from 'node:child_process';
import { bundlerEnvironment, install, root, run } from './install.mjs';

install();
const metro = spawn('expo', ['start', '--web', '--localhost', '--port', '8081'], {
  cwd: root,
  stdio: 'ignore',
  shell: process.platform === 'win32',
  env: { ...bundlerEnvironment, EXPO_PUBLIC_EXCHANGE_HOST: 'page' },
});
process.on('exit', () => metro.kill());
run('node', ['local-exchange/main.ts', '--dev', ...process.argv.slice(2)]);
