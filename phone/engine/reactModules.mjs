import { device } from './device.mjs';
import { lenient } from './lenient.mjs';

/** Modules that only development builds have. */
const ABSENT = ['EXDevLauncher', 'ExpoGo'];

/** Redirects any URL that the app requests to the exchange of the test. */
export function addressOf(url) {
  const { protocol, pathname, search } = new URL(url);
  return new URL(pathname + search, device.exchange).href.replace('http', protocol.startsWith('ws') ? 'ws' : 'http');
}

function webSockets(emit) {
  const sockets = new Map();
  return {
    connect(url, _protocols, _options, id) {
      const socket = new WebSocket(addressOf(url));
      sockets.set(id, socket);
      socket.onopen = () => emit('websocketOpen', { id, protocol: '' });
      socket.onmessage = ({ data }) => emit('websocketMessage', { id, type: 'text', data });
      socket.onclose = ({ code, reason }) => emit('websocketClosed', { id, code, reason });
    },
    send: (message, id) => sockets.get(id).send(message),
    close: (_code, _reason, id) => sockets.get(id)?.close(),
  };
}

/**
 * Stand-ins for React Native's own native modules, by name. `emit(name, event)` sends the app an event, and `say(text)` is
 * called for what the screen reader has to say.
 */
export function reactModules(engine, { emit, say, viewQueries, installNitro }) {
  const size = { ...device.screen, scale: 3, fontScale: device.fontScale };
  const constants = {
    PlatformConstants: { Version: 36, osVersion: '26.0', interfaceIdiom: 'phone' },
    DeviceInfo: { Dimensions: { window: size, screen: size }, isEdgeToEdge: true },
    SourceCode: { scriptURL: 'file:///main.jsbundle' },
    AppState: { initialAppState: 'active' },
  };
  const modules = {
    WebSocketModule: webSockets(emit),
    PlatformLocalStorage: { multiGet: (keys, answer) => answer(null, engine.copy(keys.map((key) => [key, null]))) },
    NativeMicrotasksCxx: { queueMicrotask },
    NativePerformanceCxx: { now: () => performance.now() },
    NativeIdleCallbacksCxx: {
      requestIdleCallback: (task) => setTimeout(() => task({ didTimeout: false, timeRemaining: () => 30 }), 5),
    },
    NativeDOMCxx: viewQueries,
    AccessibilityInfo: { announceForAccessibility: say },
    AccessibilityManager: { announceForAccessibilityWithOptions: say },
    NitroModules: { install: installNitro },
    RNGestureHandlerModule: { installUIRuntimeBindings: () => true },
  };
  const made = {};
  return (name) => {
    if (ABSENT.includes(name)) return null;
    made[name] ??= lenient({ getConstants: () => engine.copy(constants[name] ?? {}), ...modules[name] });
    return made[name];
  };
}
