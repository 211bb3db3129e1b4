/*
 * A small warning label for the test network, by default in a glass pill.
 */
import { StyleSheet } from 'react-native';
import { Glass } from '../glass/Glass';
import { HStack } from '../layout/HStack';
import { Icon } from '../press/Icon';
import { Typography } from '../text/Typography';
import { theme } from '../theme/theme';

const color = theme.color.attention[200];

export function TestnetBadge({ withoutGlassContainer }: { withoutGlassContainer?: boolean }) {
  const badge = (
    <HStack space={0.5}>
      <Icon name="warning" size={12} color={color} />
      <Typography variant="body4Bold" color={color}>
        Testnet
      </Typography>
    </HStack>
  );
  // For places that already have a background of their own.
  if (withoutGlassContainer) return badge;
  return (
    <Glass style={styles.pill} plainStyle={styles.plain}>
      {badge}
    </Glass>
  );
}

/**
 * `plain` only applies on devices without the glass effect, where it changes the border colour of
 * `Glass` and keeps its background.
 */
const styles = StyleSheet.create({
  pill: { borderRadius: 100, paddingHorizontal: 10, paddingVertical: 4 },
  plain: { borderColor: theme.color.darkGray[40], opacity: 0.9 },
});
