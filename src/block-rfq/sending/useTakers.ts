/*
 * Turns the store's subaccounts and broker clients into allocations without amounts, ready to be
 * added as shares. Accounts form a flat list, while clients are grouped by name with one row for
 * each connected link. The result is memoized and changes only with the data it is built from.
 */
import { useMemo } from 'react';
import type { BlockRfqTradeAllocation } from '../../model/block-rfq/tradeAllocations';
import { useAppSelector } from '../../store/hooks';
import {
  brokerProfileSelector,
  connectedBrokerClientsSelector,
  subaccountsSelector,
} from '../../store/selectors/userSelectors';

/** Who can be allocated a share: the user's accounts, and a broker's connected clients by name. */
export function useTakers(): { accounts: BlockRfqTradeAllocation[]; clients: Map<string, BlockRfqTradeAllocation[]> } {
  const subaccounts = useAppSelector(subaccountsSelector);
  const brokerClients = useAppSelector(connectedBrokerClientsSelector);
  const isBroker = useAppSelector((state) => !!brokerProfileSelector(state)?.state);
  return useMemo(() => {
    const clients = new Map<string, BlockRfqTradeAllocation[]>();
    // Users who aren't brokers get an empty map, whatever clients the store holds.
    for (const { client_id, client_name, company_name, links } of isBroker ? brokerClients : []) {
      const rows = links
        .filter(({ state }) => state === 'connected')
        .map(({ client_link_id, name, user_id, confirmations_required }) => ({
          client_info: { client_id, client_link_id, name },
          clientName: client_name,
          companyName: company_name,
          user_id,
          confirmationsRequired: confirmations_required,
        }));
      // Clients who share a name are merged: two rows and one row become a single entry of three.
      // A client without connected links still gets an entry, with no rows.
      clients.set(client_name, [...(clients.get(client_name) ?? []), ...rows]);
    }
    const accounts = subaccounts.map(({ id, username, type }) => ({
      user_id: id,
      accountName: username,
      isMainAccount: type === 'main',
    }));
    return { accounts, clients };
  }, [subaccounts, brokerClients, isBroker]);
}
