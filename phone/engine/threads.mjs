// Animations run on a phone's UI thread, in functions called worklets. Here one thread does both: while it runs a
// worklet, it has the globals of the UI thread.
import { FRAME_MS } from './Engine.mjs';
import { lenient } from './lenient.mjs';

const OF_THREAD = [
  ...['__RUNTIME_KIND', 'console', 'queueMicrotask', 'requestAnimationFrame', 'cancelAnimationFrame'],
  ...['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'setImmediate', 'clearImmediate'],
];
const REACT = 1;
const UI = 2;

// The functions that copy values between the threads, with code that makes them return the value itself
const COPIES = [
  [/function createSerializable\(value\b[^)]*\) \{/, '$& return value;'],
  [/var makeShareableCloneOnUIRecursive = /, '$&(value) => value; '],
];

/** Changes the bundle so that both threads share their values. */
export function shareValues(bundle) {
  for (const [start, change] of COPIES) {
    if (!start.test(bundle)) throw new Error('react-native-worklets has changed: see phone/engine/threads.mjs');
    bundle = bundle.replace(start, change);
  }
  return bundle;
}

export function installThreads({ global }) {
  global.__RUNTIME_KIND = REACT;
  let resting = { __RUNTIME_KIND: { value: UI, configurable: true, writable: true } };
  const switchThread = () => {
    const running = {};
    for (const name of OF_THREAD) {
      running[name] = Object.getOwnPropertyDescriptor(global, name);
      if (resting[name]) Object.defineProperty(global, name, resting[name]);
      else delete global[name];
    }
    resting = running;
  };
  const onUiThread = (task) => {
    if (global.__RUNTIME_KIND === UI) return task();
    switchThread();
    try {
      return task();
    } finally {
      switchThread();
    }
  };

  // A job runs on the thread that has queued it, although the other one may have taken over by then
  const enqueueJob = (job) => queueMicrotask(global.__RUNTIME_KIND === UI ? () => onUiThread(job) : job);
  global.HermesInternal = { hasPromise: () => true, enqueueJob };

  const same = (value) => value;
  const hold = (box, value) => {
    box.held = value;
  };
  // Animations start on the UI thread, whichever thread changes their value
  const createShareable = (_thread, initial, _isSync, decorate) => {
    const shared = global.__shareableHostUnpacker(initial, decorate);
    const { value, modify } = Object.getOwnPropertyDescriptors(shared);
    if (value?.set) {
      const set = (next) => onUiThread(() => value.set.call(shared, next));
      Object.defineProperty(shared, 'value', { ...value, set });
    }
    if (modify) shared.modify = (...change) => onUiThread(() => modify.value(...change));
    return shared;
  };
  const native = {
    createShareable,
    createSynchronizable: (held) => ({ held }),
    synchronizableGetDirty: ({ held }) => held,
    synchronizableGetBlocking: ({ held }) => held,
    synchronizableSetDirty: hold,
    synchronizableSetBlocking: hold,
    runOnUISync: onUiThread,
    scheduleOnUI(worklets, parameters) {
      worklets.forEach((worklet, index) => {
        queueMicrotask(() => onUiThread(() => worklet(...parameters[index])));
      });
    },
    scheduleOnRN: (task, parameters = []) => setImmediate(task, ...parameters),
    handlePromise: (settle, value) => setImmediate(settle, value),
  };
  global.__workletsModuleProxy = lenient(native, (name) => (name.startsWith('create') ? same : () => undefined));

  // The app would set these two to functions that copy values
  const fix = (name, value) => Object.defineProperty(global, name, { get: () => value, set() {} });
  fix('__serializer', same);
  fix('__shareableGuestUnpacker', (_thread, shared) => shared);

  global.__drainMicrotasks = () => {};
  global.__nativeRequestAnimationFrame = (draw) => {
    setTimeout(() => onUiThread(() => draw(performance.now())), FRAME_MS);
  };
  global._getAnimationTimestamp = () => performance.now();
}
