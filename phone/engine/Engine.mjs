// A JavaScript engine with the globals of Hermes and no others, so that code that needs another one fails as on a
// phone.
import { readFileSync } from 'node:fs';
import { SourceMap } from 'node:module';
import vm from 'node:vm';

export const FRAME_MS = 16;
const WARNING = 2;

const HERMES_LACKS = {
  globalThis: ['WebAssembly', 'SharedArrayBuffer', 'Atomics', 'Iterator', 'Temporal', 'Float16Array', 'console'],
  Intl: [
    ...['PluralRules', 'RelativeTimeFormat', 'ListFormat', 'DisplayNames', 'Segmenter'],
    ...['DurationFormat', 'Locale', 'supportedValuesOf'],
  ],
  'Intl.DateTimeFormat.prototype': ['formatRange', 'formatRangeToParts'],
  'Intl.NumberFormat.prototype': ['formatRange', 'formatRangeToParts'],
  Object: ['groupBy'],
  Map: ['groupBy'],
  Array: ['fromAsync'],
  Promise: ['try', 'withResolvers'],
  RegExp: ['escape'],
  JSON: ['rawJSON', 'isRawJSON'],
  'Array.prototype': ['toSorted'],
  // Of all typed arrays
  'Object.getPrototypeOf(Uint8Array.prototype)': ['toSorted', 'toReversed', 'with'],
  'ArrayBuffer.prototype': ['transfer', 'transferToFixedLength', 'resize'],
  'Set.prototype': [
    ...['union', 'intersection', 'difference', 'symmetricDifference'],
    ...['isSubsetOf', 'isSupersetOf', 'isDisjointFrom'],
  ],
};

export class Engine {
  #report;
  #parse;
  #file;
  #sourceMap;

  /** `report(text)` is called for each error that the app throws or logs. */
  constructor(report) {
    this.#report = report;
    // An ordinary global object: the proxied one of other contexts is slow and handles getters differently
    this.context = vm.createContext(vm.constants.DONT_CONTEXTIFY);
    for (const [owner, names] of Object.entries(HERMES_LACKS)) {
      for (const name of names) this.evaluate(`delete ${owner}.${name}`);
    }
    this.global = this.evaluate('globalThis');
    this.#parse = this.evaluate('JSON.parse');
    Object.assign(this.global, {
      atob,
      btoa,
      TextEncoder,
      TextDecoder,
      setTimeout,
      clearTimeout,
      setInterval,
      clearInterval,
      requestAnimationFrame: (draw) => setTimeout(() => draw(performance.now()), FRAME_MS),
      cancelAnimationFrame: clearTimeout,
      nativePerformanceNow: () => performance.now(),
      // Only warnings, as logged errors also arrive as exceptions, which have a stack
      nativeLoggingHook: (text, level) => level === WARNING && report(`warned: ${text}`),
    });
  }

  evaluate(code) {
    return vm.runInContext(code, this.context);
  }

  run(file, change) {
    this.#file = file;
    new vm.Script(change(readFileSync(file, 'utf8')), { filename: 'bundle.js' }).runInContext(this.context);
  }

  /** Recreates a record in the app's own context, as the app checks the constructors of the objects that it gets. */
  copy(value) {
    return value === undefined ? undefined : this.#parse(JSON.stringify(value));
  }

  /** Runs a task of the native side in the app, and reports its errors instead of throwing them. */
  attempt(task) {
    try {
      return task();
    } catch (error) {
      this.fail(error);
    }
  }

  fail(error) {
    const places = this.#placesOf(error?.stack ?? '');
    this.#report([`threw: ${error?.message ?? error}`, ...places].join('\n    at '));
  }

  /** The source files in the stack of an error. */
  #placesOf(stack) {
    const places = [...stack.matchAll(/bundle\.js:(\d+):(\d+)/g)].map(([, row, column]) => {
      this.#sourceMap ??= new SourceMap(JSON.parse(readFileSync(`${this.#file}.map`, 'utf8')));
      const { originalSource, originalLine } = this.#sourceMap.findEntry(row - 1, column - 1);
      return `${originalSource}:${originalLine + 1}`;
    });
    // Without the renderer and the module loader, which are in every stack
    return places.filter((place) => !/ReactFabric-prod|metro-runtime/.test(place)).slice(0, 8);
  }
}
