/*
 * Draws a broker's history as rows of a local time and a coloured chip for the state, inside the
 * frame that the broker cards use. Rows keep the order of the group, which comes sorted already.
 */
import { StyleSheet } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { Icon, type IconName } from '../../design-system/press/Icon';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';
import { useLocalFormat } from '../../platform/dates/useLocalFormat';
import { BrokerFrame } from './BrokerFrame';
import type { BrokerHistoryGroup } from './getGroupedBrokerHistory';

type Look = { color: string; icon: IconName };

const { error, success, lightGray } = theme.color;

const ENDED: Look = { color: error[200], icon: 'close' };
/**
 * For a state that has no entry below, so that an unknown one still gets a chip.
 */
const OTHER: Look = { color: lightGray[200], icon: 'informationCircle' };

/**
 * `Partial` makes a lookup possibly undefined for the type checker, which keeps the fallback in
 * `StateChip` necessary.
 */
const LOOKS: Partial<Record<string, Look>> = {
  rejected: ENDED,
  disconnected: ENDED,
  connected: { color: success[200], icon: 'checkmark' },
  pending: { color: lightGray[60], icon: 'refresh' },
  created: { color: lightGray[200], icon: 'plus' },
};

/** The history of the user's link to one broker. */
export function BrokerHistoryCard({ group }: { group: BrokerHistoryGroup }) {
  const formatLocal = useLocalFormat();
  // The key joins time and state, so that two records of the same moment are told apart by their
  // states.
  return (
    <BrokerFrame
      name={group.broker_name}
      description={group.description}
      testID={`broker-history-${group.broker_name}`}
    >
      {group.historyItems.map(({ timestamp, state }) => (
        <HStack key={`${timestamp} ${state}`} space={1} justifyContent="space-between">
          <Typography variant="body3">{formatLocal(timestamp, 'DD MMM YYYY, HH:mm:ss')}</Typography>
          <StateChip state={state} />
        </HStack>
      ))}
    </BrokerFrame>
  );
}

/**
 * The look is found by the state exactly as it came; only the text changes its case, so
 * 'connected' reads 'Connected'.
 */
function StateChip({ state }: { state: string }) {
  const { color, icon } = LOOKS[state] ?? OTHER;
  return (
    <HStack space={0.5} style={[styles.chip, { borderColor: color }]}>
      <Icon name={icon} size={12} color={color} />
      <Typography variant="body4" color={color}>
        {`${state.slice(0, 1).toUpperCase()}${state.slice(1).toLowerCase()}`}
      </Typography>
    </HStack>
  );
}

const styles = StyleSheet.create({
  chip: { borderWidth: 1, borderRadius: 8, paddingVertical: 2, paddingHorizontal: 6 },
});
