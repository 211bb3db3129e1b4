// Installs the packages when the lock file has changed since the last install. Runs on any Node.js from 18 on, before
// a package is there; everything else then runs on the project's own Node.js, which is one of the packages.
import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { delimiter, dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = dirname(dirname(fileURLToPath(import.meta.url)));
const bin = join(root, 'node_modules', '.bin');

/** Environment in which `node`, `expo`, `tsc` and the rest are the project's own. */
export const environment = { ...process.env, PATH: `${bin}${delimiter}${process.env.PATH}` };

/** For a bundler that runs in the background. It only answers programs and pages of this machine. */
export const bundlerEnvironment = {
  ...environment,
  NODE_OPTIONS: `${environment.NODE_OPTIONS ?? ''} --import ${new URL('refuse-other-pages.mjs', import.meta.url)}`,
  BROWSER: 'none',
  EXPO_UNSTABLE_HEADLESS: '1',
};

/** Runs a command of the project and ends this script with its code when it fails. */
export function run(command, args, options = {}) {
  const { status } = spawnSync(command, args, {
    cwd: root,
    stdio: 'inherit',
    env: environment,
    shell: process.platform === 'win32',
    ...options,
  });
  if (status !== 0) process.exit(status ?? 1);
}

export function install() {
  const marker = join(root, 'node_modules', '.installed');
  const wanted = createHash('sha256')
    .update(readFileSync(join(root, 'package-lock.json')))
    .digest('hex');
  if (existsSync(marker) && readFileSync(marker, 'utf8') === wanted) return;
  console.log('Installing packages …');
  run('npm', ['ci', '--no-audit', '--no-fund', '--loglevel', 'error']);
  writeFileSync(marker, wanted);
}
