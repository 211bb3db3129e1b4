/*
 * Checks status and label together for each kind of wallet record, including states that the app
 * doesn't know. The table shows how differently those end: a deposit loses its status and reads
 * 'Unknown', a withdrawal keeps the raw state and reads 'Pending', and a transfer shows the raw
 * state itself.
 */
import { getTransactionStatus } from './getTransactionStatus';
import type { WalletRecord } from './transactionKinds';

/**
 * The cast allows incomplete records, so a row lists just the members that matter for its case.
 */
const record = (members: object) => ({ currency: 'BTC', amount: 1, ...members }) as WalletRecord;
const address = 'bc1';
const cashflow = null;

// The first two columns also fill the test's title; the two rows with 'replaced' pin down that a
// successful clearance beats it while pending user input does not.
test.each<[what: string, members: object, isDeposit: boolean, status: string | undefined, label: string]>([
  ['deposit', { address, state: 'completed' }, true, 'completed', 'Completed'],
  ['deposit', { address, state: 'pending' }, true, 'processing', 'Processing...'],
  ['deposit', { address, state: 'rejected', clearance_state: 'success' }, true, 'failed', 'Failed'],
  ['deposit', { address, state: 'replaced', clearance_state: 'success' }, true, 'completed', 'Completed'],
  ['deposit', { address, state: 'replaced', clearance_state: 'pending_user_input' }, true, 'replaced', 'Replaced'],
  [
    'deposit',
    { address, state: 'completed', clearance_state: 'pending_user_input' },
    true,
    'missing_info',
    'Missing Info',
  ],
  ['deposit', { address, state: 'completed', clearance_state: 'refund_initiated' }, true, 'rejected', 'Rejected'],
  ['deposit', { address, state: 'strange' }, true, undefined, 'Unknown'],
  ['withdrawal', { address, state: 'unconfirmed' }, false, 'unconfirmed', 'Unconfirmed (confirm in email)'],
  ['withdrawal', { address, state: 'confirmed' }, false, 'confirmed', 'Pending'],
  ['withdrawal', { address, state: 'strange' }, false, 'strange', 'Pending'],
  ['withdrawal', { state: '' }, false, '', 'Unknown'],
  ['transfer', { direction: 'payment', state: 'insufficient_funds' }, false, 'insufficient_funds', 'Rejected'],
  ['transfer', { direction: 'income', state: 'strange' }, false, 'strange', 'strange'],
  ['fee transfer', { cashflow }, false, 'confirmed', 'Complete'],
])('a %s with %j', (_, members, isDeposit, status, label) => {
  expect(getTransactionStatus(record(members), isDeposit)).toEqual({ status, label });
});
