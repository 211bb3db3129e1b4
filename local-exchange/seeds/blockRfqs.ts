import { DEMO_LOGINS } from '../accounts/demoLogins.ts';
import { addPastRfqs } from '../block-rfq/addPastRfqs.ts';
import type { Exchange } from '../Exchange.ts';

/** Adds past RFQs to the trading demo users. They also fill the list of public block trades. */
export function seedBlockRfqs(exchange: Exchange): void {
  for (const { email } of DEMO_LOGINS.filter(({ trades }) => trades)) {
    addPastRfqs(exchange, exchange.people.findAccount(email), 24);
  }
}
