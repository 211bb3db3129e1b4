// Everything that must hold before a change lands. `npm test -- --quick` leaves out the flows in browsers and on phones;
// `npm test -- src/live e2e/lock.flow.ts` runs only these files and folders.
import { statSync } from 'node:fs';
import { join, normalize } from 'node:path';
import { buildPhones } from './build-phones.mjs';
import { buildGallery, buildWeb } from './build-web.mjs';
import { environment, install, root, run } from './install.mjs';

// The test runners take a name for any part of a path: without its slash, "src/live" would also find src/liveness.ts
const withSlash = (name) => {
  const isFolder = statSync(join(root, name), { throwIfNoEntry: false })?.isDirectory();
  return normalize(isFolder ? `${name}/` : name);
};
const files = process.argv
  .slice(2)
  .filter((name) => !name.startsWith('--'))
  .map(withSlash);
const isFlow = (name) => /^(e2e|phone)\/|\.flow\./.test(name);

async function runFlows(flows) {
  const { browserPath } = await import('./browser.mjs');
  const CHROMIUM_PATH = browserPath();
  buildWeb();
  buildGallery();
  if (!flows.length || flows.some((name) => name.startsWith('phone/'))) buildPhones();
  run('playwright', ['test', ...flows], { env: { ...environment, CHROMIUM_PATH } });
}

install();
if (files.length) {
  const tests = files.filter((name) => !isFlow(name));
  const flows = files.filter(isFlow);
  if (tests.length) run('jest', tests);
  if (flows.length) await runFlows(flows);
} else {
  run('biome', ['ci', '.']);
  run('tsc', ['--noEmit']);
  run('tsc', ['--noEmit', '-p', 'tsconfig.web.json']);
  run('node', ['scripts/check-imports.mjs']);
  run('knip', []);
  run('jest', []);
  if (!process.argv.includes('--quick')) await runFlows([]);
}
