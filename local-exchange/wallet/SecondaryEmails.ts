/*
 * Holds the secondary e-mail address of each main account and the change waiting for confirmation.
 * `begin` mails one code to the primary address and one to the secondary; `confirm` ticks off the
 * side whose code arrives and applies the change once both are in. Subaccounts share the entry of
 * their main account.
 */
import type { SecondaryEmailStatusRecord } from '../../src/api-client/types/records.ts';
import type { Account } from '../accounts/Account.ts';
import type { People } from '../accounts/People.ts';
import { ExchangeError } from '../ExchangeError.ts';

type Change = { status: SecondaryEmailStatusRecord; primaryCode: string; secondaryCode: string };

/** An address without its "+" suffix, to recognise aliases. */
const plain = (email: string) => email.toLowerCase().replace(/\+.*@/, '@');

/** Secondary e-mail addresses, which confirm withdrawals. A change must be confirmed from both addresses. */
export class SecondaryEmails {
  private readonly present = new Map<Account, string>();
  private readonly changes = new Map<Account, Change>();
  private readonly people: People;

  constructor(people: People) {
    this.people = people;
  }

  of({ main }: Account): string | null {
    return this.present.get(main) ?? null;
  }

  /** Null if no change is pending. */
  statusOf({ main }: Account): SecondaryEmailStatusRecord | null {
    return this.changes.get(main)?.status ?? null;
  }

  /** Requests a change; null removes the address. */
  begin({ main }: Account, email: string | null): void {
    // For a removal the second code goes to the address being removed. With no address present
    // there is nothing to remove, and the check below throws.
    const other = email ?? this.present.get(main);
    if (!other?.includes('@') || plain(other) === plain(main.email)) {
      throw new ExchangeError(-32602, 'Invalid params', { param: 'email', reason: 'not allowed' });
    }
    // Replaces a change still pending, whose codes then no longer match.
    this.changes.set(main, {
      status: { secondary_email: email, primary_email_confirmed: false, secondary_email_confirmed: false },
      primaryCode: this.people.send(main.email, 'confirm_secondary_email').code,
      secondaryCode: this.people.send(other, 'confirm_secondary_email').code,
    });
  }

  /**
   * Finds the account by the code alone. The first code leaves the change pending, and repeating
   * it alters nothing; after the second the change is deleted, so neither code works again.
   */
  confirm(code: unknown): void {
    for (const [account, { status, primaryCode, secondaryCode }] of this.changes) {
      if (code !== primaryCode && code !== secondaryCode) continue;
      if (code === primaryCode) status.primary_email_confirmed = true;
      else status.secondary_email_confirmed = true;
      if (!status.primary_email_confirmed || !status.secondary_email_confirmed) return;
      if (status.secondary_email) this.present.set(account, status.secondary_email);
      else this.present.delete(account);
      this.changes.delete(account);
      return;
    }
    throw new ExchangeError(13020, 'not_found');
  }
}
