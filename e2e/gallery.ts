import { startExchange } from '../local-exchange/server.ts';
import { test as base, expect } from './flow.ts';

/** A browser flow on a page of the gallery of components: `page.goto('/?page=sheets')`. */
export const test = base.extend({
  // biome-ignore lint/correctness/noEmptyPattern: Playwright reads the fixtures that are wanted from this pattern
  exchange: async ({}, use) => {
    const gallery = await startExchange({ webFolder: 'build/gallery' });
    await use(gallery);
    await gallery.close();
  },
});

export { expect };
