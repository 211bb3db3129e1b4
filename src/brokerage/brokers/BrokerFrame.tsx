/*
 * Lays out the card that the broker's settings and the broker's history share: icon, name and logo
 * in a row, the description, a divider, then whatever the caller puts inside.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { HorizontalDivider } from '../../design-system/layout/HorizontalDivider';
import { HStack } from '../../design-system/layout/HStack';
import { VStack } from '../../design-system/layout/VStack';
import { Icon } from '../../design-system/press/Icon';
import { Typography } from '../../design-system/text/Typography';
import { theme } from '../../design-system/theme/theme';

type BrokerFrameProps = {
  name: string;
  /**
   * When empty, its line is left out altogether, so no gap stays above the divider.
   */
  description: string;
  /** On the right of the name */
  logo?: ReactNode;
  children: ReactNode;
  testID?: string;
};

/** A card about a broker. */
export const BrokerFrame = ({ name, description, logo, children, testID }: BrokerFrameProps) => (
  <VStack space={1} style={styles.card} testID={testID}>
    <HStack space={1} justifyContent="space-between">
      <HStack space={1} style={styles.name}>
        <Icon name="person" size={20} />
        <Typography variant="body1Bold" style={styles.name}>
          {name}
        </Typography>
      </HStack>
      {logo}
    </HStack>
    {description !== '' && <Typography color={theme.color.lightGray[80]}>{description}</Typography>}
    <HorizontalDivider />
    {children}
  </VStack>
);

/**
 * `name` is set on both the inner row and the text, since React Native doesn't shrink items by
 * default: a long name then wraps and leaves the logo its room.
 */
const styles = StyleSheet.create({
  card: {
    marginHorizontal: 12,
    marginBottom: 8,
    padding: 12,
    borderRadius: 12,
    backgroundColor: theme.color.darkGray[80],
  },
  name: { flexShrink: 1 },
});
