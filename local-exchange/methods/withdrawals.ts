/*
 * Answers the withdrawal calls in two tables, one for logged-in users and one for the links in
 * mails. Both find the withdrawal first and then hand it to `withdrawals`, and both answer with
 * its record.
 */
import type { Exchange } from '../Exchange.ts';
import type { MethodTable } from './MethodTable.ts';
import { type PageParams, pageOf } from './pageOf.ts';

export function withdrawalMethods({ wallet: { withdrawals } }: Exchange): MethodTable {
  return {
    'private/withdraw': (order, { account }) => withdrawals.order(account, order),
    'private/get_withdrawals': (params: PageParams, { account }) =>
      pageOf(withdrawals.list(account, params.currency), params),
    'private/cancel_withdrawal': ({ id }: { id: number }, { account }) => {
      // The lookup takes the account along with the id, while the mail calls below have only the
      // code to go by.
      const withdrawal = withdrawals.find(account, id);
      withdrawals.cancel(withdrawal);
      return withdrawal.record;
    },
  };
}

/** Called from the links in mails, without a login. The code identifies the withdrawal. */
export function withdrawalMailMethods({ wallet: { withdrawals } }: Exchange): MethodTable {
  return {
    'public/get_withdrawal': ({ code }) => withdrawals.findByCode(code).record,
    'public/confirm_withdrawal': ({ code, approve }: { code: string; approve: boolean }) => {
      const withdrawal = withdrawals.findByCode(code);
      // Anything but a truthy `approve` cancels the withdrawal, a missing one included.
      if (approve) withdrawals.confirm(withdrawal);
      else withdrawals.cancel(withdrawal);
      return withdrawal.record;
    },
  };
}
