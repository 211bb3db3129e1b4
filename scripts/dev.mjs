// The app with live reload, on one address together with the local exchange.
import { spawn } from 'node:child_process';
import { environment, install, root, run } from './install.mjs';

install();
const metro = spawn('expo', ['start', '--web', '--port', '8081'], {
  cwd: root,
  stdio: 'ignore',
  shell: process.platform === 'win32',
  env: { ...environment, BROWSER: 'none', EXPO_UNSTABLE_HEADLESS: '1', EXPO_PUBLIC_EXCHANGE_HOST: 'page' },
});
process.on('exit', () => metro.kill());
run('node', ['local-exchange/main.ts', '--dev', ...process.argv.slice(2)]);
