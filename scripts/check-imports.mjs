// Fails when a file imports from a folder that stands above its own.
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, relative, resolve, sep } from 'node:path';

// From low to high. Entries of one row may use each other.
const LAYERS = [
  ['src/testing'],
  ['src/platform'],
  ['src/api-client'],
  ['src/model'],
  ['src/config'],
  ['src/store'],
  ['src/i18n'],
  ['src/navigation'],
  ['src/icons'],
  ['src/design-system'],
  ['src/startup'],
  [
    'src/auth',
    'src/markets',
    'src/instrument',
    'src/order-entry',
    'src/orders',
    'src/positions',
    'src/home',
    'src/wallet',
    'src/block-rfq',
    'src/brokerage',
    'src/combos',
    'src/analytics',
    'src/verification',
    'src/menu',
  ],
  ['src/app'],
];

// Outside the app: what each may read of it.
const OUTSIDE = {
  'local-exchange': ['src/api-client', 'src/model', 'src/testing'],
  e2e: ['local-exchange', 'src/api-client', 'src/model'],
};

const within = (path, folder) => path === folder || path.startsWith(`${folder}/`) || path.startsWith(`${folder}.`);

function layerOf(path) {
  let found = { index: -1, length: 0 };
  LAYERS.forEach((folders, index) => {
    for (const folder of folders) {
      if (within(path, folder) && folder.length > found.length) found = { index, length: folder.length };
    }
  });
  return found.index;
}

function faultOf(from, to) {
  for (const [folder, allowed] of Object.entries(OUTSIDE)) {
    if (within(from, folder)) return to.startsWith('src/') && !allowed.some((low) => within(to, low));
    if (from.startsWith('src/') && within(to, folder) && !/\.test\.tsx?$|\/testing\//.test(from)) return true;
  }
  return from.startsWith('src/') && to.startsWith('src/') && layerOf(to) > layerOf(from);
}

function* sources(folder) {
  for (const entry of readdirSync(folder, { withFileTypes: true })) {
    const path = join(folder, entry.name);
    if (entry.isDirectory()) yield* sources(path);
    else if (/\.tsx?$/.test(entry.name)) yield path;
  }
}

const faults = [];
for (const root of ['src', ...Object.keys(OUTSIDE)]) {
  for (const path of sources(root)) {
    const from = path.split(sep).join('/');
    for (const [, target] of readFileSync(path, 'utf8').matchAll(/(?:from|import|import\()\s*['"](\.[^'"]+)['"]/g)) {
      const to = relative('.', resolve(dirname(path), target))
        .split(sep)
        .join('/');
      if (faultOf(from, to)) faults.push(`${from} imports ${to}`);
      if (from.startsWith('src/') && layerOf(from) < 0) faults.push(`${from} stands in no known folder`);
    }
  }
}
if (faults.length) {
  console.error(`Imports against the order of the folders:\n  ${[...new Set(faults)].join('\n  ')}`);
  process.exit(1);
}
