/** @jest-environment node */
import { until } from '../../testing/until.ts';
import { Connection } from './Connection.ts';
import type { RequestFailure } from './connectionTypes.ts';
import { FakeExchange } from './testing/FakeExchange.ts';

let exchange: FakeExchange;
let connection: Connection;
let events: string[];
let failures: RequestFailure[];

beforeEach(async () => {
  exchange = await FakeExchange.start();
  events = [];
  failures = [];
  connection = new Connection();
  // Pauses double from 5 ms up to the limit, so they are at most 5, 10, 20 and 20 ms, each
  // shortened at random by up to half.
  Object.assign(connection.timings, { firstPauseMs: 5, longestPauseMs: 20 });
  // With a limit of 0, an order never waits for a connection. Other methods have no limit here.
  connection.longestWaits = new Map([['private/buy', 0]]);
  connection.init({
    getConnectionDetails: async () => exchange.details(),
    callbacks: {
      onConnect: () => events.push('open'),
      onDisconnect: (_details, reason) => events.push(reason),
      onRequestError: (failure) => failures.push(failure),
    },
  });
});

afterEach(() => {
  jest.useRealTimers();
  connection.clean();
});

/** Fakes the app's timers, but not those that Node needs for the sockets. */
const holdTimers = () => jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] });

test('a request resolves with its result or rejects with the error, which is also reported to the app', async () => {
  // The caller gets the whole error, but the log keeps only its code and reason: `typed` must not
  // appear there.
  const error = { code: 10009, message: 'not_enough_funds', data: { reason: 'margin', typed: 'secret' } };
  exchange.answers = {
    'public/ticker': ({ instrument_name }) => ({ result: { instrument_name } }),
    'private/buy': () => ({ error }),
  };
  expect(await connection.connect()).toBe(true);
  await expect(connection.sendMessage('public/ticker', { instrument_name: 'BTC-PERPETUAL' })).resolves.toEqual({
    instrument_name: 'BTC-PERPETUAL',
  });
  await expect(connection.sendMessage('private/buy', { amount: 10 })).rejects.toEqual(error);
  expect(failures).toEqual([{ message: { method: 'private/buy', params: { amount: 10 } }, response: { error } }]);
  expect(connection.getErrorLogs()).toEqual([
    { requestTimestamp: expect.any(Number), method: 'private/buy', code: 10009, reason: 'margin' },
  ]);
});

test('requests wait until the connection is ready, but an order fails at once', async () => {
  const early = connection.sendMessage('public/get_currencies');
  await expect(connection.sendMessage('private/buy')).rejects.toMatchObject({ message: 'not_connected' });
  expect(failures).toMatchObject([{ message: { method: 'private/buy' } }]);

  // Opening alone doesn't send what waits. That takes `sendWaitingRequests`, so a handshake can
  // come first.
  await connection.connect();
  const postponed = connection.sendMessage('private/get_positions', {}, { postponeSending: true });
  // Overtakes both waiting requests, as it is sent directly on the open connection.
  await connection.sendMessage('public/hello');
  expect(exchange.methods).toEqual(['public/hello']);

  connection.sendWaitingRequests();
  await Promise.all([early, postponed]);
  expect(exchange.methods).toEqual(['public/hello', 'public/get_currencies', 'private/get_positions']);
});

test('a request with a waiting limit is dropped after it, even if the device slept meanwhile', async () => {
  const cancel = connection.sendMessage('private/cancel', {}, { longestWaitMs: 20 });
  await expect(cancel).rejects.toMatchObject({ message: 'not_connected' });
  const late = connection.sendMessage('private/cancel', {}, { longestWaitMs: 60_000 });
  const inTime = connection.sendMessage('private/cancel_all', {}, { longestWaitMs: 600_000 });
  await connection.connect();
  // Only the clock jumps, by 1 ms more than the limit of `late`; its timer hasn't fired, as after
  // a sleep. So the age has to be checked again on release, where 600,000 ms are still enough for
  // `inTime`. The inner `Date.now()` gives the real time, as a spy calls through until it gets a
  // value.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 60_001);
  connection.sendWaitingRequests();
  jest.mocked(Date.now).mockRestore();
  await expect(late).rejects.toMatchObject({ message: 'not_connected' });
  await inTime;
  expect(exchange.methods).toEqual(['private/cancel_all']);
  expect(failures.map(({ message }) => message.method)).toEqual(['private/cancel', 'private/cancel']);
});

test('requests that were pending when the connection broke fail and are never sent again', async () => {
  exchange.answers = { 'private/buy': () => undefined };
  await connection.connect();
  // Without a timeout, only the cut can make it fail.
  const order = connection.sendMessage('private/buy', {}, { timeout: 0 });
  await until(() => exchange.methods.length === 1);
  exchange.cut();
  await expect(order).rejects.toMatchObject({ message: 'no_answer', data: { reason: 'connection_lost' } });
  await until(() => exchange.connections === 2 && connection.isOpen);
  connection.sendWaitingRequests();
  // Its answer shows that the queue was handled. An order that was sent again would stand before
  // it in the list.
  await connection.sendMessage('public/test');
  expect(exchange.methods).toEqual(['private/buy', 'public/test']);
  expect(events).toEqual(['open', 'connection_lost', 'open']);
  // A lost answer goes to the caller alone, as the order may have been carried out.
  expect(failures).toEqual([]);
});

