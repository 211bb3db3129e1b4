/*
 * Signs people up and resets passwords, in steps that are linked by codes. `public/register`
 * checks the details and gives out a code, `public/final_register` adds the person with an SRP
 * secret and mails an activation code, and `public/activate_account` unlocks the login. Signing up
 * through a provider takes a single call. A reset starts with a mail, whose code can be validated
 * first and is then sent along with the new secret.
 */
import { randomBytes } from 'node:crypto';
import { SRP_GROUP_2048 } from '../../src/api-client/auth/srp.ts';
import type { Exchange } from '../Exchange.ts';
import { ExchangeError } from '../ExchangeError.ts';
import type { MethodTable } from './MethodTable.ts';

const MAX_EMAIL_LENGTH = 100;
const FORBIDDEN_COUNTRIES = ['KP', 'US'];
const FORBIDDEN_WORD = /admin|zolvant/i;

type Registration = { username: string; email: string; country: string };

const invalid = (param: string, reason: string) => new ExchangeError(-32602, 'Invalid params', { param, reason });

/**
 * Takes `unknown` because requests aren't bound to the declared types: a missing address has to
 * fail here. The pattern asks for an @ with a dot somewhere after it, and no spaces.
 */
function checkAddress(email: unknown): void {
  if (typeof email !== 'string' || !/^\S+@\S+\.\S+$/.test(email)) throw invalid('email', 'invalid format');
  if (email.length > MAX_EMAIL_LENGTH) throw invalid('email', 'too long');
}

/** Sign-up and password reset. The mails end up in `people.mails`. */
export function registrationMethods(exchange: Exchange): MethodTable {
  const { people, sessions, secondFactor, providerCodes, oauthAccounts } = exchange;
  // Sign-ups that wait for their second step, by code. These people aren't in `people` yet, so an
  // abandoned sign-up doesn't block its name or address.
  const begun = new Map<string, Registration>();

  const check = ({ username, email, country }: Registration): void => {
    checkAddress(email);
    if (people.find(email)) throw invalid('email', 'already_taken');
    // Unlike problems with the address, which throw at once, these are collected so that the
    // client can show them together. A username can be listed twice, as forbidden and as taken.
    const errors: [string, string][] = [];
    if (FORBIDDEN_COUNTRIES.includes(country)) errors.push(['country', 'not_allowed']);
    if (FORBIDDEN_WORD.test(username)) errors.push(['username', 'forbidden']);
    if (people.isNameTaken(username)) errors.push(['username', 'already_taken']);
    if (errors.length > 0) throw new ExchangeError(11049, 'bad_arguments', { errors });
  };

  return {
    'public/register': ({ username, email, country }: Registration) => {
      check({ username, email, country });
      const code = randomBytes(12).toString('hex');
      begun.set(code, { username, email, country });
      // The client needs the group and the identity `I` to compute its verifier, so that the
      // password itself is never sent.
      return { code, ...SRP_GROUP_2048, I: email.toLowerCase() };
    },
    'public/final_register': ({ s, V, code }: { s: string; V: string; code: string }) => {
      const registration = begun.get(code);
      if (!registration || !s || !V) throw invalid('code', 'invalid code');
      // Checked again, because someone else may have taken the name or address since the first
      // step. The code is deleted only after this.
      check(registration);
      begun.delete(code);
      const secret = () => ({ salt: s, verifier: V });
      // `authenticate` refuses people who aren't activated, so the login stays closed until the
      // code from the mail arrives.
      people.add(registration, { secret, isActivated: false });
      people.send(registration.email, 'activate_account');
      return 'ok';
    },
    'public/activate_account': ({ code }) => {
      const person = people.find(people.takeMail('activate_account', code)?.to);
      if (!person) throw invalid('code', 'invalid code');
      person.isActivated = true;
      return 'ok';
    },
    'public/register_via_oauth': ({ authorization_code, ...registration }, { connection }) => {
      const email = providerCodes.take(authorization_code);
      if (!email) throw invalid('authorization_code', 'expired');
      // The address from the provider replaces any that the request contains. That is why the
      // person is activated at once, without a mail.
      check({ ...registration, email });
      const { account } = people.add({ ...registration, email }, { isActivated: true });
      // Lets the same connection set up a first security key before it has a token.
      oauthAccounts.set(connection, account);
      return 'ok';
    },

    'public/ask_for_password_reset': ({ email }) => {
      checkAddress(email);
      // The answer doesn't reveal whether the address has an account
      if (people.find(email)) people.send(email, 'reset_password');
      return 'ok';
    },
    'public/reset_password_code_validation': ({ code }) => {
      const person = people.find(people.findMail('reset_password', code)?.to);
      if (!person) throw invalid('code', 'invalid code');
      return { valid: true, ...SRP_GROUP_2048, I: person.email };
    },
    'public/reset_password': ({ s, V, code, ...authorization }) => {
      // Only looked up for now: if a second factor is demanded, the client repeats the request
      // with the same code.
      const person = people.find(people.findMail('reset_password', code)?.to);
      if (!person || !s || !V) throw invalid('code', 'invalid code');
      const demand = secondFactor.demand(person.account, 'account', authorization);
      if (demand) return demand;
      people.takeMail('reset_password', code);
      // Both ways to log in are replaced together, so the old password stops working along with
      // the old secret.
      person.password = undefined;
      person.secret = () => ({ salt: s, verifier: V });
      // Ends the sessions that were started with the old password, too.
      sessions.end(person.account, 'all', 'session_drop');
      return 'ok';
    },
  };
}
