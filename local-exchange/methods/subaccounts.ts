/*
 * Answers the calls that list, create, remove and rename the accounts of one user, and turns each
 * account into the record that clients receive. The three changing calls first check that the
 * caller is the main account, then look up their subject among the caller's own accounts, so an id
 * of another user is refused like an unknown one. Refusals are thrown as `ExchangeError` before
 * anything is changed.
 */
import type { SubaccountRecord } from '../../src/api-client/types/account.ts';
import { type Account, PRODUCTS } from '../accounts/Account.ts';
import type { Exchange } from '../Exchange.ts';
import { ExchangeError } from '../ExchangeError.ts';
import type { MethodTable } from './MethodTable.ts';

const MAX_SUBACCOUNTS = 20;

/**
 * The portfolio is left out unless asked for, and its summaries are then not calculated either.
 * Its keys are lower case, so BTC is found under `btc`, while the `currency` inside the entry
 * keeps its case.
 */
function recordOf(account: Account, withPortfolio = false): SubaccountRecord {
  const portfolio = () =>
    account.portfolio.summaries().map(({ currency, equity, available_funds, balance }) => {
      return [currency.toLowerCase(), { currency, equity, available_funds, balance }];
    });
  return {
    id: account.id,
    username: account.username,
    email: account.email,
    type: account.isMain ? 'main' : 'subaccount',
    ...(withPortfolio && { portfolio: Object.fromEntries(portfolio()) }),
    trading_products_details: PRODUCTS.map((product) => ({ product, enabled: account.products.has(product) })),
    proof_id: `proof-${account.id}`,
    proof_id_signature: `signature-${account.id}`,
  };
}

function requireMain({ isMain }: Account): void {
  if (!isMain) throw new ExchangeError(13021, 'forbidden', { reason: 'required scope mainaccount' });
}

/** A user's accounts. Only the main account can create, rename and remove subaccounts. */
export function subaccountMethods({ people, sessions }: Exchange): MethodTable {
  return {
    'private/get_subaccounts': ({ with_portfolio }: { with_portfolio?: boolean }, { account }): SubaccountRecord[] =>
      people.accountsOf(account).map((one) => recordOf(one, with_portfolio)),

    'private/create_subaccount': (_, { account }): SubaccountRecord => {
      requireMain(account);
      // The list holds the main account as well, hence `>`: main plus 19 subaccounts makes 20 and
      // one more is allowed, main plus 20 makes 21 and is refused.
      if (people.accountsOf(account).length > MAX_SUBACCOUNTS) {
        throw new ExchangeError(12001, 'too_many_subaccounts');
      }
      return recordOf(people.addSubaccount(account));
    },

    'private/remove_subaccount': ({ subaccount_id }: { subaccount_id: number }, { account }) => {
      requireMain(account);
      // The main account is excluded here, so its id gets the same error as an unknown or removed
      // one.
      const subject = people.accountsOf(account).find(({ id, isMain }) => id === subaccount_id && !isMain);
      if (!subject) throw new ExchangeError(12007, 'subaccount_not_removable', { reason: 'already_removed' });
      // Negative equity blocks the removal too, since the test is for anything but zero.
      if (subject.portfolio.summaries().some(({ equity }) => equity !== 0)) {
        throw new ExchangeError(12007, 'subaccount_not_removable', { reason: 'has not zero equity' });
      }
      people.removeSubaccount(subject);
      sessions.end(subject, 'all', 'session_drop');
      return 'ok';
    },

    'private/change_subaccount_name': ({ sid, name }: { sid: number; name: string }, { account }) => {
      requireMain(account);
      const subject = people.accountsOf(account).find(({ id }) => id === sid);
      if (!subject) throw new ExchangeError(13009, 'unauthorized');
      // Names are compared across the accounts of all users and with their case. The subject is
      // left out, so sending its present name again succeeds.
      const isTaken = people.accounts.some((one) => one !== subject && one.username === name);
      // The first failing check decides: `a b` is reported as too short, `ab cd` with its five
      // characters as wrongly formatted.
      const msg = isTaken ? 'already_taken' : name.length < 5 ? 'too_short' : /^\w+$/.test(name) ? '' : 'wrong_format';
      if (msg) throw new ExchangeError(12002, 'invalid_username', { msg });
      subject.username = name;
      return 'ok';
    },
  };
}
