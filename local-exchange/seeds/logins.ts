/*
 * Creates the demo users at start and brings each into a usable state: activated, verified and
 * served by a company. Second factors and play money follow where the login calls for them. The
 * steps for one user run in order, and newcomers leave the loop before any money is paid. Times
 * are derived from the exchange's clock or the account's creation, so the histories fit together.
 */
import { randomBytes } from 'node:crypto';
import { calcSaltAndVerifier, SRP_GROUP_2048 } from '../../src/api-client/auth/srp.ts';
import type { Account } from '../accounts/Account.ts';
import { DEMO_LOGINS, DEMO_PASSKEY, type DemoLogin } from '../accounts/demoLogins.ts';
import type { Person } from '../accounts/People.ts';
import { toPasskey } from '../accounts/passkeys.ts';
import type { Exchange } from '../Exchange.ts';

const HOUR = 3600 * 1000;
const MONEY = { BTC: 5, ETH: 50, USDC: 100000, USDT: 10000, SOL: 200 };
/**
 * What each subaccount gets; the larger sums above go to main accounts.
 */
const SUBACCOUNT_MONEY = { BTC: 1, USDC: 10000 };

/** Creates the demo users with their balances, second factors and trusted devices. */
export function seedLogins({ people, clock, verification, legal }: Exchange): void {
  for (const login of DEMO_LOGINS) {
    // A login has either a secret or a password: with `srp` the plain password isn't passed on.
    const proof = login.srp ? { secret: secretOf(login) } : { password: login.password };
    const { account: main } = people.add(login, { ...proof, isActivated: true });
    main.logAccess('success', clock.now() - 26 * HOUR);
    verification.setVerified(main, true);
    // The demo users are qualified investors, whom this company serves
    legal.serve(main, 'dubai', main.createdAt);
    if (login.tfaSecret) addSecondFactors(main, login.tfaSecret, clock.now());
    if (login.isNewcomer) {
      main.rfqIdentity = '';
      // Newcomers keep an empty portfolio. What is set above, such as verification and second
      // factors, applies to them too.
      continue;
    }
    // Comparing `main` picks this user's accounts out of those of all users created so far.
    for (const account of people.accounts.filter((one) => one.main === main)) {
      for (const [currency, amount] of Object.entries(account.isMain ? MONEY : SUBACCOUNT_MONEY)) {
        const info = { reason: 'Play money' };
        // Booked at the account's creation time, so the money comes before any later entry.
        account.portfolio.pay(currency, amount, { type: 'correction', timestamp: account.createdAt, info });
      }
    }
  }
}

/** Calculated at the first login, because it is slow. */
function secretOf({ email, password }: DemoLogin): NonNullable<Person['secret']> {
  let secret: ReturnType<NonNullable<Person['secret']>> | undefined;
  return () => {
    // Kept after the first call, since the salt is random: calculating again would give another
    // salt and verifier for the same password. Each login has its own closure and thus its own
    // secret.
    secret ??= calcSaltAndVerifier({ ...SRP_GROUP_2048, I: email, password }, randomBytes);
    return secret;
  };
}

function addSecondFactors(account: Account, totp: string, now: number) {
  const purposes = ['login', 'account', 'wallet'] as const;
  // Each key gets its own copy of the purposes, so changing those of one doesn't affect the other.
  account.keys.add('Authenticator', { totp }, account.createdAt, [...purposes]);
  account.keys.add('Passkey', toPasskey(DEMO_PASSKEY), account.createdAt + 1000, [...purposes]);
  for (const [device, os, browser] of [
    ['device-1', 'ANDROID', 'chrome'],
    ['device-2', 'macos', 'safari'],
  ] as const) {
    // Three days before the start, for both devices.
    const authorized_at = now - 72 * HOUR;
    const location = 'Amsterdam, Netherlands';
    account.trustedDevices.set(device, { os, browser, key_name: 'Authenticator', location, authorized_at });
  }
}
