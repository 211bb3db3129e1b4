import { readdirSync } from 'node:fs';
import { basename, join } from 'node:path';

const root = join(import.meta.dirname, '../..');
/** Components around all others, which don't help to find a fault. */
const EVERYWHERE = /design-system\/(press|text|layout)\/|\/app\//;
const MOST = 3;

/** The app's source files, by the component that each is named after. */
const files = new Map();
for (const path of readdirSync(join(root, 'src'), { recursive: true })) {
  if (/(?<!\.web|\.test)\.tsx$/.test(path)) files.set(basename(path, '.tsx'), `src/${path}`);
}

const nameOf = ({ type }) => type?.displayName ?? type?.name ?? type?.type?.name ?? type?.render?.name;

/** The source files of the components around a view, innermost first. */
export function sourceFilesOf(view) {
  const found = new Set();
  for (let part = view.instanceHandle; part && found.size < MOST; part = part.return) {
    const file = files.get(nameOf(part));
    if (file && !EVERYWHERE.test(file)) found.add(file);
  }
  return [...found].join(' < ');
}
