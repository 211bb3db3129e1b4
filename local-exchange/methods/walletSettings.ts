/*
 * Answers the calls for the withdrawal delay, the daily limits and the secondary email address,
 * each kept by its own part of the wallet. Changing the address takes two calls: a logged-in one
 * begins it, and a public one confirms it with a code, without knowing the account.
 */
import type { Exchange } from '../Exchange.ts';
import type { MethodTable } from './MethodTable.ts';

export function walletSettingsMethods({ wallet }: Exchange): MethodTable {
  const { withdrawals, delays, secondaryEmails } = wallet;
  return {
    'private/get_withdrawal_delay': (_, { account }) => delays.of(account),
    'private/set_withdrawal_delay': ({ delay }: { delay: number }, { account }) => delays.set(account, delay),
    'private/get_daily_withdrawal_limit': ({ currency }: { currency: string }, { account }) =>
      withdrawals.limitOf(account, currency),
    'private/set_daily_withdrawal_limit': ({ currency, limit }: { currency: string; limit: number }, { account }) => {
      withdrawals.setLimit(account, currency, limit);
      return 'ok';
    },
    'private/get_secondary_email': (_, { account }) => secondaryEmails.of(account),
    'private/get_secondary_email_change_status': (_, { account }) => secondaryEmails.statusOf(account),
    'private/set_secondary_email': ({ email }: { email: string }, { account }) => {
      // `ok` means only that the change has begun; `confirm` below takes the code for it.
      secondaryEmails.begin(account, email);
      return 'ok';
    },
    'private/remove_secondary_email': (_, { account }) => {
      // Removing is a change to no address, so it uses the same `begin` with null.
      secondaryEmails.begin(account, null);
      return 'ok';
    },
  };
}

/** Called by the links in mails, without a login. */
export function secondaryEmailMailMethods({ wallet: { secondaryEmails } }: Exchange): MethodTable {
  return {
    'public/set_secondary_email_confirm': ({ code }) => {
      secondaryEmails.confirm(code);
      return 'ok';
    },
  };
}
