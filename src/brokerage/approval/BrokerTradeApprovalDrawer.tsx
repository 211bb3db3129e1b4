import { useState } from 'react';
import { useAccountSwitch } from '../../accounts/useAccountSwitch';
import { useIsMounted } from '../../design-system/layout/useIsMounted';
import { BottomSheet } from '../../design-system/sheet/BottomSheet';
import { t } from '../../i18n/translate';
import type { Outcome } from '../../session/actions/Action';
import { useIsUnderWay } from '../../session/actions/ActionsContext';
import { useIsAppCovered } from '../../session/useIsAppCovered';
import { shouldCloseSheet } from '../../trading/orders/shouldCloseSheet';
import type { BrokerTrade } from '../BrokerTrade';
import { getDecisionKey } from '../pending/useBrokerTradeDecision';
import { BrokerTradeApprovalContent } from './BrokerTradeApprovalContent';
import { useSheetTurn } from './useSheetTurn';

type Props = {
  trade: BrokerTrade;
  isOpen: boolean;
  onDismiss: () => void;
  /** As returned by `usePendingBrokerTrades` */
  onConfirm: (trade: BrokerTrade) => Promise<Outcome<unknown>>;
  onReject: (trade: BrokerTrade) => Promise<Outcome<unknown>>;
};

/**
 * Where the user approves or rejects a broker's trade. Its `key` has to be the trade's `getBlockTradeIdentifier`: a
 * decision on one trade must not close the sheet of the next.
 */
export function BrokerTradeApprovalDrawer({ trade: proposed, isOpen, onDismiss, onConfirm, onReject }: Props) {
  // Later changes to the trade don't show: users decide on what they have read
  const [trade] = useState(proposed);
  const isDeciding = useIsUnderWay(getDecisionKey(trade));
  const { switchTo, isSwitching } = useAccountSwitch();
  const isBusy = isDeciding || isSwitching;

  // Only one trade at a time, even if it was opened from a list
  const hasTurn = useSheetTurn(isOpen);
  const isCovered = useIsAppCovered();

  const isMounted = useIsMounted();
  const end = async (outcome: Promise<Outcome<unknown>>) => {
    if ((await shouldCloseSheet(outcome)) && isMounted.current) onDismiss();
  };

  return (
    <BottomSheet
      isOpen={hasTurn && !isCovered}
      onDismiss={onDismiss}
      isBusy={isBusy}
      aria-label={t('BrokerTradeApprovalDrawer.title')}
      withContainer={false}
    >
      <BrokerTradeApprovalContent
        trade={trade}
        isBusy={isBusy}
        onDismiss={onDismiss}
        onConfirm={() => void end(onConfirm(trade))}
        onReject={() => void end(onReject(trade))}
        onLogIn={() => void switchTo(trade.user_id)}
      />
    </BottomSheet>
  );
}
