import type { Page } from '@playwright/test';

/**
 * Replaces English by a pseudo-language, in which each text is a third longer and stands between ⟦ and ⟧. Text on
 * screen without these brackets doesn't come from the catalogs.
 */
export const pseudoLocalize = (page: Page): Promise<unknown> =>
  page.addInitScript(() => {
    type Factory = (...args: unknown[]) => void;
    type Define = (factory: Factory, ...rest: unknown[]) => void;
    type Texts = Record<string, string | Record<string, string>>;

    // Doubles each vowel, so that words get longer and still wrap
    const invent = (text: string) => {
      const longer = text.replace(/\{\w+\}|[aeiou]/gi, (found) => (found.startsWith('{') ? found : found + found));
      return longer.replace(/\S(.*\S)?/s, '⟦$&⟧');
    };
    const translate = (texts: Texts) => {
      for (const [id, text] of Object.entries(texts)) {
        if (typeof text === 'string') texts[id] = invent(text);
        else Object.assign(text, { one: invent(text.one ?? ''), other: invent(text.other ?? '') });
      }
    };

    // Every module of the bundle is defined through this function. The English catalog is the one with this id.
    let define: Define;
    Object.defineProperty(globalThis, '__d', {
      configurable: true,
      get: () => define,
      set: (original: Define) => {
        define = (factory, ...rest) =>
          original(
            (...args) => {
              factory(...args);
              const { messages } = (args[5] ?? {}) as { messages?: Texts };
              if (messages?.['bottomTab.home']) translate(messages);
            },
            ...rest,
          );
      },
    });
  });
