/*
 * Draws a rounded chip with a timer icon beside a countdown to the given timestamp. It has no
 * state or clock of its own: the counting is left to `TimeCounter`, and the caller decides when to
 * show it.
 */
import { StyleSheet } from 'react-native';
import { HStack } from '../../design-system/layout/HStack';
import { Icon } from '../../design-system/press/Icon';
import { TimeCounter } from '../../design-system/status/TimeCounter';
import { theme } from '../../design-system/theme/theme';

/** The time until a quote expires. Hours are hidden, as quotes last for minutes. */
export const QuoteExpiryTimer = ({ expiryTimestamp }: { expiryTimestamp: number }) => (
  <HStack space={0.5} style={styles.chip}>
    <Icon name="timer" size={12} color={theme.color.lightGray[200]} />
    <TimeCounter expirationTimestamp={expiryTimestamp} variant="body4" hideHours />
  </HStack>
);

const styles = StyleSheet.create({
  chip: { paddingHorizontal: 4, borderRadius: 8, backgroundColor: theme.color.darkGray[20] },
});
