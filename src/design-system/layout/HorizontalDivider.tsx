import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { theme } from '../theme/theme';
import { HStack, type StackProps } from './HStack';

type LineProps = ComponentProps<typeof View>;

interface HorizontalDividerProps {
  /** A label in the middle of the line */
  children?: ReactNode;
  dividerLeftProps?: LineProps;
  dividerRightProps?: LineProps;
  containerProps?: StackProps;
}

export function HorizontalDivider({
  children,
  dividerLeftProps,
  dividerRightProps,
  containerProps,
}: HorizontalDividerProps) {
  // Without a label there is one plain line, and the three props objects aren't used.
  if (!children) return <Line />;
  return (
    <HStack space={2} {...containerProps}>
      <View style={styles.side}>
        <Line {...dividerLeftProps} />
      </View>
      {children}
      <View style={styles.side}>
        <Line {...dividerRightProps} />
      </View>
    </HStack>
  );
}

/**
 * A given `style` replaces the default colour instead of adding to it, so it needs its own
 * `backgroundColor`. The height of 1 stays unless overridden.
 */
function Line({ style = styles.color, ...props }: LineProps) {
  return <View {...props} style={[styles.line, style]} />;
}

const styles = StyleSheet.create({
  line: { height: 1 },
  color: { backgroundColor: theme.color.darkGray[10] },
  side: { flex: 1 },
});
