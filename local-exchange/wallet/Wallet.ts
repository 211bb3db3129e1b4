import { AddressBook } from './AddressBook.ts';
import { Deposits } from './Deposits.ts';
import { SecondaryEmails } from './SecondaryEmails.ts';
import { Transfers } from './Transfers.ts';
import type { WalletFloor } from './WalletFloor.ts';
import { WithdrawalDelays } from './WithdrawalDelays.ts';
import { Withdrawals } from './Withdrawals.ts';

/** How money comes and goes. */
export class Wallet {
  readonly addressBook: AddressBook;
  readonly withdrawals: Withdrawals;
  readonly deposits: Deposits;
  readonly transfers: Transfers;
  readonly delays: WithdrawalDelays;
  readonly secondaryEmails: SecondaryEmails;

  constructor(floor: WalletFloor) {
    this.delays = new WithdrawalDelays(floor.clock, floor.publish);
    this.secondaryEmails = new SecondaryEmails(floor.people);
    this.addressBook = new AddressBook(floor.clock, floor.publish, this.delays);
    this.withdrawals = new Withdrawals(floor, this.addressBook);
    this.deposits = new Deposits(floor);
    this.transfers = new Transfers(floor, this);
  }

  tick(): void {
    this.addressBook.tick();
    this.withdrawals.tick();
    this.deposits.tick();
  }
}
