import { act } from '@testing-library/react';
import { startApp } from '../../../testing/startApp';
import { startTestExchange } from '../../../testing/startTestExchange';
import { until } from '../../../testing/until';
import { getInfoMessage } from './getInfoMessage';
import { useSecondaryEmail } from './useSecondaryEmail';

const email = 'second@zolvant.example';

test.each<[string | null, primary: boolean, secondary: boolean, message: RegExp | undefined]>([
  [email, false, false, /setting .* second@zolvant.example, .* current account email and to your secondary/],
  [email, false, true, /setting .* second@zolvant.example, .* sent to the primary email/],
  [email, true, false, /setting .* second@zolvant.example, .* sent to the secondary email/],
  [null, false, false, /removing .* current account email and to your secondary/],
  [null, false, true, /removing .* sent to the primary email/],
  [null, true, false, /removing .* sent to the secondary email/],
  [null, true, true, undefined],
])('for %s with links followed (%s, %s), the message names the open ones', (address, primary, secondary, message) => {
  const status = {
    secondary_email: address,
    primary_email_confirmed: primary,
    secondary_email_confirmed: secondary,
  };
  if (message) expect(getInfoMessage(status)).toMatch(message);
  else expect(getInfoMessage(status)).toBeUndefined();
});

test('a change is pending once the exchange accepted it, even if it reports no pending changes', async () => {
  for (const level of ['info', 'error'] as const) jest.spyOn(console, level).mockImplementation(() => {});
  const exchange = await startTestExchange();
  const app = startApp(exchange, () => useSecondaryEmail(true));
  const refuse = (method: string, code: number, once = false) =>
    exchange.control.addFault({ method, error: { code, message: 'refused' }, once });
  refuse('private/get_secondary_email_change_status', -32601);
  await until(() => app.status.initialized);
  await app.logIn();
  await until(() => app.hook.address === '');

  refuse('private/set_secondary_email', 11051, true);
  expect(await act(() => app.hook.change(email))).toBe(false);
  expect(app.hook.pending).toBeNull();
  expect(await act(() => app.hook.change(email))).toBe(true);
  await until(() => app.hook.pending?.secondary_email === email);
  jest.restoreAllMocks();
});
