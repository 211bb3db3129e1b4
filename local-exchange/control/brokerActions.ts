import type { BlockTradeDecision } from '../../src/api-client/methods/blockTrades.ts';
import type { BrokerTradeLeg, BrokerTradeRecord, LinkedBrokerRecord } from '../../src/api-client/types/brokers.ts';
import { addBrokerTradeHistory, EXTERNAL_CLIENTS } from '../brokerage/addBrokerTradeHistory.ts';
import { logBrokerLink } from '../brokerage/logBrokerLink.ts';
import { recordOf } from '../brokerage/ProposedTrade.ts';
import { tradedStructures } from '../brokerage/tradedStructures.ts';
import type { Exchange } from '../Exchange.ts';
import type { AccountParam } from './AccountParam.ts';

/** Actions of brokers and their other clients. */
export function brokerActions(exchange: Exchange) {
  const { people, brokerTrades, markets, clock } = exchange;

  return {
    /** Links a broker to the user, by default as a request. The app reads it when the home screen gets the focus. */
    inviteByBroker({
      account,
      code = 'BROKER1',
      name = 'Harbour Brokers',
      state = 'pending',
      ...settings
    }: AccountParam & Partial<Omit<LinkedBrokerRecord, 'broker_code'>> & { code?: string }): LinkedBrokerRecord {
      const { main } = people.findAccount(account);
      const link: LinkedBrokerRecord = {
        broker_code: code,
        name,
        description: 'Block trades in options and futures',
        logo_url: '',
        state,
        confirmations_required: true,
        confirmations_shared: false,
        ...settings,
      };
      main.brokers.set(code, link);
      logBrokerLink(main, link, clock.now());
      return link;
    },
    /** The user's first connected broker proposes a trade, with the user as maker or taker. */
    proposeBrokerTrade({
      account,
      role = 'maker',
      counterparty,
      ageMs,
      legs,
    }: AccountParam & {
      role?: BrokerTradeRecord['role'];
      /** Account on the other side; by default, a client outside this exchange. */
      counterparty?: string;
      ageMs?: number;
      legs?: BrokerTradeLeg[];
    }): BrokerTradeRecord {
      const owner = people.findAccount(account);
      const broker = [...owner.main.brokers.values()].find(({ state }) => state === 'connected');
      if (!broker) throw new Error(`No broker trades for ${account}`);
      const own = { account: owner, name: owner.username, state: 'initial' } as const;
      const other = {
        name: counterparty ?? EXTERNAL_CLIENTS[0] ?? '',
        state: 'initial',
        ...(counterparty && { account: people.findAccount(counterparty) }),
      } as const;
      const [maker, taker] = role === 'maker' ? [own, other] : [other, own];
      const structure = legs ? { trades: legs } : (tradedStructures(markets)[0] ?? { trades: [] });
      const trade = { ...structure, broker_code: broker.broker_code, maker: { ...maker }, taker: { ...taker } };
      return recordOf(brokerTrades.propose(trade, ageMs), role);
    },
    /** Approves or rejects the trade for the other side than `role`. */
    answerBrokerTrade({
      role,
      timestamp,
      nonce,
      decision,
    }: BlockTradeDecision & { decision: 'approved' | 'rejected' }) {
      brokerTrades.decide({ role: role === 'maker' ? 'taker' : 'maker', timestamp, nonce }, decision);
    },
    /** The broker withdraws the trade. */
    cancelBrokerTrade({ timestamp, nonce }: Pick<BlockTradeDecision, 'timestamp' | 'nonce'>): void {
      brokerTrades.cancel({ timestamp, nonce });
    },
    /** Adds `count` past block trades; without a `broker_code`, the user made them directly. */
    addBrokerTradeHistory({ account, ...past }: AccountParam & Parameters<typeof addBrokerTradeHistory>[2]): void {
      addBrokerTradeHistory(exchange, people.findAccount(account), past);
    },
  };
}
