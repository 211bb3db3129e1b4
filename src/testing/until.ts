import { act } from 'react';

// The real functions, even if a test uses a fake clock
const { setTimeout } = globalThis;
const { now } = Date;

const GIVE_UP_AFTER_MS = 20_000;

const pause = () => new Promise<void>((resolve) => setTimeout(resolve, 5));

/** Waits until `look` returns a truthy value, while everything renders, and resolves to that value. */
export async function until<Value>(look: () => Value | undefined | null | false): Promise<Value> {
  const start = now();
  for (;;) {
    const value = look();
    if (value) return value;
    if (now() - start > GIVE_UP_AFTER_MS) throw new Error(`It never came: ${look}`);
    await ('IS_REACT_ACT_ENVIRONMENT' in globalThis ? act(pause) : pause());
  }
}
