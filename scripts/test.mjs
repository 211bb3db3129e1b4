// Everything that must hold before a change lands. `npm test -- --quick` leaves out the browser and phone flows.
import { buildPhones } from './build-phones.mjs';
import { buildGallery, buildWeb } from './build-web.mjs';
import { environment, install, run } from './install.mjs';

install();
run('biome', ['ci', '.']);
run('tsc', ['--noEmit']);
run('tsc', ['--noEmit', '-p', 'tsconfig.web.json']);
run('node', ['scripts/check-imports.mjs']);
run('knip', []);
run('jest', []);
if (!process.argv.includes('--quick')) {
  const { browserPath } = await import('./browser.mjs');
  const CHROMIUM_PATH = browserPath();
  buildWeb();
  buildGallery();
  buildPhones();
  run('playwright', ['test'], { env: { ...environment, CHROMIUM_PATH } });
}
