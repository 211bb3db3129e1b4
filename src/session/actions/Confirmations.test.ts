/*
 * Runs the queue of second-factor confirmations against plain async functions, so each test
 * decides what a request answers and often when. A request that answers with a `demand` enters the
 * queue; the test then reads the confirmation on screen through `shown`, accepts or cancels it,
 * and checks how the wrapper's promise settles. The queue is created anew for each test, since it
 * keeps its state between requests.
 */
import { notSentError } from '../../api-client/connection/apiErrors';
import { Confirmations } from './Confirmations';

const demand = (challenge: string) => ({ security_key_authorization_required: false, challenge, security_keys: [] });

let confirmations: Confirmations;
beforeEach(() => {
  confirmations = new Confirmations();
});

/**
 * The queue keeps the last confirmation after it has closed, so a closed one counts as none here.
 */
const shown = () => {
  const confirmation = confirmations.getShown();
  return confirmation?.isOpen ? confirmation : undefined;
};
/**
 * A timer fires after the promise callbacks already queued, so by then the wrapper has seen the
 * answer and put the confirmation on screen.
 */
const flush = () => new Promise((resolve) => setTimeout(resolve));

// Null passes through like any other answer; it is `Actions` that treats it as unanswered.
test.each([[{ id: 1 }], ['ok'], [7], [null]])('the answer %j needs no confirmation', async (answer) => {
  await expect(confirmations.securityKeyWrapper(async () => answer, [])).resolves.toBe(answer);
  expect(shown()).toBeUndefined();
});

// The confirmation is spread over the old parameters, so the 'new' challenge replaces 'old' while
// `amount` stays. Without parameters, it becomes the only argument.
test.each([
  [[], { challenge: 'new', authorization_data: '123456' }],
  [[{ amount: 1, challenge: 'old' }], { amount: 1, challenge: 'new', authorization_data: '123456' }],
])(
  'a request with %j is sent again with the confirmation, once, and can no longer be cancelled',
  async (args, sent) => {
    const request = jest.fn(async (..._args: [params?: object]): Promise<unknown> => demand('new'));
    const result = confirmations.securityKeyWrapper(request, args as [params?: object]);
    await flush();
    expect(request.mock.calls).toEqual([args]);

    request.mockResolvedValue('done');
    const { accept, cancel } = shown() ?? {};
    // `accept` marks the confirmation as sending before it first waits, so the second `accept` and
    // the `cancel` find nothing they may settle.
    void accept?.({ challenge: 'new', authorization_data: '123456' });
    void accept?.({ challenge: 'new', authorization_data: '123456' });
    cancel?.();
    expect(shown()?.isSending).toBe(true);
    await expect(result).resolves.toBe('done');
    expect(request.mock.calls).toEqual([args, [sent]]);
    expect(shown()).toBeUndefined();
  },
);

test('overlapping requests are confirmed one after the other, and each gets its own answer', async () => {
  const ask = (name: string) => {
    const request = async (params?: { challenge?: string }) => {
      if (!params?.challenge) return demand(name);
      if (name === 'second') throw new Error('refused');
      return `${name} done`;
    };
    const result = confirmations.securityKeyWrapper(request, []);
    // The results are awaited only at the end of the test. Without this handler, an earlier
    // rejection would count as unhandled.
    result.catch(() => {});
    return result;
  };
  const results = ['first', 'second', 'third', 'fourth'].map(ask);
  await flush();
  const first = shown();
  expect(first?.requirement.challenge).toBe('first');
  first?.cancel();
  expect(shown()?.requirement.challenge).toBe('second');
  // A passkey's answer that comes after its sheet has closed
  await first?.accept({ challenge: 'first' });
  expect(shown()).toMatchObject({ isSending: false });
  // The refusal goes to the second request's own promise. `accept` itself resolves, and the queue
  // moves on to the third.
  await shown()?.accept({ challenge: 'second' });
  await shown()?.accept({ challenge: 'third' });
  confirmations.cancelAll();
  const outcomes = await Promise.allSettled(results);
  expect(outcomes.map((outcome) => ('value' in outcome ? outcome.value : outcome.reason))).toEqual([
    'SecurityKey confirmation cancelled',
    new Error('refused'),
    'third done',
    'SecurityKey confirmation cancelled',
  ]);
  expect(shown()).toBeUndefined();
});

test('a confirmation closes with the screen that started the request, and never opens on another one', async () => {
  let screen = 'withdrawal';
  const review = confirmations.followScreens(() => screen);
  let answer = (_: object) => {};
  const request = jest.fn(() => new Promise<object>((resolve) => (answer = resolve)));
  const begin = async () => {
    const result = confirmations.securityKeyWrapper(request, []).catch(String);
    // Wrapped in an object, because `await begin()` would otherwise wait for the request to end.
    return { result };
  };

  const open = await begin();
  answer(demand('first'));
  await flush();
  review();
  expect(shown()?.requirement.challenge).toBe('first');
  screen = 'home';
  review();
  await expect(open.result).resolves.toBe('Error: not confirmed');

  // This request starts on 'home' and its answer comes on 'withdrawal', so it is rejected before
  // it enters the queue.
  const late = await begin();
  screen = 'withdrawal';
  review();
  answer(demand('second'));
  await expect(late.result).resolves.toBe('Error: not confirmed');

  const confirmed = await begin();
  answer(demand('third'));
  await flush();
  // Accepting calls the request again at once, which replaces `answer`. The screen change then
  // leaves the confirmation alone because it is sending.
  void shown()?.accept({ challenge: 'third' });
  screen = 'home';
  review();
  answer({ id: 1 });
  await expect(confirmed.result).resolves.toEqual({ id: 1 });
  expect(shown()).toBeUndefined();
});

test('a confirmed request that could not be sent is not asked about again on another screen', async () => {
  let screen = 'withdrawal';
  const review = confirmations.followScreens(() => screen);
  let fail = (_: unknown) => {};
  const request = jest.fn(async (): Promise<object> => demand('first'));
  const result = confirmations.securityKeyWrapper(request, []);
  await flush();
  const confirm = () => {
    request.mockReturnValue(new Promise((_, reject) => (fail = reject)));
    void shown()?.accept({ challenge: 'first' });
  };

  confirm();
  fail(notSentError());
  await flush();
  expect(shown()).toMatchObject({ isSending: false });

  // This time the user leaves before the failure, so there is no screen to try again on: the error
  // reaches the caller and the confirmation closes.
  confirm();
  screen = 'home';
  review();
  fail(notSentError());
  await expect(result).rejects.toEqual(notSentError());
  expect(shown()).toBeUndefined();
});
