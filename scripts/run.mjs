// Runs a script on the Node.js that the project brings along, whichever one started this, and installs what it needs.
import { install, run } from './install.mjs';

install();
run('node', process.argv.slice(2));