// Broken JSON, JSON that isn't an object, a notification without a channel, and a binary frame.
test.each(['{"id":', 'null', '{"method":"subscription"}', Buffer.from([1])])(
  'after an unreadable frame (%s) the connection is opened again',
  async (frame) => {
    await connection.connect();
    // Readable, but of an unknown method: it is ignored and the connection stays.
    exchange.send('{"method":"something_new"}');
    await exchange.catchUp();
    expect(events).toEqual(['open']);
    exchange.send(frame);
    await until(() => events.length === 3);
    expect(events).toEqual(['open', 'unreadable_frame', 'open']);
  },
);

test('a request without an answer in time fails', async () => {
  exchange.answers = { 'public/slow': () => undefined };
  await connection.connect();
  const slow = connection.sendMessage('public/slow', {}, { timeout: 20 });
  await expect(slow).rejects.toMatchObject({ data: { reason: 'timeout' } });
});

// Eleven seconds are the worst case: up to two silences of 3 seconds until the heartbeat is sent,
// then 5 seconds for its answer.
test('a connection that falls silent is opened again within eleven seconds, but an answer may take four', async () => {
  holdTimers();
  await connection.connect();
  const pass = async (seconds: number) => {
    // In steps of a second, so that the sockets can deliver answers in between. In one jump of 30
    // seconds, the heartbeat would time out before its answer could arrive.
    for (let second = 0; second < seconds; second++) {
      jest.advanceTimersByTime(1000);
      await exchange.catchUp();
    }
  };
  await pass(30);
  exchange.isSilent = true;
  const heartbeats = exchange.received.length;
  // Goes on until the heartbeat has arrived, so the 4 seconds that follow count from there and
  // stay below the limit of 5.
  while (exchange.received.length === heartbeats) await pass(1);
  await pass(4);
  exchange.isSilent = false;
  exchange.send('{"jsonrpc":"2.0","id":0,"result":"ok"}');
  await exchange.catchUp();
  await pass(10);
  expect(events).toEqual(['open']);
  exchange.isSilent = true;
  await pass(11);
  await until(() => events.length === 3);
  expect(events).toEqual(['open', 'no_heartbeat', 'open']);
});

test('it retries until the exchange is back', async () => {
  await connection.connect();
  exchange.isRefusing = true;
  exchange.cut();
  // Several failures in a row show that it doesn't stop after the first.
  await until(() => events.filter((event) => event === 'not_opened').length > 3);
  exchange.isRefusing = false;
  await until(() => connection.isOpen);
});

test('a long pause ends when the app wakes up, and the next one is short again', async () => {
  // The pause after the cut lasts at least 30 seconds, so only `wakeUp` can end it within the
  // test.
  Object.assign(connection.timings, { firstPauseMs: 60_000, longestPauseMs: 60_000 });
  await connection.connect();
  exchange.isRefusing = true;
  exchange.cut();
  await until(() => events.includes('connection_lost'));
  connection.timings.firstPauseMs = 5;
  const pause = jest.spyOn(connection.timer, 'set');
  connection.wakeUp();
  await until(() => pause.mock.lastCall);
  // `wakeUp` starts the doubling afresh: 5 ms times 1, shortened at random. Without that, the
  // second pause would be 5 to 10 ms.
  expect(pause.mock.lastCall?.[3]).toBeLessThanOrEqual(5);
  exchange.isRefusing = false;
  await until(() => connection.isOpen);
});

test('an attempt that hangs is given up when the app wakes up', async () => {
  // The first call never settles, the later ones work. Unless `wakeUp` gives that attempt up,
  // `connect` keeps returning its promise.
  const getDetails = jest.fn(async () => exchange.details()).mockReturnValueOnce(new Promise(() => {}));
  connection.getConnectionDetails = getDetails;
  void connection.connect();
  await until(() => getDetails.mock.calls.length === 1);
  connection.timings.hangingAfterMs = 0;
  connection.wakeUp();
  await until(() => connection.isOpen);
});

test('the fallback address is used when the first one is unreachable', async () => {
  const details = { ...exchange.details('public'), wsEndpoint: 'ws://127.0.0.1:1', wsFallbackEndpoint: exchange.url };
  connection.getConnectionDetails = async () => details;
  expect(await connection.connect()).toBe(true);
  // Both addresses belong to one attempt, so the failure of the first causes no event.
  expect(events).toEqual(['open']);
});

test.each(['disconnect', 'clean'] as const)('%s ends it, even while it is connecting', async (end) => {
  holdTimers();
  const opening = connection.connect();
  // Ends the attempt before it has its connection details. It must then open no socket and report
  // nothing.
  connection[end]();
  expect(await opening).toBe(false);
  expect(await connection.connect()).toBe(true);
  connection[end]();
  // Long enough for a wrong further attempt to connect before this one
  jest.advanceTimersByTime(60_000);
  // Serves as a marker: once it is open, a wrong attempt started earlier would have been counted
  // too. The two connections are the second `connect` and this one.
  const other = new Connection();
  other.init({ getConnectionDetails: async () => exchange.details(), callbacks: {} });
  await other.connect();
  other.clean();
  expect(exchange.connections).toBe(2);
  expect(events).toEqual(['open', end]);
  expect(await connection.connect()).toBe(true);
});

test('the app gets the reason of a close before the pending requests fail', async () => {
  exchange.answers = { 'private/logout': () => undefined };
  await connection.connect();
  const logout = connection.sendMessage('private/logout', {}, { timeout: 0 }).catch(() => events.push('failed'));
  await until(() => exchange.methods.length === 1);
  exchange.closeAll('logout');
  await logout;
  // Only the first three, as the connection opens again afterwards.
  expect(events.slice(0, 3)).toEqual(['open', 'logout', 'failed']);
});
