/** A map in memory whose new entries reach all open tabs, and no disk. */
export function sharedMap<Value>(name: string): Pick<Map<string, Value>, 'get' | 'set'> {
  const map = new Map<string, Value>();
  if (typeof BroadcastChannel === 'undefined') return map;
  const channel = new BroadcastChannel(name);
  channel.onmessage = ({ data: [key, value] }) => map.set(key, value);
  return {
    get: (key) => map.get(key),
    set: (key, value) => {
      channel.postMessage([key, value]);
      return map.set(key, value);
    },
  };
}
