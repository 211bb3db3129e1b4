/** @jest-environment-options {"customExportConditions": ["node"]} */
import { act } from '@testing-library/react';
import { BREACHED_PASSWORDS } from '../../../local-exchange/breachedPasswords.ts';
import { type RunningExchange, startExchange } from '../../../local-exchange/server.ts';
import { until } from '../../startup/testing/startApp';
import { type SignIn, startSignIn } from '../testing/startSignIn';
import { usePasswordPwned } from './usePasswordPwned';

const METHOD = 'breached-passwords';
const [leaked = ''] = BREACHED_PASSWORDS;

let exchange: RunningExchange;
let signIn: SignIn<ReturnType<typeof usePasswordPwned>>;

beforeEach(async () => {
  for (const level of ['info', 'error'] as const) jest.spyOn(console, level).mockImplementation(() => {});
  exchange = await startExchange({ markets: { strikes: 3 } });
  signIn = await startSignIn(exchange, usePasswordPwned);
});

afterEach(async () => {
  await signIn.app.stop();
  await exchange.close();
});

const type = (text: string) => act(async () => signIn.hook.checkIfPasswordCompromised(text));
const requests = () => exchange.control.requests({ method: METHOD });

test('a pause in the typing sends the start of one hash, and a late answer to an older text is dropped', async () => {
  await type('P');
  await type(leaked);
  await until(() => signIn.hook.isPasswordCompromised === true);
  expect(requests()).toMatchObject([{ params: { prefix: expect.stringMatching(/^[0-9A-F]{5}$/) } }]);

  exchange.control.addFault({ method: METHOD, delayMs: 1500, once: true });
  await type(leaked);
  expect(signIn.hook.isPasswordCompromised).toBeNull();
  await until(() => requests().length === 2);
  await type('Something-else-9');
  await until(() => signIn.hook.isPasswordCompromised !== null);
  expect(signIn.hook.isPasswordCompromised).toBe(false);
  await act(() => new Promise((resolve) => setTimeout(resolve, 700)));
  expect(signIn.hook.isPasswordCompromised).toBe(false);
});

test('an error page clears no password, and the check can be made again', async () => {
  exchange.control.addFault({ method: METHOD, error: { code: 1, message: 'down' }, once: true });
  const before = requests().length;
  await type(leaked);
  await until(() => requests().length === before + 1);
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  expect(signIn.hook.isPasswordCompromised).toBeNull();
  await act(async () => signIn.hook.retryCheck());
  await until(() => signIn.hook.isPasswordCompromised === true);
});
