import { act } from '@testing-library/react';
import { DEMO_LOGINS } from '../../local-exchange/accounts/demoLogins';
import { totpCode } from '../../local-exchange/accounts/totp';
import { addressFor } from '../../local-exchange/wallet/addresses';
import { useZolvantClient } from '../api-client/react/ZolvantClientContext';
import { startApp } from '../testing/startApp';
import { startTestExchange } from '../testing/startTestExchange';
import { until } from '../testing/until';
import { useWalletRequest } from './useWalletRequest';

const METHOD = 'private/withdraw';
const COOLDOWN_MS = 2000;
const { email = '', password = '', tfaSecret = '' } = DEMO_LOGINS.find(({ tfaSecret }) => tfaSecret) ?? {};
const code = () => totpCode(tfaSecret, Date.now());

test('a withdrawal keeps the parameters of its press, also with a second factor, and blocks others on all screens', async () => {
  const exchange = await startTestExchange();
  const app = startApp(exchange, () => ({
    client: useZolvantClient(),
    screen: useWalletRequest('withdraw'),
    secondScreen: useWalletRequest('withdraw'),
    other: useWalletRequest('saveNote'),
  }));
  await until(() => app.status.initialized);
  await act(async () => {
    const hello = await app.client.loginHello({ email });
    await app.client.loginAuthenticate({ ...hello, type: 'srp', password, authorization_data: code() });
  });
  await until(() => app.status.isLoaded && !app.status.isLoggingIn);
  exchange.control.addFault({ method: METHOD, isHeld: true });

  const params = { currency: 'BTC', address: addressFor('BTC', 'Cold storage'), amount: 1 };
  const pressed = { ...params };
  const withdraw = (from: 'screen' | 'secondScreen', cooldownMs: number) =>
    app.hook[from].send({ request: app.hook.client.withdraw, params, reload: async () => {}, cooldownMs });
  let pressedAt = 0;
  await act(async () => {
    pressedAt = performance.now();
    const first = withdraw('screen', COOLDOWN_MS);
    params.amount = 2;
    await until(() => app.hook.secondScreen.isSending);
    expect(await withdraw('secondScreen', 0)).toEqual({ status: 'notSent' });
    expect(app.hook.other.isSending).toBe(false);
    exchange.control.clearFaults({ method: METHOD });
    const { accept, requirement } = await until(() => app.confirmations.getShown());
    await accept({ challenge: requirement.challenge, authorization_data: code() });
    expect(await first).toMatchObject({ status: 'done', answer: { amount: 1, state: 'confirmed' } });
  });
  await until(() => !app.hook.screen.isSending);
  expect(performance.now() - pressedAt).toBeGreaterThan(COOLDOWN_MS - 10);
  expect(exchange.control.requests({ method: METHOD }).map((request) => request.params)).toEqual([
    pressed,
    { ...pressed, challenge: '***', authorization_data: '***' },
  ]);
});
