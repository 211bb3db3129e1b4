import type { Page } from '@playwright/test';
import type { ShownText } from './Phone.ts';

/** `isCovered` if another element covers it. */
export type PageText = ShownText & { isCovered: boolean };

/** The texts on the browser's screen, as `Phone.readScreen` gives those of a phone. */
export const readPage = (page: Page): Promise<PageText[]> =>
  page.evaluate(() => {
    const texts: PageText[] = [];
    for (const element of document.querySelectorAll('[dir="auto"]')) {
      const text = element.textContent.trim();
      if (!text || element.parentElement?.closest('[dir="auto"]')) continue;
      const range = document.createRange();
      range.selectNodeContents(element);
      const ink = range.getBoundingClientRect();
      // Without the lines that the text's maximum number of lines cuts off
      const height = Math.min(ink.bottom, element.getBoundingClientRect().bottom + 2) - ink.top;
      let [left, top, right, bottom, opacity] = [0, 0, innerWidth, innerHeight, 1];
      for (let outer: Element | null = element; outer && outer !== document.body; outer = outer.parentElement) {
        const style = getComputedStyle(outer);
        opacity *= Number(style.opacity);
        if (style.overflowX === 'visible') continue;
        const box = outer.getBoundingClientRect();
        [left, top] = [Math.max(left, box.left), Math.max(top, box.top)];
        [right, bottom] = [Math.min(right, box.right), Math.min(bottom, box.bottom)];
      }
      const width = Math.min(ink.right, right) - Math.max(ink.left, left);
      const middle = ink.top + height / 2;
      if (opacity < 0.05 || width <= 1 || middle <= top || middle >= bottom) continue;

      const above = document.elementFromPoint(Math.max(ink.left, left) + width / 2, middle);
      const isCovered = !above || !(above.contains(element) || element.contains(above));
      const isCut = width < ink.width - 2 || element.scrollHeight > element.clientHeight + 4;
      texts.push({ text, x: ink.left, y: ink.top, width: ink.width, height, isCut, isCovered });
    }
    return texts;
  });
