import { TestEnvironment } from 'jest-environment-jsdom';

// Jest kills a worker that takes longer than half a second to end. Node.js needs longer to free the memory of so many
// modules, unless it is told to exit.
if (process.send) process.on('exit', (code) => process.exit(code));

// Globals that browsers have and jsdom lacks, taken from Node.js
export default class extends TestEnvironment {
  constructor(...args) {
    super(...args);
    Object.assign(this.global, {
      AbortController,
      AbortSignal,
      fetch,
      Headers,
      Request,
      Response,
      TextDecoder,
      TextEncoder,
      Uint8Array,
      setImmediate,
      structuredClone,
    });
  }
}
