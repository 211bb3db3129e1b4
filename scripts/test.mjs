// Everything that must hold before a change lands. `npm test -- --quick` leaves out the flows in browsers and on phones;
// `npm test -- src/live/loading.test.tsx e2e/lock.flow.ts` runs only these files.
import { buildPhones } from './build-phones.mjs';
import { buildGallery, buildWeb } from './build-web.mjs';
import { environment, install, run } from './install.mjs';

const files = process.argv.slice(2).filter((name) => !name.startsWith('--'));
const isFlow = (name) => name.includes('.flow.');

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
