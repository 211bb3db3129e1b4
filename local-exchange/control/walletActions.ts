import type {
  AddressBookEntryRecord,
  AddressBookType,
  DepositRecord,
  WithdrawalRecord,
} from '../../src/api-client/types/wallet.ts';
import type { Exchange } from '../Exchange.ts';
import { addressFor } from '../wallet/addresses.ts';
import type { AccountParam } from './AccountParam.ts';

const HOUR = 3600 * 1000;
const DEPOSIT_STATES: Partial<DepositRecord>[] = [
  { state: 'completed' },
  { state: 'completed', clearance_state: 'success' },
  { state: 'rejected' },
  { state: 'replaced' },
];
const WITHDRAWAL_STATES = ['completed', 'completed', 'cancelled', 'rejected', 'replaced'];

/** Changes to an account's money and addresses that don't come from the app. */
export function walletActions({ people, wallet, clock, orders }: Exchange) {
  const find = ({ account }: AccountParam) => people.findAccount(account);

  return {
    /** Adds an address to the address book, confirmed and ready for use, or changes an existing entry. */
    setAddress({
      account,
      address,
      currency = 'BTC',
      type = 'withdrawal',
      ...changes
    }: AccountParam &
      Partial<AddressBookEntryRecord> & { address: string; type?: AddressBookType }): AddressBookEntryRecord {
      const owner = find({ account });
      const present = wallet.addressBook.find(owner, { currency, type, address });
      if (present) {
        wallet.addressBook.change(owner, present, changes);
        return present;
      }
      const entry = {
        address,
        currency,
        type,
        label: 'Address',
        creation_timestamp: clock.now(),
        status: 'confirmed',
        requires_confirmation: false,
        info_required: false,
        personal: true,
        ...changes,
      };
      wallet.addressBook.put(owner, entry);
      return entry;
    },
    /** Receives a deposit, which is completed unless `state` or `clearance_state` say otherwise. */
    receiveDeposit({ account, ...details }: AccountParam & Partial<DepositRecord>): DepositRecord {
      return wallet.deposits.receive(find({ account }), details);
    },
    changeDeposit({
      account,
      address,
      transaction_id,
      ...changes
    }: AccountParam & Partial<DepositRecord> & Pick<DepositRecord, 'address' | 'transaction_id'>): void {
      wallet.deposits.change(wallet.deposits.find(find({ account }), { address, transaction_id }), changes);
    },
    /** Changes a withdrawal, without checking its current state. */
    changeWithdrawal({ account, id, ...changes }: AccountParam & Partial<WithdrawalRecord> & { id: number }): void {
      wallet.withdrawals.change(wallet.withdrawals.find(find({ account }), id), changes);
    },
    /** Adds past records, an hour apart. They don't change the balance. */
    addWalletHistory({
      account: name,
      currency = 'BTC',
      deposits = 0,
      withdrawals = 0,
      transfers = 0,
      feeTransfers = 0,
    }: AccountParam & {
      currency?: string;
      deposits?: number;
      withdrawals?: number;
      transfers?: number;
      feeTransfers?: number;
    }): void {
      const account = find({ account: name });
      const pastOf = (index: number) => clock.now() - (index + 1) * HOUR;
      for (let index = 0; index < deposits; index++) {
        const times = { received_timestamp: pastOf(index), updated_timestamp: pastOf(index) };
        const state = DEPOSIT_STATES[index % DEPOSIT_STATES.length];
        wallet.deposits.add(account, { currency, amount: (index + 1) / 1000, ...state, ...times });
      }
      for (let index = 0; index < withdrawals; index++) {
        const times = { created_timestamp: pastOf(index), updated_timestamp: pastOf(index) };
        wallet.withdrawals.add(account, {
          currency,
          address: addressFor(currency, `past ${index % 3}`),
          amount: (index + 1) / 1000,
          fee: 0.0001,
          state: WITHDRAWAL_STATES[index % WITHDRAWAL_STATES.length],
          ...times,
        });
      }
      const other = people.accounts.find((one) => one.main === account.main && one !== account) ?? account;
      for (let index = 0; index < transfers; index++) {
        const times = { created_timestamp: pastOf(index), updated_timestamp: pastOf(index) };
        const direction = index % 2 ? 'income' : 'payment';
        const amount = (index + 1) / 1000;
        wallet.transfers.add(account, { currency, amount, direction, other_side: other.username, ...times });
      }
      for (let index = 0; index < feeTransfers; index++) {
        wallet.transfers.logFeeTransfer(account, other, currency, (index % 2 ? 1 : -1) * (index + 1), pastOf(index));
      }
    },
    /** Confirms a transfer that waits for the link in its mail. */
    confirmTransfer({ id }: { id: number }): void {
      wallet.transfers.confirm(id);
    },
    setFeeBalance({ currency, amount, ...target }: AccountParam & { currency: string; amount: number }): void {
      const { portfolio } = find(target);
      const change = portfolio.feeBalanceOf(currency).negated().plus(amount);
      portfolio.payFeeBalance(currency, change);
      portfolio.pay(currency, 0, { type: 'fee_deposit', info: { amount: change.toNumber() } });
      orders.reports.sendPortfolio(find(target));
    },
  };
}
