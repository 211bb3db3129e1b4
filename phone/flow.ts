import { exchangeTest, expect } from '../e2e/flow.ts';
import { isUnexpectedMessage } from './accepted.ts';
import { DEFAULT_PHONE, Phone, type System } from './Phone.ts';

/** A flow on a simulated phone with an exchange of its own. It fails if the app throws or logs something unexpected. */
export const test = exchangeTest.extend<{ phone: Phone }, { system: System }>({
  system: ['android', { option: true, scope: 'worker' }],
  phone: async ({ system, exchange }, use) => {
    const phone = new Phone({ ...DEFAULT_PHONE, system }, exchange);
    await use(phone);
    await phone.close();
    const isAllowed = (message: string) => phone.allowedErrors.some((pattern) => pattern.test(message));
    expect(phone.errors.filter((message) => isUnexpectedMessage(message) && !isAllowed(message))).toEqual([]);
  },
});

export { expect };
