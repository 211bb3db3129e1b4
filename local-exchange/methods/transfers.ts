/*
 * Connects the transfer calls to the wallet's `transfers`, which do the actual work. Listing and
 * transfers to other users act on the account of the call. Moves between subaccounts and of fee
 * balances go through `payerOf` instead, which reads the scope of the connection's access token to
 * decide whether the main account pays.
 */
import { parseScope } from '../../src/api-client/connection/scopes.ts';
import type { Exchange } from '../Exchange.ts';
import type { Move } from '../wallet/Transfers.ts';
import type { Call, MethodTable } from './MethodTable.ts';
import { type PageParams, pageOf } from './pageOf.ts';

export function transferMethods({ wallet: { transfers }, sessions }: Exchange): MethodTable {
  /** A login to the main account can pay from all of the user's accounts, even after switching to a subaccount. */
  const payerOf = ({ account, connection }: Call) =>
    parseScope(sessions.ofAccessToken(connection.accessToken).scope).mainaccount ? account.main : account;

  return {
    'private/get_transfers': (params: PageParams, { account }) =>
      pageOf(transfers.list(account, params.currency), params),
    'private/submit_transfer_between_subaccounts': (move: Move, call) => transfers.submit(payerOf(call), move),
    'private/submit_transfer_to_user': (order, { account }) => transfers.submitToUser(account, order),
    'private/transfer_fee_balance': (move: Move, call) => {
      transfers.moveFeeBalance(payerOf(call), move);
      return 'ok';
    },
  };
}
