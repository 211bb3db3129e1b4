/*
 * Keeps one delay per main account, shared by its subaccounts. `set` stores a reduction together
 * with the time it takes effect, and `of` resolves it on reading, so no timer is needed.
 */
import type { WithdrawalDelayRecord } from '../../src/api-client/types/wallet.ts';
import type { Account } from '../accounts/Account.ts';
import type { Clock } from '../Clock.ts';
import type { Publish } from '../Connections.ts';
import { ExchangeError } from '../ExchangeError.ts';

const HOUR = 3600 * 1000;
const DAY = 24 * HOUR;
const MAX_DAYS = 60;

/** Waiting time of new addresses in days. A reduction takes effect only after the current delay. */
export class WithdrawalDelays {
  private readonly delays = new Map<Account, WithdrawalDelayRecord>();
  private readonly clock: Clock;
  private readonly publish: Publish;

  constructor(clock: Clock, publish: Publish) {
    this.clock = clock;
    this.publish = publish;
  }

  of({ main }: Account): WithdrawalDelayRecord {
    const delay = this.delays.get(main) ?? { value: 0 };
    const { to, after = 0 } = delay;
    return to !== undefined && after <= this.clock.now() ? { value: to } : delay;
  }

  set(account: Account, delay: number): 'ok' | WithdrawalDelayRecord {
    if (!Number.isInteger(delay) || delay < 0 || delay > MAX_DAYS) {
      throw new ExchangeError(-32602, 'Invalid params', { param: 'delay', reason: 'out of range' });
    }
    const { value } = this.of(account);
    // Going from 7 days to 2 keeps 7 and makes 2 valid 7 days from now; an increase applies at
    // once. A new call replaces a waiting reduction, so setting 7 again cancels it.
    const next = delay < value ? { value, to: delay, after: this.clock.now() + value * DAY } : { value: delay };
    this.delays.set(account.main, next);
    this.publish('wallet.withdrawal_delay', next, account.main);
    return 'to' in next ? next : 'ok';
  }

  waitMs(account: Account): number {
    // A delay of 0 days still means a wait of 2 hours.
    return this.of(account).value * DAY || 2 * HOUR;
  }
}
