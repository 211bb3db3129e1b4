import { expoModules } from './expoModules.mjs';
import { keyValueStores } from './keyValueStores.mjs';
import { lenient } from './lenient.mjs';
import { reactModules } from './reactModules.mjs';

/** Installs stand-ins for all native modules. Returns a function that sends the app events of the phone. */
export function installNativeModules(engine, { viewQueries, say }) {
  const { global } = engine;
  const callable = {};
  const emit = (name, event) => engine.attempt(() => callable.RCTDeviceEventEmitter().emit(name, engine.copy(event)));
  const installNitro = () => {
    global.NitroModulesProxy = keyValueStores(engine);
  };
  const moduleOf = reactModules(engine, { emit, say, viewQueries, installNitro });
  Object.assign(global, {
    RN$Bridgeless: true,
    RN$registerCallableModule: (name, get) => {
      callable[name] = get;
    },
    RN$handleException: (error) => {
      engine.fail(error);
      return true;
    },
    RN$LegacyInterop_UIManager_getConstants: () => engine.copy({}),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => null,
    __turboModuleProxy: moduleOf,
    nativeModuleProxy: new Proxy({}, { get: (_, name) => moduleOf(name) }),
    __reanimatedModuleProxy: lenient({ getSettledUpdates: () => [] }),
    expo: expoModules(engine),
  });
  return emit;
}
