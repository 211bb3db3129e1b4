import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import type { Page } from '@playwright/test';
import { expect } from '@playwright/test';

type Violation = { id: string; impact: string; help: string; nodes: { html: string }[] };

declare const axe: { run: (root: Document, options: object) => Promise<{ violations: Violation[] }> };

const source = readFileSync(createRequire(import.meta.url).resolve('axe-core/axe.min.js'), 'utf8');

const rules = {
  // Colours and sizes are given by the design
  'color-contrast': { enabled: false },
  'target-size': { enabled: false },
  // Browsers make scroll areas without controls focusable by themselves
  'scrollable-region-focusable': { enabled: false },
};

/** Fails if a screen reader couldn't name or use something on the current page. */
export async function expectAccessible(page: Page): Promise<void> {
  // A flow may have stopped the clock
  await page.clock.resume();
  await page.evaluate(source);
  const violations = await page.evaluate(async (rules) => (await axe.run(document, { rules })).violations, rules);
  const found = violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .flatMap(({ help, nodes }) => nodes.map(({ html }) => `${help}: ${html.replace(/ (class|style)="[^"]*"/g, '')}`));
  expect(found).toEqual([]);
}
