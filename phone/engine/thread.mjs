// Simulates a phone in a thread of its own: runs the app's bundle, with stand-ins for everything native. `Phone.ts`
// starts it and sends it actions.
import { parentPort } from 'node:worker_threads';
import { device } from './device.mjs';
import { drawViews } from './drawViews.mjs';
import { Engine } from './Engine.mjs';
import { findUnheard } from './findUnheard.mjs';
import { installNativeModules } from './installNativeModules.mjs';
import { NativeViews } from './NativeViews.mjs';
import { installThreads, shareValues } from './threads.mjs';
import { User } from './User.mjs';
import { readScreen } from './visibleViews.mjs';

const engine = new Engine((error) => parentPort.postMessage({ error }));
const native = new NativeViews(engine);
installThreads(engine);
const emit = installNativeModules(engine, {
  viewQueries: native.viewQueries,
  say: (announcement) => parentPort.postMessage({ announcement }),
});
const user = new User(native);
for (const event of ['uncaughtException', 'unhandledRejection']) process.on(event, (error) => engine.fail(error));

engine.run(device.bundle, shareValues);
engine.global.RN$AppRegistry.runApplication('main', { rootTag: 1, initialProps: {}, fabric: true });

const addTime = engine.evaluate('(ms) => { const { now } = Date; Date.now = () => now() + ms; }');

const actions = {
  open: (name, params) => engine.attempt(() => engine.global.appNavigation.navigate(name, engine.copy(params))),
  route: () => engine.global.appNavigation.getCurrentRoute()?.name,
  press: (name) => user.press(name),
  pressByKey: (name) => user.pressByKey(name),
  fill: (name, text) => user.fill(name, text),
  type: (text) => user.type(text),
  waitFor: (name) => user.waitFor(name),
  waitUntilGone: (name) => user.waitUntilGone(name),
  read: (name) => user.read(name),
  readHeard: () => native.heard?.props.accessibilityLabel,
  readScreen: () => {
    const views = native.read();
    return { ...readScreen(views), unheard: findUnheard(views) };
  },
  draw: () => drawViews(native.read()),
  pressBack: () => emit('hardwareBackPress'),
  followLink: (url) => emit('url', { url }),
  leave: () => emit('appStateDidChange', { app_state: 'background' }),
  comeBack: (ms) => {
    addTime(ms);
    emit('appStateDidChange', { app_state: 'active' });
  },
};

parentPort.on('message', async ({ id, action, values }) => {
  try {
    parentPort.postMessage({ id, result: await actions[action](...values) });
  } catch (error) {
    parentPort.postMessage({ id, failure: error.message });
  }
});
