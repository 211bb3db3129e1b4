/*
 * Handles deposit addresses, the deposit history and the declaration of who sent a deposit. Each
 * handler works on the calling account and leaves the storage to `wallet.deposits`; creating an
 * address also depends on `verification`. Completed deposits that still wait for the user are
 * reported by currency, and the client then answers through the originator method.
 */
import type { DepositRecord } from '../../src/api-client/types/wallet.ts';
import type { Exchange } from '../Exchange.ts';
import { ExchangeError } from '../ExchangeError.ts';
import type { MethodTable } from './MethodTable.ts';
import { type PageParams, pageOf } from './pageOf.ts';

/**
 * Both states are needed: a deposit that hasn't completed yet isn't reported, even if its
 * clearance already waits for the user.
 */
const isMissingInfo = ({ state, clearance_state }: DepositRecord) =>
  state === 'completed' && clearance_state === 'pending_user_input';

type Declaration = { deposit_id: { address: string; tx_hash: string; user_id: number }; originator: object };

export function depositMethods({ wallet: { deposits }, verification }: Exchange): MethodTable {
  return {
    'private/get_current_deposit_address': ({ currency }: { currency: string }, { account }) =>
      deposits.addressOf(account, currency) ?? null,
    'private/create_deposit_address': ({ currency }: { currency: string }, { account }) => {
      // Only creating an address needs verification. Reading the current one doesn't.
      if (!verification.isVerified(account)) {
        throw new ExchangeError(11095, 'address_creation_disabled', { reason: 'unverified' });
      }
      return deposits.createAddress(account, currency);
    },
    'private/get_deposits': (params: PageParams, { account }) =>
      pageOf(deposits.list(account, params.currency), params),
    'private/get_missing_info_deposits_currencies': (_, { account }) => [
      ...new Set(
        deposits
          .list(account)
          .filter(isMissingInfo)
          .map(({ currency }) => currency),
      ),
    ],
    'private/set_clearance_originator': ({ deposit_id, originator }: Declaration, { account }) => {
      const { address, tx_hash, user_id } = deposit_id;
      // `every` is true for an empty list, so `{}` would pass without the check of the length. One
      // blank field is enough to fail: `{ name: 'A', city: '' }` is incomplete.
      const isComplete = Object.keys(originator).length > 0 && Object.values(originator).every(Boolean);
      if (user_id !== account.id) throw new ExchangeError(13021, 'forbidden');
      if (!isComplete) throw new ExchangeError(-32602, 'Invalid params', { param: 'originator', reason: 'incomplete' });
      // `user_id` was only compared with the caller. The deposit itself is found by its address
      // and transaction hash, among those of the account.
      deposits.declareOriginator(deposits.find(account, { address, transaction_id: tx_hash }));
      return 'ok';
    },
  };
}
