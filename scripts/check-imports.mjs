// Fails when a file imports from a folder that comes after its own in the README's table, or from the inside of another
// feature, and when an import has a file ending where it needs none, or none where it needs one.
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { dirname, join, relative, resolve, sep } from 'node:path';

// Folders of src/, in the order of the README's table.
const FOLDERS = [
  ...['assets', 'platform', 'api-client', 'model', 'risk', 'config', 'store', 'i18n', 'navigation', 'icons'],
  ...['design-system', 'errors', 'live', 'session', 'tracking', 'startup', 'trading'],
];
const FEATURES = [
  ...['accounts', 'orders', 'verification', 'positions', 'home', 'brokerage', 'block-rfq', 'combos', 'order-entry'],
  ...['instrument', 'markets', 'wallet', 'menu', 'auth'],
];
const ORDER = [...FOLDERS, ...FEATURES, 'app'];

// Folders outside the app, with those of the app that they may import from.
const OUTSIDE = {
  'local-exchange': ['api-client', 'model'],
  e2e: ['api-client', 'model'],
};

// Node.js runs these as they are, and finds a file only by its whole name. All others leave out the ending.
const FOR_NODE = ['src/api-client/', 'src/model/', 'local-exchange/', 'e2e/'];

// The navigators bring together the screens of all features.
const NAVIGATORS = 'src/app/navigation/';

const isTest = (path) => /\.test\.tsx?$/.test(path) || path.split('/').includes('testing');
const folderOf = (path) => (path.startsWith('src/') ? path.split('/')[1] : undefined);

function faultOf(from, to) {
  if (isTest(from)) return;
  if (isTest(to)) return 'which only tests may use';
  const [here, there] = [folderOf(from), folderOf(to)];
  const outside = Object.keys(OUTSIDE).find((folder) => from.startsWith(`${folder}/`));
  if (outside) return there && !OUTSIDE[outside].includes(there) ? 'which runs inside the app only' : undefined;
  if (!here) return;
  if (!ORDER.includes(here)) return 'but its own folder has no place in the order yet';
  if (!there) return to === 'app.json' || to.startsWith('assets/') ? undefined : 'which is no part of the app';
  if (ORDER.indexOf(there) > ORDER.indexOf(here)) return 'which comes after it in the order';
  const isInside = to.split('/').length > 3;
  if (here !== there && FEATURES.includes(there) && isInside && !from.startsWith(NAVIGATORS)) {
    return 'which is inside a feature: what others may use lies at its top';
  }
}

function* sources(folder) {
  for (const entry of readdirSync(folder, { withFileTypes: true })) {
    const path = join(folder, entry.name);
    if (entry.isDirectory()) yield* sources(path);
    else if (/\.tsx?$/.test(entry.name)) yield path;
  }
}

const faults = new Set();
for (const root of ['src', ...Object.keys(OUTSIDE)]) {
  for (const path of sources(root)) {
    const from = path.split(sep).join('/');
    for (const [, target] of readFileSync(path, 'utf8').matchAll(
      /(?:from|import|import\(|require\()\s*['"](\.[^'"]+)['"]/g,
    )) {
      const to = relative('.', resolve(dirname(path), target))
        .split(sep)
        .join('/');
      const fault = faultOf(from, to);
      if (fault) faults.add(`${from} imports ${to}, ${fault}`);
      const isForNode = FOR_NODE.some((folder) => from.startsWith(folder));
      if (isForNode && !/\.(tsx?|m?js|json)$/.test(target)) faults.add(`${from} imports ${target} without its ending`);
      // Tests resolve files as a browser does. Those of a phone's file have to name it with its ending
      const isPhoneFile = isTest(from) && ['.web.ts', '.web.tsx'].some((end) => existsSync(to.replace(/\.tsx?$/, end)));
      if (!isForNode && !isPhoneFile && /\.tsx?$/.test(target)) faults.add(`${from} imports ${target} with its ending`);
    }
  }
}
if (faults.size) {
  console.error(`Imports to mend:\n  ${[...faults].join('\n  ')}`);
  process.exit(1);
}
