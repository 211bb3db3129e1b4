import { randomBytes } from 'node:crypto';
import { calcSaltAndVerifier, SRP_GROUP_2048 } from '../../src/api-client/auth/srp.ts';
import type { Clock, MarketView } from '../exchange.ts';
import { type Account, openAccounts } from './Account.ts';
import { DEMO_LOGINS, type DemoLogin } from './demoLogins.ts';

const FIRST_ID = 1001;
const IDS_APART = 100;

/** What a password is proved by when it isn't sent itself. */
type SrpSecret = { salt: string; verifier: string };

/** Somebody who can log in. */
export type Person = {
  /** In lower case. */
  email: string;
  /** The main account. */
  account: Account;
  /** Sent as it is at a login. Without it there is a proof. */
  password?: string;
  secret?: () => SrpSecret;
  /** False until the address is confirmed. */
  isActivated: boolean;
};

/** A message that the exchange would send; `link` is a path of the app. */
export type Mail = { to: string; subject: 'reset_password' | 'activate_account'; code: string; link: string };

const LINK_ACTIONS = { reset_password: 'reset_password_confirmation', activate_account: 'confirm_account' };

function secretOf({ email, password }: DemoLogin): () => SrpSecret {
  let secret: SrpSecret | undefined;
  return () => {
    secret ??= calcSaltAndVerifier({ ...SRP_GROUP_2048, I: email, password }, randomBytes);
    return secret;
  };
}

/** All users, with the accounts that they own. */
export class People {
  readonly accounts: Account[] = [];
  readonly mails: Mail[] = [];
  private readonly people: Person[] = [];
  private readonly markets: MarketView;
  private readonly clock: Clock;

  constructor(markets: MarketView, clock: Clock) {
    this.markets = markets;
    this.clock = clock;
    for (const login of DEMO_LOGINS) {
      const proof = login.srp ? { secret: secretOf(login) } : { password: login.password };
      this.add(login, { ...proof, isActivated: true });
    }
  }

  find(email: unknown): Person | undefined {
    return this.people.find((person) => person.email === String(email).toLowerCase());
  }

  isNameTaken(username: string): boolean {
    return this.accounts.some((account) => account.username === username);
  }

  add(owner: Omit<DemoLogin, 'password'>, login: Pick<Person, 'password' | 'secret' | 'isActivated'>): Person {
    const id = FIRST_ID + this.people.length * IDS_APART;
    const accounts = openAccounts(owner, id, this.markets, this.clock.now());
    const person = { email: owner.email.toLowerCase(), account: accounts[0], ...login };
    this.accounts.push(...accounts);
    this.people.push(person);
    return person;
  }

  send(to: string, subject: Mail['subject']): Mail {
    const code = randomBytes(12).toString('hex');
    const mail = { to, subject, code, link: `/?action=${LINK_ACTIONS[subject]}&code=${code}` };
    this.mails.push(mail);
    return mail;
  }

  /** The mail that a code comes from. It works once. */
  takeMail(subject: Mail['subject'], code: unknown): Mail | undefined {
    const mail = this.findMail(subject, code);
    if (mail) this.mails.splice(this.mails.indexOf(mail), 1);
    return mail;
  }

  findMail(subject: Mail['subject'], code: unknown): Mail | undefined {
    return this.mails.find((mail) => mail.subject === subject && mail.code === code);
  }
}
