// Builds the app for a phone or its simulator and runs it against the local exchange of this machine.
import { spawn, spawnSync } from 'node:child_process';
import { environment, install, root, run } from './install.mjs';

const system = process.argv[2];
const port = '4600';

install();
const exchange = spawn('node', ['local-exchange/main.ts', '--port', port], {
  cwd: root,
  stdio: 'inherit',
  env: environment,
});
process.on('exit', () => exchange.kill());
// An Android device reaches this machine's port under the same name then; a simulator does anyway
if (system === 'android') spawnSync('adb', ['reverse', `tcp:${port}`, `tcp:${port}`], { stdio: 'inherit' });
run('expo', [`run:${system}`, ...process.argv.slice(3)], {
  env: { EXPO_PUBLIC_EXCHANGE_HOST: `localhost:${port}`, ...environment },
});
