// Builds the web app into dist/web, unless nothing that it is made of has changed.
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { environment, root, run } from './install.mjs';

const INPUTS = ['src', 'public', 'index.ts', 'app.json', 'package-lock.json'];

function* files(path) {
  const info = statSync(path, { throwIfNoEntry: false });
  if (!info) return;
  if (info.isDirectory()) for (const name of readdirSync(path).sort()) yield* files(join(path, name));
  else yield `${path} ${info.size} ${info.mtimeMs}`;
}

export function buildWeb() {
  // The page talks to the server that it came from
  const settings = { EXPO_PUBLIC_EXCHANGE_HOST: 'page' };
  for (const name in process.env) if (name.startsWith('EXPO_PUBLIC_')) settings[name] = process.env[name];

  const inputs = createHash('sha256').update(JSON.stringify(settings));
  for (const input of INPUTS) for (const file of files(join(root, input))) inputs.update(file);
  const state = inputs.digest('hex');
  const marker = join(root, 'dist', 'web', '.built');
  if (existsSync(marker) && readFileSync(marker, 'utf8') === state) return;

  console.log('Building the app …');
  run('expo', ['export', '--platform', 'web', '--output-dir', 'dist/web'], {
    env: { ...environment, ...settings },
    stdio: ['ignore', 'ignore', 'inherit'],
  });
  writeFileSync(marker, state);
}
