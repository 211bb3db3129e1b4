import { memo, useEffect, useMemo, useState } from 'react';
import { exchangeNow } from '../../api-client/client/exchangeClock.ts';
import { useAppSelector } from '../../store/hooks';
import { userIdSelector } from '../../store/selectors/userSelectors';
import { BLOCK_TRADE_VALIDITY_TIME } from '../../store/user/blockTrades';
import { type BrokerTrade, getBlockTradeIdentifier } from '../BrokerTrade';
import { usePendingBrokerTrades } from '../pending/usePendingBrokerTrades';
import { BrokerTradeApprovalDrawer } from './BrokerTradeApprovalDrawer';
import { closeOffer, NO_OFFERS, offerTrades } from './offers';
import { useBrokerTradeNotifications } from './useBrokerTradeNotifications';

/** Brings up each new trade that a broker proposes, wherever the user is, and says what the other side decides. */
export const BrokerTradeApproval = memo(function BrokerTradeApproval() {
  // Another user starts afresh
  return <Approval key={useAppSelector(userIdSelector)} />;
});

const isOpenToDecide = ({ timestamp, state, counterparty_state }: BrokerTrade) =>
  exchangeNow() - timestamp < BLOCK_TRADE_VALIDITY_TIME &&
  state.value === 'initial' &&
  counterparty_state?.value !== 'rejected';

function Approval() {
  const { pendingBrokerTrades, confirmTrade, rejectTrade } = usePendingBrokerTrades();
  useBrokerTradeNotifications(pendingBrokerTrades);

  const candidates = useMemo(() => pendingBrokerTrades.filter(isOpenToDecide), [pendingBrokerTrades]);
  const [offers, setOffers] = useState(NO_OFFERS);
  const hasClosed = offers.count === 0;
  // biome-ignore lint/correctness/useExhaustiveDependencies: a trade may have come while a sheet was closing
  useEffect(() => setOffers((before) => offerTrades(before, candidates)), [candidates, hasClosed]);

  const [trade] = offers.queue;
  if (!trade) return null;
  return (
    <BrokerTradeApprovalDrawer
      key={getBlockTradeIdentifier(trade)}
      trade={trade}
      isOpen
      onDismiss={() => setOffers((before) => closeOffer(before, trade))}
      onConfirm={confirmTrade}
      onReject={rejectTrade}
    />
  );
}
