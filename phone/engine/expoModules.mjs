import { randomBytes, randomUUID } from 'node:crypto';
import { device } from './device.mjs';
import { lenient } from './lenient.mjs';
import { addressOf } from './reactModules.mjs';

const CLASSES = `(() => {
  class EventEmitter { addListener() { return { remove() {} }; } removeAllListeners() {} emit() {} }
  class NativeModule extends EventEmitter {}
  class SharedObject extends EventEmitter { release() {} }
  class SharedRef extends SharedObject {}
  return { EventEmitter, NativeModule, SharedObject, SharedRef };
})()`;

/** The native class with which Expo's `fetch` sends requests. */
function requestClass(engine) {
  const bytes = engine.evaluate('(values) => new Uint8Array(values)');
  return class {
    constructor(response) {
      this.response = response;
      this.aborter = new AbortController();
    }
    cancel() {
      this.aborter.abort();
    }
    async start(url, { method, headers }, body) {
      const { signal } = this.aborter;
      const answer = await fetch(addressOf(url), { method, headers: [...headers], body: body ?? undefined, signal });
      const content = await answer.arrayBuffer();
      const members = {
        status: answer.status,
        url,
        _rawHeaders: engine.copy([...answer.headers]),
        text: async () => new TextDecoder().decode(content),
        arrayBuffer: async () => bytes(new Uint8Array(content)).buffer,
      };
      for (const name in members) Object.defineProperty(this.response, name, { value: members[name] });
    }
  };
}

/** Expo's global object, with stand-ins for its native modules. They implement only what the app needs. */
export function expoModules(engine) {
  const classes = engine.evaluate(CLASSES);
  const secrets = new Map(Object.entries(device.secrets));
  const allow = async () => engine.copy({ status: 'granted', granted: true });
  const hasGlass = device.system === 'ios';
  const modules = {
    ExponentConstants: { executionEnvironment: 'bare' },
    ExpoFontLoader: { getLoadedFonts: () => [] },
    ExpoAsset: { downloadAsync: async (address) => address },
    ExpoCamera: { getCameraPermissionsAsync: allow, requestCameraPermissionsAsync: allow },
    ExpoSecureStore: {
      setValueWithKeyAsync: async (value, key) => void secrets.set(key, value),
      getValueWithKeyAsync: async (key) => secrets.get(key) ?? null,
      deleteValueWithKeyAsync: async (key) => void secrets.delete(key),
    },
    ExpoCrypto: {
      randomUUID,
      getRandomValues: (values) => values.set(randomBytes(values.length)),
    },
    ExpoLocalization: {
      getLocales: () =>
        engine.copy([{ languageCode: 'en', languageTag: 'en-US', regionCode: 'US', textDirection: 'ltr' }]),
      getCalendars: () => engine.copy([{ timeZone: Intl.DateTimeFormat().resolvedOptions().timeZone }]),
    },
    ExpoLocalAuthentication: { supportedAuthenticationTypesAsync: async () => engine.copy([]) },
    ExpoUpdates: { isEnabled: false },
    ExpoGlassEffect: { isLiquidGlassAvailable: hasGlass, isGlassEffectAPIAvailable: hasGlass },
    ExpoFetchModule: {
      NativeRequest: requestClass(engine),
      NativeResponse: engine.evaluate('(SharedObject) => class extends SharedObject {}')(classes.SharedObject),
    },
  };
  const memberOf = (name) => {
    if (/^[A-Z]/.test(name)) return classes.SharedObject;
    return name.endsWith('Async') ? async () => undefined : () => undefined;
  };
  const made = {};
  const get = (_, name) => {
    if (name === 'ExpoGo' || !/^(Expo|EX|Notif|FileSystem)/.test(String(name))) return undefined;
    made[name] ??= lenient(Object.assign(new classes.NativeModule(), modules[name]), memberOf);
    return made[name];
  };
  return {
    ...classes,
    getViewConfig: () => engine.copy({ validAttributes: {}, directEventTypes: {} }),
    modules: new Proxy({}, { get }),
  };
}
