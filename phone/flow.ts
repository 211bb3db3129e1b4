import { exchangeTest, expect } from '../e2e/flow.ts';
import { isUnexpectedMessage } from './accepted.ts';
import { DEFAULT_PHONE, Phone, type System } from './Phone.ts';

/** A flow on a simulated phone with an exchange of its own. It fails if the app throws or logs something unexpected. */
export const test = exchangeTest.extend<{ phone: Phone; console: { allowed: RegExp[] } }, { system: System }>({
  system: ['android', { option: true, scope: 'worker' }],
  // biome-ignore lint/correctness/noEmptyPattern: Playwright reads the fixtures that are wanted from this pattern
  console: async ({}, use) => use({ allowed: [] }),
  phone: async ({ system, exchange, console }, use) => {
    const phone = new Phone({ ...DEFAULT_PHONE, system }, exchange);
    await use(phone);
    await phone.close();
    const isAllowed = (message: string) => console.allowed.some((pattern) => pattern.test(message));
    expect(phone.errors.filter((message) => isUnexpectedMessage(message) && !isAllowed(message))).toEqual([]);
  },
});

export { expect };
