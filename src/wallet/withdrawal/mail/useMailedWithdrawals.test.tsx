/*
 * Runs useMailedWithdrawals against a local exchange that sends mails, counts requests and can be
 * given faults. order places a withdrawal and returns its id with the links from its mail; follow
 * puts a link into the window's address and fires an event to announce it. The tests then compare
 * the question and result on screen with the toasts and with the state that the exchange reports.
 */
import { act } from '@testing-library/react';
import type { RunningExchange } from '../../../../local-exchange/server';
import { addressFor } from '../../../../local-exchange/wallet/addresses';
import { MMKVStorage } from '../../../api-client/storage/MMKVStorage';
import type { WithdrawalRecord } from '../../../api-client/types/wallet';
import { type StartedApp, startApp } from '../../../testing/startApp';
import { startTestExchange } from '../../../testing/startTestExchange';
import { until } from '../../../testing/until';
import { useMailedWithdrawals } from './useMailedWithdrawals';

const READ = 'public/get_withdrawal';
const ANSWER = 'public/confirm_withdrawal';

/**
 * Set in beforeEach and read by the helpers when they are called, so those work only inside a
 * test.
 */
let exchange: RunningExchange;
let app: StartedApp<ReturnType<typeof useMailedWithdrawals>>;

async function order(amount: number) {
  const params = { currency: 'BTC', address: addressFor('BTC', 'Cold storage'), amount };
  const { id } = (await app.client.withdraw(params)) as WithdrawalRecord;
  // Takes the newest mail as the one for this order, so orders must be awaited one after another.
  const mail = exchange.control.mails({ to: 'trader@zolvant.example' }).at(-1);
  if (!mail) throw new Error('No mail was sent');
  return { id, ...mail };
}

const follow = (link: string | undefined) =>
  act(async () => {
    window.history.replaceState(null, '', link);
    window.dispatchEvent(new MessageEvent('message'));
  });

const sent = (method: string) => exchange.control.requests({ method }).length;
const asked = () => app.hook.asked?.amount;
const stateOf = async ({ code }: { code: string }) => (await app.client.getWithdrawal({ code })).state;

// Storage is emptied before the app starts, so nothing saved by an earlier test is loaded, and the
// login waits until the app is initialized.
beforeEach(async () => {
  MMKVStorage.clearAll();
  for (const level of ['info', 'error'] as const) jest.spyOn(console, level).mockImplementation(() => {});
  exchange = await startTestExchange();
  app = startApp(exchange, useMailedWithdrawals);
  await until(() => app.status.initialized);
  await app.logIn();
});
// The window is shared by the tests here, so a link left in its address would still be there when
// the next app starts.
afterEach(() => {
  window.history.replaceState(null, '', '/');
  jest.restoreAllMocks();
});

test('withdrawals are confirmed one at a time, and each answer is for the one on screen', async () => {
  const first = await order(0.1);
  const second = await order(0.2);
  const third = await order(0.3);
  await follow(first.link);
  await until(() => asked() === 0.1);
  // Following the open link again must not queue it twice: the next question after 0.1 is 0.2.
  await follow(first.link);
  await follow(second.link);
  await act(async () => app.hook.confirm());
  await until(() => app.hook.result === 'confirmed');
  // The second withdrawal is waiting, but nothing is asked while a result is on display.
  expect(asked()).toBeUndefined();
  expect([await stateOf(first), await stateOf(second)]).toEqual(['confirmed', 'unconfirmed']);

  // The cancellation is shown on top of the confirmation and doesn't replace it
  await follow(third.refusalLink);
  await until(() => app.hook.result === 'cancelled');
  act(() => app.hook.closeResult());
  expect(app.hook.result).toBe('confirmed');
  act(() => app.hook.closeResult());
  await until(() => asked() === 0.2);
  expect(app.toasts).toEqual([]);
  // The other link in the same e-mail answers the open question
  await follow(second.refusalLink);
  await until(() => app.hook.result === 'cancelled');
  expect(asked()).toBeUndefined();
  expect(await stateOf(second)).toBe('cancelled');

  act(() => app.hook.closeResult());
  // This withdrawal is already confirmed, so its link leads to a toast with its state instead of a
  // question.
  await follow(first.link);
  await until(() => app.toasts.includes('Pending'));
  expect(asked()).toBeUndefined();
});

test('a link that cancels needs only its code', async () => {
  const mail = await order(0.1);
  // Any attempt to read the withdrawal would now fail, so the cancellation can succeed only
  // without one.
  exchange.control.addFault({ method: READ, error: { code: 11051, message: 'maintenance' } });
  await follow(mail.refusalLink);
  await until(() => app.hook.result === 'cancelled');
  expect(sent(READ)).toBe(0);

  await follow('/?action=withdraw_cancel&code=unknown');
  await until(() => app.toasts.includes('invalid_code'));
  // One answer for each of the two links; the refused code isn't sent again.
  expect(sent(ANSWER)).toBe(2);
});

test("if the answer is lost, the withdrawal's state shows the outcome", async () => {
  const { link } = await order(0.1);
  // Both rounds use the same link, so their order matters: an ignored answer leaves the withdrawal
  // open to be asked about again, while a lost one is carried out and only its reply goes missing.
  for (const [fault, result] of [
    [{ isIgnored: true }, undefined],
    [{ isLost: true }, 'confirmed'],
  ] as const) {
    await follow(link);
    await until(() => asked() === 0.1);
    exchange.control.forgetRequests();
    exchange.control.addFault({ method: ANSWER, once: true, ...fault });
    await act(async () => app.hook.confirm());
    await until(() => sent(ANSWER) === 1);
    // Cut only after the request has arrived, so that the app is left without a reply.
    exchange.control.dropConnections();
    await until(() => !app.hook.isSending && asked() === undefined);
    expect(app.hook.result).toBe(result);
    // Still one request: the answer isn't repeated after the connection drops.
    expect(sent(ANSWER)).toBe(1);
  }
  expect(app.toasts).toEqual(['Unconfirmed (confirm in email)']);
});

test('a login before the answer to a cancellation still shows the outcome', async () => {
  const mail = await order(0.1);
  await act(() => app.client.logout());
  await until(() => app.status.connected && !app.status.isConnecting);
  // Holding the answer back makes room for the login between the request and its reply.
  exchange.control.addFault({ method: ANSWER, isHeld: true });
  await follow(mail.refusalLink);
  await until(() => sent(ANSWER) === 1);
  await app.logIn();
  exchange.control.clearFaults({ method: ANSWER });
  // Waits for a result or a toast, whichever comes first, so a wrong outcome shows up in the
  // comparison below.
  await until(() => app.hook.result ?? app.toasts[0]);
  expect([app.hook.result, app.toasts]).toEqual(['cancelled', []]);
});
