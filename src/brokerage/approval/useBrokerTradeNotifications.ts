/*
 * Compares each new list of trades with the one before and turns decisions made in between into
 * toasts. Two refs carry the state from one run of the effect to the next: the last list seen, and
 * the news not shown yet.
 */
import { useEffect, useRef } from 'react';
import type { MessageId } from '../../i18n/messages/en/index';
import { t } from '../../i18n/translate';
import { useLocalAuthState } from '../../session/LocalAuthStateContext';
import type { ToastData } from '../../store/toasts/ToastData';
import { useToast } from '../../store/toasts/useToast';
import { type BrokerTrade, getBlockTradeIdentifier } from '../BrokerTrade';

type News = { variant: ToastData['variant']; text: MessageId };

const OWN: Record<string, News> = {
  approved: { variant: 'success', text: 'BrokerTradeApproval.approved' },
  rejected: { variant: 'error', text: 'BrokerTradeApproval.rejected' },
};
const OF_COUNTERPARTY: Record<string, News> = {
  approved: { variant: 'success', text: 'BrokerTradeApproval.approvedByCounterparty' },
  rejected: { variant: 'error', text: 'BrokerTradeApproval.rejectedByCounterparty' },
};

function getNews(trade: BrokerTrade, before: BrokerTrade | undefined): News | undefined {
  // A trade that has just appeared makes no news, whatever its state.
  if (!before) return undefined;
  const own = trade.state.value;
  // The user's own decision goes first: if both sides changed in one update, only this one is
  // told.
  if (own !== 'initial' && own !== before.state.value) return OWN[own];
  // A missing state counts as 'initial', which has no entry in the table and so gives no news.
  const theirs = trade.counterparty_state?.value ?? 'initial';
  return theirs === before.counterparty_state?.value ? undefined : OF_COUNTERPARTY[theirs];
}

/** Shows a toast when either side has decided on one of these trades. On a locked phone, it waits for the unlock. */
export function useBrokerTradeNotifications(trades: readonly BrokerTrade[]): void {
  const { showToast } = useToast();
  const { isLocked } = useLocalAuthState();
  const last = useRef(trades);
  const waiting = useRef<News[]>([]);

  useEffect(() => {
    const before = new Map(last.current.map((trade) => [getBlockTradeIdentifier(trade), trade]));
    // Replaced even while locked, so the run that follows the unlock doesn't find the same change
    // twice.
    last.current = trades;
    waiting.current.push(
      ...trades.flatMap((trade) => getNews(trade, before.get(getBlockTradeIdentifier(trade))) ?? []),
    );
    // Leaves the news in the ref; the unlock changes `isLocked`, which runs the effect again.
    if (isLocked) return;
    for (const { variant, text } of waiting.current) showToast({ variant, bottomText: t(text) });
    waiting.current = [];
  }, [trades, isLocked, showToast]);
}
