/*
 * Gathers the wallet's method tables into one and adds the calls for notes and custody accounts.
 * Each table is spread into the same object, so of two entries with the same method name the later
 * one would win.
 */
import type { CustodyAccountRecord } from '../../src/api-client/types/wallet.ts';
import type { Exchange } from '../Exchange.ts';
import { ExchangeError } from '../ExchangeError.ts';
import { addressBookMethods } from './addressBook.ts';
import { depositMethods } from './deposits.ts';
import type { MethodTable } from './MethodTable.ts';
import { transactionLogMethods } from './transactionLog.ts';
import { transferMethods } from './transfers.ts';
import { walletSettingsMethods } from './walletSettings.ts';
import { withdrawalMethods } from './withdrawals.ts';

const MAX_NOTE_LENGTH = 100;

type Note = { note: string } & (
  | { type: 'deposit'; id: { address: string; transaction_id: string } }
  | { type: 'withdrawal' | 'transfer'; id: number }
);

export function walletMethods(exchange: Exchange): MethodTable {
  const { withdrawals, deposits, transfers } = exchange.wallet;
  return {
    ...addressBookMethods(exchange),
    ...withdrawalMethods(exchange),
    ...depositMethods(exchange),
    ...transferMethods(exchange),
    ...walletSettingsMethods(exchange),
    ...transactionLogMethods,

    'private/edit_note': (change: Note, { account }) => {
      const { note } = change;
      // A note of exactly 100 characters is still accepted. The check comes before the lookup, so
      // a note that is too long is reported first.
      if (note.length > MAX_NOTE_LENGTH) {
        throw new ExchangeError(-32602, 'Invalid params', { param: 'note', reason: 'too long' });
      }
      const find = () => {
        // A deposit is identified by address and transaction id together, the other two by a
        // number. Testing the type first also narrows `change.id` for the compiler.
        if (change.type === 'deposit') return deposits.find(account, change.id);
        return (change.type === 'transfer' ? transfers : withdrawals).find(account, change.id);
      };
      find().record.note = note;
      return 'ok';
    },
    'private/list_custody_accounts': (): CustodyAccountRecord[] => [],
  };
}
