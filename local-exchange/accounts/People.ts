import { randomBytes } from 'node:crypto';
import type { Clock } from '../Clock.ts';
import type { Markets } from '../markets/Markets.ts';
import { Account } from './Account.ts';

const FIRST_ID = 1001;
const IDS_APART = 100;

/** What the exchange stores of a password that is checked by SRP. */
type SrpSecret = { salt: string; verifier: string };

/** A user with a login. */
export type Person = {
  /** Lower case. */
  email: string;
  /** The main account. */
  account: Account;
  /** Compared with the one sent at login. Users without it log in by SRP, with `secret`. */
  password?: string;
  secret?: () => SrpSecret;
  /** False until the e-mail address is confirmed. */
  isActivated: boolean;
};

type MailType = {
  title: string;
  /** What the link does: an action of the app, or an API method that the link itself calls. */
  action: string;
  refusal?: string;
};

/** Title and links of each kind of mail. */
const MAIL_TYPES = {
  activate_account: { title: 'Confirm your account', action: 'confirm_account' },
  reset_password: { title: 'Set a new password', action: 'reset_password_confirmation' },
  confirm_secondary_email: { title: 'Confirm the second address', action: 'public/set_secondary_email_confirm' },
  confirm_withdrawal: { title: 'Confirm your withdrawal', action: 'withdraw', refusal: 'withdraw_cancel' },
} satisfies Record<string, MailType>;

/** An e-mail that the exchange would send. Its links are paths on the exchange's host. */
export type Mail = {
  to: string;
  subject: keyof typeof MAIL_TYPES;
  title: string;
  code: string;
  link: string;
  /** Declines what the mail asks to confirm. */
  refusalLink?: string;
};

/** All users, their accounts and their mails. */
export class People {
  readonly accounts: Account[] = [];
  readonly mails: Mail[] = [];
  onMail: (mail: Mail) => void = () => {};
  private readonly people: Person[] = [];
  private readonly markets: Markets;
  private readonly clock: Clock;

  constructor(markets: Markets, clock: Clock) {
    this.markets = markets;
    this.clock = clock;
  }

  find(email: unknown): Person | undefined {
    return this.people.find((person) => person.email === String(email).toLowerCase());
  }

  isNameTaken(username: string): boolean {
    return this.accounts.some((account) => account.username === username);
  }

  /** Finds an account by user name, or a main account by e-mail address. */
  findAccount(name: string): Account {
    const found = this.accounts.find(({ username, email }) => username === name || email === name);
    if (!found) throw new Error(`No account ${name}`);
    return found;
  }

  /** Adds a user with a main account and subaccounts, all without money. */
  add(
    { email, username, subaccounts = [] }: { email: string; username: string; subaccounts?: string[] },
    login: Pick<Person, 'password' | 'secret' | 'isActivated'>,
  ): Person {
    const id = FIRST_ID + this.people.length * IDS_APART;
    const account = new Account(id, username, email, undefined, this.markets, this.clock.now());
    this.accounts.push(account);
    for (const name of subaccounts) this.addSubaccount(account, name);
    const person = { email: email.toLowerCase(), account, ...login };
    this.people.push(person);
    return person;
  }

  /** All accounts of the user who owns this one, the main account first. */
  accountsOf({ main }: Account): Account[] {
    return this.accounts.filter((one) => one.main === main);
  }

  /** Without a `username`, the subaccount is named after its main account. */
  addSubaccount(main: Account, username?: string): Account {
    // Ids of removed subaccounts are not reused
    main.subaccountsOpened += 1;
    const id = main.id + main.subaccountsOpened;
    const name = username ?? `${main.systemName}_${main.subaccountsOpened}`;
    const account = new Account(id, name, main.email, main, this.markets, this.clock.now());
    this.accounts.push(account);
    return account;
  }

  removeSubaccount(account: Account): void {
    this.accounts.splice(this.accounts.indexOf(account), 1);
  }

  send(to: string, subject: Mail['subject']): Mail {
    const code = randomBytes(12).toString('hex');
    const { title, action, refusal }: MailType = MAIL_TYPES[subject];
    const linkTo = (name: string) =>
      name.includes('/') ? `/api/v2/${name}?code=${code}` : `/?action=${name}&code=${code}`;
    const mail = {
      ...{ to, subject, title, code, link: linkTo(action) },
      ...(refusal !== undefined && { refusalLink: linkTo(refusal) }),
    };
    this.mails.push(mail);
    this.onMail(mail);
    return mail;
  }

  /** Finds and removes the mail with this code, so that the code works only once. */
  takeMail(subject: Mail['subject'], code: unknown): Mail | undefined {
    const mail = this.findMail(subject, code);
    if (mail) this.mails.splice(this.mails.indexOf(mail), 1);
    return mail;
  }

  findMail(subject: Mail['subject'], code: unknown): Mail | undefined {
    return this.mails.find((mail) => mail.subject === subject && mail.code === code);
  }
}
