import { randomBytes } from 'node:crypto';
import type {
  SecurityKeyAssignment,
  SecurityKeyAuthorization,
  SecurityKeyRequirement,
} from '../../src/api-client/types/security.ts';
import type { Clock } from '../Clock.ts';
import { ExchangeError } from '../ExchangeError.ts';
import type { Account } from './Account.ts';
import { RP_ID } from './passkeys.ts';

const LIFETIME_MS = 5 * 60 * 1000;

/** Methods that need a second factor, with the purpose that the key must be assigned to. */
const GUARDED_METHODS: Record<string, SecurityKeyAssignment> = {
  'private/withdraw': 'wallet',
  'private/add_to_address_book': 'wallet',
  'private/update_in_address_book': 'wallet',
  'private/remove_from_address_book': 'wallet',
  'private/set_withdrawal_delay': 'wallet',
  'private/submit_transfer_to_user': 'wallet',
  'private/set_secondary_email': 'account',
  'private/remove_secondary_email': 'account',
  'private/remove_subaccount': 'account',
  'private/activate_security_key': 'account',
  'private/deactivate_security_key': 'account',
};

const refused = (reason: string) => new ExchangeError(13668, 'security_key_authorization_error', { reason });

/** Requests a second factor before a sensitive method runs, and checks the answer. */
export class SecondFactor {
  private readonly clock: Clock;
  private readonly challenges = new Map<string, { account: Account; expiresAt: number }>();
  /** Accounts whose next correct confirmation is answered with a second request for a factor. */
  readonly askingTwice = new Set<Account>();

  constructor(clock: Clock) {
    this.clock = clock;
  }

  /** The purpose that a key needs to confirm a method; undefined if the method needs no second factor. */
  purposeOf(method: string): SecurityKeyAssignment | undefined {
    return GUARDED_METHODS[method];
  }

  /** Returns a request for a second factor, or undefined if the method may run. Throws if the answer is wrong. */
  demand(
    { main }: Account,
    purpose: SecurityKeyAssignment,
    { challenge, authorization_data }: Partial<SecurityKeyAuthorization>,
  ): SecurityKeyRequirement | undefined {
    const security_keys = main.keys.keysFor(purpose);
    if (security_keys.length === 0) return undefined;
    if (challenge !== undefined) {
      const now = this.clock.now();
      const issued = this.challenges.get(challenge);
      this.challenges.delete(challenge);
      if (issued?.account !== main || issued.expiresAt < now) throw refused('invalid_challenge');
      if (!main.keys.isConfirmed(purpose, challenge, authorization_data, now))
        throw refused('invalid_authorization_data');
      if (!this.askingTwice.delete(main)) return undefined;
    }
    const next = randomBytes(32).toString('base64');
    this.challenges.set(next, { account: main, expiresAt: this.clock.now() + LIFETIME_MS });
    return { security_key_authorization_required: true, challenge: next, rp_id: RP_ID, security_keys };
  }
}
