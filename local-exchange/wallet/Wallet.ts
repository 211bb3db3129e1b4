import { AddressBook } from './AddressBook.ts';
import { Deposits } from './Deposits.ts';
import type { WalletFloor } from './WalletFloor.ts';
import { Withdrawals } from './Withdrawals.ts';

/** How money comes and goes. */
export class Wallet {
  readonly addressBook: AddressBook;
  readonly withdrawals: Withdrawals;
  readonly deposits: Deposits;

  constructor(floor: WalletFloor) {
    this.addressBook = new AddressBook(floor.clock, floor.publish);
    this.withdrawals = new Withdrawals(floor, this.addressBook);
    this.deposits = new Deposits(floor);
  }

  tick(): void {
    this.addressBook.tick();
    this.withdrawals.tick();
    this.deposits.tick();
  }
}
