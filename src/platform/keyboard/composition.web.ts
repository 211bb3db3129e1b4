let isComposed = false;
let finish: (() => void) | undefined;

document.addEventListener(
  'input',
  (event) => {
    isComposed = (event as InputEvent).isComposing;
  },
  { capture: true },
);

document.addEventListener('compositionend', () => {
  finish?.();
  finish = undefined;
});

/**
 * Whether the change that a field is reporting is text that an input method still composes, such as those for Chinese
 * and Japanese.
 */
export const isComposing = (): boolean => isComposed;

/** Calls back when that text is finished. */
export function onceComposed(callback: () => void): void {
  finish = callback;
}
