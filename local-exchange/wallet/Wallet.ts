/*
 * Builds the parts of the wallet around one shared context and passes the clock on to those with
 * timed states. The parts reach each other through this object or through what the constructor
 * hands them.
 */
import type { People } from '../accounts/People.ts';
import type { Clock } from '../Clock.ts';
import type { Publish } from '../Connections.ts';
import type { AccountReports } from '../trading/AccountReports.ts';
import { AddressBook } from './AddressBook.ts';
import { Deposits } from './Deposits.ts';
import { SecondaryEmails } from './SecondaryEmails.ts';
import { Transfers } from './Transfers.ts';
import { WithdrawalDelays } from './WithdrawalDelays.ts';
import { Withdrawals } from './Withdrawals.ts';

/** What deposits, withdrawals and transfers work with. */
export type WalletContext = { clock: Clock; people: People; publish: Publish; reports: AccountReports };

/** Deposits, withdrawals, transfers and the settings that guard them. */
export class Wallet {
  readonly addressBook: AddressBook;
  readonly withdrawals: Withdrawals;
  readonly deposits: Deposits;
  readonly transfers: Transfers;
  readonly delays: WithdrawalDelays;
  readonly secondaryEmails: SecondaryEmails;

  constructor(context: WalletContext) {
    // Order matters: the address book needs the delays, and withdrawals need the address book.
    this.delays = new WithdrawalDelays(context.clock, context.publish);
    this.secondaryEmails = new SecondaryEmails(context.people);
    this.addressBook = new AddressBook(context.clock, context.publish, this.delays);
    this.withdrawals = new Withdrawals(context, this.addressBook);
    this.deposits = new Deposits(context);
    // Receives the wallet itself and only stores it while being constructed, reading the parts
    // later.
    this.transfers = new Transfers(context, this);
  }

  /**
   * Transfers and delays are absent because nothing in them advances by time alone: a delay is
   * worked out when read.
   */
  tick(): void {
    this.addressBook.tick();
    this.withdrawals.tick();
    this.deposits.tick();
  }
}
