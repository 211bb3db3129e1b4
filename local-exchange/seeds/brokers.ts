import type { BrokerClientLink } from '../../src/api-client/types/brokers.ts';
import { DEMO_LOGINS } from '../accounts/demoLogins.ts';
import type { Exchange } from '../Exchange.ts';

/** The clients of the demo broker. Not everybody has agreed yet. */
export function seedBrokers({ people }: Exchange): void {
  const link = (client_link_id: number, name: string, username: string, state = 'connected'): BrokerClientLink => ({
    client_link_id,
    name,
    state,
    user_id: people.findAccount(username).id,
    confirmations_required: client_link_id % 2 === 0,
  });
  for (const { email } of DEMO_LOGINS.filter(({ isBroker }) => isBroker)) {
    people.findAccount(email).clients = [
      {
        client_id: 1,
        client_name: 'Mara Lindqvist',
        company_name: 'Lindqvist Trading',
        links: [link(1, 'Main', 'srp_user'), link(2, 'Options desk', 'trader_options')],
      },
      {
        client_id: 2,
        client_name: 'Tomas Okafor',
        company_name: 'Okafor Capital',
        links: [link(3, 'Treasury', 'secure_user'), link(4, 'Savings', 'trader', 'pending')],
      },
      {
        client_id: 3,
        client_name: 'Ines Marek',
        company_name: '',
        links: [link(5, 'Main', 'trader_hedge', 'pending')],
      },
    ];
  }
}
