import { memo, useEffect, useMemo, useState } from 'react';
import { exchangeNow } from '../../api-client/client/exchangeClock';
import { useAppSelector } from '../../store/hooks';
import { userIdSelector } from '../../store/selectors/userSelectors';
import { BLOCK_TRADE_VALIDITY_TIME } from '../../store/user/blockTrades';
import { type BrokerTrade, getBlockTradeIdentifier } from '../BrokerTrade';
import { usePendingBrokerTrades } from '../pending/usePendingBrokerTrades';
import { closeApproval, NO_APPROVALS, queueNewTrade } from './approvalQueue';
import { BrokerTradeApprovalDrawer } from './BrokerTradeApprovalDrawer';
import { useBrokerTradeNotifications } from './useBrokerTradeNotifications';

/** Opens a sheet for each new trade that a broker proposes, on any screen, and shows toasts for decisions on it. */
export const BrokerTradeApproval = memo(function BrokerTradeApproval() {
  // Another user starts with an empty queue
  return <Approval key={useAppSelector(userIdSelector)} />;
});

const canBeDecided = ({ timestamp, state, counterparty_state }: BrokerTrade) =>
  exchangeNow() - timestamp < BLOCK_TRADE_VALIDITY_TIME &&
  state.value === 'initial' &&
  counterparty_state?.value !== 'rejected';

function Approval() {
  const { pendingBrokerTrades, confirmTrade, rejectTrade } = usePendingBrokerTrades();
  useBrokerTradeNotifications(pendingBrokerTrades);

  const candidates = useMemo(() => pendingBrokerTrades.filter(canBeDecided), [pendingBrokerTrades]);
  const [approvals, setApprovals] = useState(NO_APPROVALS);
  const hasClosed = approvals.count === 0;
  // biome-ignore lint/correctness/useExhaustiveDependencies: a trade may have come while a sheet was closing
  useEffect(() => setApprovals((before) => queueNewTrade(before, candidates)), [candidates, hasClosed]);

  const [trade] = approvals.queue;
  if (!trade) return null;
  return (
    <BrokerTradeApprovalDrawer
      key={getBlockTradeIdentifier(trade)}
      trade={trade}
      isOpen
      onDismiss={() => setApprovals((before) => closeApproval(before, trade))}
      onConfirm={confirmTrade}
      onReject={rejectTrade}
    />
  );
}
