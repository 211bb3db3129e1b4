/*
 * Runs the hook in a started app against a local exchange that also plays the service for leaked
 * passwords. The tests type texts, hold back single answers and count requests, to show which
 * verdict wins when answers arrive late or fail. Each test gets a new exchange and app, so request
 * counts start from zero.
 */
import { act } from '@testing-library/react';
import type { RunningExchange } from '../../../local-exchange/server';
import { BREACHED_PASSWORDS } from '../../../local-exchange/services/breachedPasswords';
import { type StartedApp, startApp } from '../../testing/startApp';
import { startTestExchange } from '../../testing/startTestExchange';
import { until } from '../../testing/until';
import { usePasswordPwned } from './usePasswordPwned';

const METHOD = 'breached-passwords';
const [leaked = ''] = BREACHED_PASSWORDS;

let exchange: RunningExchange;
let app: StartedApp<ReturnType<typeof usePasswordPwned>>;
let complain: jest.SpyInstance;

beforeEach(async () => {
  jest.spyOn(console, 'info').mockImplementation(() => {});
  complain = jest.spyOn(console, 'error').mockImplementation(() => {});
  exchange = await startTestExchange();
  app = startApp(exchange, usePasswordPwned);
});

afterEach(() => jest.restoreAllMocks());

const type = (...texts: string[]) =>
  act(async () => {
    // All texts are entered within one act and without a pause, as in fast typing.
    for (const text of texts) app.hook.checkIfPasswordCompromised(text);
  });
const requests = () => exchange.control.requests({ method: METHOD });

/** Delays the next answer until the returned function is called. */
function holdNextAnswer(): () => Promise<void> {
  const { promise: isGiven, resolve: give } = Promise.withResolvers<void>();
  // Taken before the mock is installed. In a later call this may be the spy itself, but its
  // one-time implementation is used up by then, so the request still goes out.
  const { fetch } = globalThis;
  jest.spyOn(globalThis, 'fetch').mockImplementationOnce(async (...request) => {
    const answer = await fetch(...request);
    const text = await answer.text();
    await isGiven;
    // A response body can be read only once, so text is replaced by a function that returns the
    // saved copy.
    return Object.assign(answer, { text: async () => text });
  });
  // Wrapped in act so that state updates caused by the answer are applied before the test goes on.
  return () => act(async () => give());
}

test('a pause in typing sends the start of one hash, and late answers to older texts are ignored', async () => {
  await type('P', leaked);
  await until(() => app.hook.isPasswordCompromised === true);
  expect(requests()).toMatchObject([{ params: { path: expect.stringMatching(/^\/range\/[0-9A-F]{5}$/) } }]);

  const giveLateAnswer = holdNextAnswer();
  await type(leaked);
  expect(app.hook.isPasswordCompromised).toBeNull();
  // The held request must be under way before the next text is typed, or the delay would hit the
  // wrong answer.
  await until(() => requests().length === 2);
  await type('Something-else-9');
  await until(() => app.hook.isPasswordCompromised === false);
  // This answer says leaked. If it weren't ignored, the verdict for the newer text would flip to
  // true.
  await giveLateAnswer();
  expect(app.hook.isPasswordCompromised).toBe(false);
});

test('finishCheck returns the result immediately, and an error page approves no password', async () => {
  const failOnce = () => exchange.control.addFault({ method: METHOD, error: { code: 1, message: 'down' }, once: true });
  const finishCheck = () => act(() => app.hook.finishCheck());
  failOnce();
  await type(leaked);
  expect([await finishCheck(), app.hook.isPasswordCompromised]).toEqual(['failed', null]);
  expect([await finishCheck(), app.hook.isPasswordCompromised]).toEqual(['leaked', true]);
  expect(complain).toHaveBeenCalledTimes(1);

  // An outdated check must report outdated whether its late answer is a list or an error.
  for (const isFailing of [false, true]) {
    if (isFailing) failOnce();
    const giveLateAnswer = holdNextAnswer();
    await type('Something-else-9');
    const verdict = finishCheck();
    await type('Another-one-9');
    await giveLateAnswer();
    expect(await verdict).toBe('outdated');
    expect(await finishCheck()).toBe('safe');
  }
  // Two requests come from the checks of the leaked password, one failed and one answered. Each of
  // the two rounds adds two more, one outdated and one current: 2 + 2 * 2 = 6.
  expect(requests()).toHaveLength(6);
});
