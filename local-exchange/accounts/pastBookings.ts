/*
 * Produces sample log entries for one currency, with another account as the counterparty where one
 * is needed. The entries are listed first, then their effect on the balance is added up, and a
 * final correction takes back exactly that amount. New entries can therefore be added to the list
 * without adjusting the others.
 */
import type { Account } from './Account.ts';
import type { Booking } from './TransactionLog.ts';

/**
 * The sum below needs a cashflow from every entry, so it is required here, even if it is 0.
 */
type Past = Booking & { cashflow: number };

/** One booking of every type and variant. Their sum is zero, so the balance stays as it is. */
export function pastBookings(currency: string, other: Account): Past[] {
  const them = { other_user: other.username, other_user_id: other.id };
  // Spread first into an entry, so that the entry's own fields would win.
  const perpetual = { instrument_name: `${currency}-PERPETUAL`, mark_price: 100010, index_price: 100000 };
  const chain = { addr: '3E5KkNJTnBRAgrjKCGqQ4SsZ4rTS2pHrvg', transaction: 'f1d2d2f924e986ac86fdf7b36c94bcdf32beec15' };
  const custody = { custody_name: 'vault', request_id: 'c-17', state: 'completed' };
  // The key is the currency's name: for BTC this is `{ BTC: -0.02 }`.
  const details = { [currency]: -0.02 };

  // Entries with cashflow 0 show their figures elsewhere, such as in `info.amount` or
  // `locked_balance_change`, and leave the balance alone. Figures within an entry should agree:
  // the settlement's 0.0012 is its `session_rpl` of 0.001 plus its `session_upl` of 0.0002.
  const bookings: Past[] = [
    { type: 'deposit', cashflow: 0.5, info: { ...chain, state: 'completed' } },
    { type: 'deposit', cashflow: 0.0001, info: { deposit_type: 'custody', ...custody } },
    { type: 'withdrawal', cashflow: -0.3, commission: 0.0001, info: { ...chain, state: 'completed' } },
    { type: 'withdrawal', cashflow: -0.1, info: { state: 'unconfirmed' } },
    { type: 'transfer', cashflow: -0.05, info: them },
    { type: 'transfer', cashflow: 0.02, info: { other_user: 'a_stranger', other_user_id: 7 } },
    { type: 'fee_balance_transfer', cashflow: 0, info: { ...them, amount: 0.01 } },
    { type: 'fee_deposit', cashflow: 0, info: { amount: 0.02 } },
    { type: 'lock_deposit_balance', cashflow: 0, locked_balance_change: 0.5 },
    { type: 'unlock_deposit_balance', cashflow: 0, locked_balance_change: -0.5 },
    {
      ...perpetual,
      type: 'trade',
      side: 'close sell',
      ...{ amount: 2000, contracts: 200, price: 100000, position: 0 },
      ...{ cashflow: 0.0004, profit_as_cashflow: true, commission: 0.00001, interest_pl: 0.00000012 },
      ...{ trade_id: '400001', order_id: `${currency}-900001`, info: 'Source: unknown' },
    },
    {
      ...perpetual,
      type: 'settlement',
      side: 'long',
      ...{ amount: 2000, contracts: 200, price: 100010, position: 2000 },
      ...{ cashflow: 0.0012, session_rpl: 0.001, session_upl: 0.0002 },
      ...{ total_interest_pl: 0.0003, interest_pl: -0.0001 },
    },
    {
      type: 'delivery',
      side: 'close sell',
      instrument_name: `${currency}-25SEP26-90000-C`,
      ...{ amount: 0.1, contracts: 1, price: 0.1, position: 0, mark_price: 0.1, index_price: 100000 },
      ...{ cashflow: 0.01, commission: 0.000015 },
    },
    { type: 'options_settlement_summary', cashflow: 0, unrealized_pl: 0.0021, realized_pl: -0.0004 },
    {
      ...perpetual,
      type: 'liquidation transfer',
      side: 'short',
      ...{ amount: 500, contracts: 50, price: 100010, position: -500, cashflow: -0.0002 },
      ...{ total_interest_pl: 0.00002, interest_pl: 0, info: { ...them, role: 'source' } },
    },
    { ...perpetual, type: 'position move', side: 'long', amount: 500, cashflow: 0, info: { ...them, role: 'source' } },
    { type: 'insurance transfer', cashflow: 0.0003, info: them },
    { type: 'socialized fund', cashflow: -0.0001, info: 0.5 },
    { type: 'swap', cashflow: -0.01, index_price: 100000, info: { swap_id: 'swap-31' } },
    { type: 'implied_equity', cashflow: -0.02, info: { details, role: 'source', ...sideOf(other, currency) } },
    { type: 'external_equity', cashflow: 0.02, info: { details } },
    { type: 'stake_reward', cashflow: 0.00012, info: { min_equity: 1.5, ratio: 0.2 } },
  ];
  // Commission is always subtracted, but a cashflow marked `profit_as_cashflow` is left out: the
  // trade with 0.0004 counts only as -0.00001. The balance stays the same only if the entries are
  // booked by this same rule.
  const paid = bookings.reduce(
    (sum, one) => sum + (one.profit_as_cashflow ? 0 : one.cashflow) - (one.commission ?? 0),
    0,
  );
  // The entries above add up to 0.071295, so the correction is -0.071295. Rounding to 8 decimals
  // removes the noise of floating-point addition, which would otherwise end up in the log.
  return [
    ...bookings,
    { type: 'correction', cashflow: -Number(paid.toFixed(8)), info: { reason: 'Funding', interest_change: -0.0002 } },
  ];
}

/**
 * A constant, so it exists only once the module has been evaluated; `pastBookings` must not be
 * called while it loads.
 */
const sideOf = ({ username }: Account, currency: string) => ({
  other_side_username: username,
  other_side_currency: currency,
});
