import { act } from '@testing-library/react';
import { useZolvantClient } from '../api-client/react/ZolvantClientContext';
import type { Language } from '../api-client/types/enums.ts';
import { startApp } from '../testing/startApp';
import { startTestExchange } from '../testing/startTestExchange.ts';
import { until } from '../testing/until.ts';
import { useWalletRequest } from './useWalletRequest';

const METHOD = 'private/set_email_language';

test('a request goes out as pressed, and keeps every screen from another one of its kind', async () => {
  const exchange = await startTestExchange();
  const app = startApp(exchange, () => ({
    client: useZolvantClient(),
    screen: useWalletRequest('withdraw'),
    openedAnew: useWalletRequest('withdraw'),
    other: useWalletRequest('saveNote'),
  }));
  await until(() => app.status.initialized);
  await app.logIn();
  exchange.control.addFault({ method: METHOD, isHeld: true });

  const params: { language: Language } = { language: 'es' };
  const ask = (from: 'screen' | 'openedAnew', leastMs: number) =>
    app.hook[from].send({ request: app.hook.client.setEmailLanguage, params, reload: async () => {}, leastMs });
  await act(async () => {
    const first = ask('screen', 200);
    params.language = 'ru';
    await until(() => app.hook.openedAnew.isSending);
    expect(await ask('openedAnew', 0)).toEqual({ status: 'notSent' });
    exchange.control.lift({ method: METHOD });
    expect(await first).toEqual({ status: 'done', answer: 'ok' });
  });
  expect([app.hook.screen.isSending, app.hook.other.isSending]).toEqual([true, false]);
  await until(() => !app.hook.screen.isSending);
  expect(exchange.control.requests({ method: METHOD }).map((request) => request.params)).toEqual([{ language: 'es' }]);
});
