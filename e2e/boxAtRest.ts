import type { Locator } from '@playwright/test';

/** The bounding box of an element, once it has stopped moving. */
export const boxAtRest = (element: Locator) =>
  element.evaluate(async (node) => {
    const read = () => node.getBoundingClientRect();
    let box = read();
    for (let framesAtRest = 0; framesAtRest < 5; framesAtRest++) {
      await new Promise(requestAnimationFrame);
      const next = read();
      if (next.x !== box.x || next.y !== box.y) framesAtRest = 0;
      box = next;
    }
    return { x: box.x, y: box.y, width: box.width, height: box.height };
  });
