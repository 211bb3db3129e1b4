import { act } from 'react';

// The real ones, also while a test turns the clock itself
const { setTimeout } = globalThis;
const { now } = Date;

const GIVE_UP_AFTER_MS = 20_000;

const pause = () => new Promise<void>((resolve) => setTimeout(resolve, 5));

/** Waits until something holds, with everything rendered that happens meanwhile, and resolves what `look` gave. */
export async function until<Value>(look: () => Value | undefined | null | false): Promise<Value> {
  const start = now();
  for (;;) {
    const value = look();
    if (value) return value;
    if (now() - start > GIVE_UP_AFTER_MS) throw new Error(`It never came: ${look}`);
    await ('IS_REACT_ACT_ENVIRONMENT' in globalThis ? act(pause) : pause());
  }
}
