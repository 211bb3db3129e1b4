import { TestEnvironment } from 'jest-environment-jsdom';

// jsdom without these is no browser; they come from Node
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
