// Installs the packages if necessary, and runs a script on the project's own Node.js, whichever version started this.
import { install, run } from './install.mjs';

install();
run('node', process.argv.slice(2));
