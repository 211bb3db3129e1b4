/*
 * Works out how a trade ended from the decisions of both sides and the state of the request, and
 * shows that as a badge. Without an outcome, or for a trade that no broker proposed, it shows
 * nothing.
 */
import { StyleSheet } from 'react-native';
import { Badge } from '../../design-system/status/Badge';
import { theme } from '../../design-system/theme/theme';
import { t } from '../../i18n/translate';
import type { BrokerTrade } from '../BrokerTrade';
import { isBlockTradeRequest } from './isBlockTradeRequest';

type Props = { trade: Pick<BrokerTrade, 'broker_code' | 'state' | 'counterparty_state' | 'request_state'> };

function getOutcome({ trade }: Props) {
  const { state, counterparty_state, request_state } = trade;
  const decisions = [state.value, counterparty_state?.value];
  // One rejection is enough, even if the other side approved.
  if (decisions.includes('rejected')) return 'rejected';
  // A missing counterparty state is undefined and not 'approved', so the user's approval alone
  // doesn't count as executed.
  if (decisions.every((decision) => decision === 'approved')) return 'executed';
  // Asked last, so the decisions outweigh it. Other request states give no outcome.
  return request_state === 'cancelled' || request_state === 'expired' ? request_state : undefined;
}

/** The outcome of a trade that a broker proposed. */
export function BrokerTradeStateBadge({ trade }: Props) {
  const outcome = isBlockTradeRequest(trade) && getOutcome({ trade });
  if (!outcome) return null;
  const isFilled = outcome === 'executed' || outcome === 'cancelled';
  return (
    <Badge
      label={t(`BrokerTradeStateBadge.${outcome}`)}
      variant={isFilled ? 'default' : 'transparent'}
      labelProps={isFilled ? { color: styles[outcome].borderColor } : undefined}
      style={styles[outcome]}
    />
  );
}

const { success, error, lightGray } = theme.color;

/**
 * The keys are the outcomes, so a new one needs a style here as well as a text.
 */
const styles = StyleSheet.create({
  executed: { borderColor: success[200], backgroundColor: success[20] },
  cancelled: { borderColor: error[200], backgroundColor: error[20] },
  rejected: { borderColor: error[200] },
  expired: { borderColor: lightGray[200] },
});
