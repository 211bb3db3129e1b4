import { useCallback, useEffect, useMemo } from 'react';
import { exchangeNow } from '../../api-client/client/exchangeClock';
import { useZolvantClient } from '../../api-client/react/ZolvantClientContext';
import type { BrokerTradeRecord } from '../../api-client/types/brokers';
import { useConfig } from '../../config/ConfigContext';
import { useIsomorphicEffect } from '../../live/useIsomorphicEffect';
import { useLoaded } from '../../live/useLoaded';
import type { Outcome } from '../../session/actions/Action';
import type { LoadStatus } from '../../store/LoadStatus';
import { BLOCK_TRADE_VALIDITY_TIME, isBrokerTrade } from '../../store/user/blockTrades';
import { type BrokerTrade, getBlockTradeIdentifier } from '../BrokerTrade';
import { getTransformedBrokerTrade } from './getTransformedBrokerTrade';
import { type DecidedTrade, type Decision, useBrokerTradeDecision } from './useBrokerTradeDecision';

type PendingBrokerTrades = {
  /** Waiting for the user's decision. */
  pendingBrokerTrades: BrokerTrade[];
  /** Approved by the user, but not yet by the other side. */
  activeBrokerTrades: BrokerTrade[];
  /**
   * Never rejects. Failures are reported to the user, a success isn't. `shouldCloseSheet` tells whether to close the
   * trade's sheet.
   */
  confirmTrade: (trade: DecidedTrade) => Promise<Outcome<unknown>>;
  rejectTrade: (trade: DecidedTrade) => Promise<Outcome<unknown>>;
  status: LoadStatus;
};

const CHANNEL = 'block_trade_confirmations';
const NONE: BrokerTradeRecord[] = [];

const isSame = (a: DecidedTrade, b: DecidedTrade) => getBlockTradeIdentifier(a) === getBlockTradeIdentifier(b);

const getExpiry = ({ timestamp }: BrokerTradeRecord) => timestamp + BLOCK_TRADE_VALIDITY_TIME;

/** Replaces the record of the same side of a trade. A new record is put first if a decision is still missing. */
function applyReport(trades: BrokerTradeRecord[], report: BrokerTradeRecord): BrokerTradeRecord[] {
  if (trades.some((trade) => isSame(trade, report))) {
    return trades.map((trade) => (isSame(trade, report) ? report : trade));
  }
  const { state, counterparty_state } = report;
  const isWaiting = state.value === 'initial' || (state.value === 'approved' && counterparty_state?.value);
  return isWaiting ? [report, ...trades] : trades;
}

/** The trades that brokers have proposed to the user, until they expire, with functions to approve and reject them. */
export function usePendingBrokerTrades(): PendingBrokerTrades {
  const client = useZolvantClient();
  const { isBlockTradeApprovalEnabled } = useConfig().featureToggles;

  const { value, reload, change, status } = useLoaded(
    async ({ subscriptionManagers, getPendingBlockTrades }) => {
      // Subscribe first: a trade proposed between the answer and the first report would be missed
      await subscriptionManagers.settled(CHANNEL);
      return getPendingBlockTrades();
    },
    [],
    { failure: "The brokers' trades were not loaded", isPrivate: true },
  );
  const trades = value ?? NONE;

  useIsomorphicEffect(() => {
    if (!isBlockTradeApprovalEnabled) return;
    const onReport = ({ data }: { data: BrokerTradeRecord | null }) => {
      if (data) change((before = NONE) => applyReport(before, data));
    };
    const release = client.subscribe(CHANNEL, onReport, { suppressFirstCache: true, onResumed: () => void reload() });
    void reload();
    return release;
  }, [client, isBlockTradeApprovalEnabled, reload, change]);

  useEffect(() => {
    if (trades.length === 0) return;
    const restMs = Math.min(...trades.map(getExpiry)) - exchangeNow();
    const dropExpired = () => change((before = NONE) => before.filter((trade) => getExpiry(trade) > exchangeNow()));
    const timer = setTimeout(dropExpired, restMs);
    return () => clearTimeout(timer);
  }, [trades, change]);

  const onLoad = useCallback((answer: BrokerTradeRecord[]) => change(() => answer), [change]);
  const send = useBrokerTradeDecision(onLoad);
  const decide = useCallback(
    async (trade: DecidedTrade, decision: Decision) => {
      const outcome = await send(trade, decision);
      if (outcome.status === 'done') {
        const state = { value: decision };
        change((before) => before?.map((other) => (isSame(other, trade) ? { ...other, state } : other)));
      }
      return outcome;
    },
    [send, change],
  );

  return useMemo(() => {
    const waiting = trades
      .filter((trade) => isBrokerTrade(trade) && trade.request_state === 'pending')
      .map(getTransformedBrokerTrade);
    return {
      pendingBrokerTrades: waiting.filter(({ state }) => state.value === 'initial'),
      activeBrokerTrades: waiting.filter(({ state }) => state.value === 'approved'),
      confirmTrade: (trade) => decide(trade, 'approved'),
      rejectTrade: (trade) => decide(trade, 'rejected'),
      status: isBlockTradeApprovalEnabled ? status : 'loaded',
    };
  }, [trades, decide, status, isBlockTradeApprovalEnabled]);
}
