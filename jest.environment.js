import { TestEnvironment } from 'jest-environment-jsdom';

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
