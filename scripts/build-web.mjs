// Builds the web app into build/web, and the gallery into build/gallery, unless none of their inputs has changed.
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { brotliCompressSync, constants } from 'node:zlib';
import { environment, root, run } from './install.mjs';

const WEB = ['--platform', 'web'];
export const INPUTS = [
  'scripts/build-web.mjs',
  'src',
  'assets',
  'public',
  'index.ts',
  'app.json',
  'babel.config.cjs',
  'metro.config.cjs',
  'package-lock.json',
];

function* files(path) {
  const info = statSync(path, { throwIfNoEntry: false });
  if (!info) return;
  if (info.isDirectory()) for (const name of readdirSync(path).sort()) yield* files(join(path, name));
  else yield `${path} ${info.size} ${info.mtimeMs}`;
}

/** Writes a compressed copy of each script and font, which the local exchange sends instead. */
function compress(folder) {
  for (const name of readdirSync(folder, { recursive: true })) {
    if (!/\.(js|ttf)$/.test(name)) continue;
    const file = join(folder, name);
    // Higher levels take many times as long to save a few percent
    const params = { [constants.BROTLI_PARAM_QUALITY]: 5 };
    writeFileSync(`${file}.br`, brotliCompressSync(readFileSync(file), { params }));
  }
}

export function build(what, folder, inputs, settings, options = WEB) {
  const hash = createHash('sha256').update(JSON.stringify([settings, options]));
  for (const input of inputs) for (const file of files(join(root, input))) hash.update(file);
  const state = hash.digest('hex');
  const marker = join(root, 'build', folder, '.built');
  if (existsSync(marker) && readFileSync(marker, 'utf8') === state) return;

  console.log(`Building the ${what} …`);
  run('expo', ['export', ...options, '--output-dir', `build/${folder}`], {
    env: { ...environment, ...settings },
    stdio: ['ignore', 'ignore', 'inherit'],
  });
  if (options === WEB) compress(join(root, 'build', folder));
  writeFileSync(marker, state);
}

export function buildWeb() {
  // The page connects to the server that it came from
  const settings = { EXPO_PUBLIC_EXCHANGE_HOST: 'page' };
  for (const name in process.env) if (name.startsWith('EXPO_PUBLIC_')) settings[name] = process.env[name];
  build('app', 'web', INPUTS, settings);
}

/** Bundles the gallery instead of the app. */
export const gallerySettings = { EXPO_OVERRIDE_METRO_CONFIG: join(root, 'gallery', 'metro.config.cjs') };

export function buildGallery() {
  build('gallery', 'gallery', [...INPUTS, 'gallery'], gallerySettings);
}

/** Bundles an almost empty app, with whose start that of the real one is compared. */
export function buildEmptyApp() {
  const settings = { EXPO_OVERRIDE_METRO_CONFIG: join(root, 'bench', 'metro.config.cjs') };
  build('empty app', 'empty', [...INPUTS, 'bench/EmptyApp.tsx', 'bench/metro.config.cjs'], settings);
}
