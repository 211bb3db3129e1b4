/*
 * Draws one tab of a bar: a label that fades between full and half opacity, and an optional badge
 * beside it. The parent decides through `isActive`, which drives the fade, the state told to
 * screen readers and `useScrollIntoView`.
 */
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { Easing, useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { HStack } from '../layout/HStack';
import { Pressable, type PressableProps } from '../press/Pressable';
import { Badge } from '../status/Badge';
import { useScrollIntoView } from '../strip/useScrollIntoView';
import { Typography } from '../text/Typography';
import { theme } from '../theme/theme';

/**
 * `style` and `children` are left out because the item sets both itself. The remaining props are
 * spread after the role and `onLayout`, so a caller that passes one of these replaces it.
 */
export type TopBarItemProps = Omit<PressableProps, 'style' | 'children'> & {
  name: string;
  /**
   * The number 0 and an empty string show no badge, while the string "0" does.
   */
  badge?: number | string;
  isActive: boolean;
  large?: boolean;
  disabled?: boolean;
  /**
   * Spread last, so a `style` given here replaces the badge's style and is not merged with it.
   */
  badgeProps?: Partial<ComponentProps<typeof Badge>>;
};

export function TopBarItem({ name, badge, isActive, large, disabled, badgeProps, ...props }: TopBarItemProps) {
  const opacity = isActive ? 1 : 0.5;
  const fading = useAnimatedStyle(() => ({ opacity: withTiming(opacity, { duration: 150, easing: Easing.circle }) }));
  const onLayout = useScrollIntoView(isActive);
  return (
    <Pressable
      role="tab"
      aria-selected={isActive}
      disabled={disabled}
      onLayout={onLayout}
      {...props}
      style={styles.item}
    >
      <HStack space={0.75}>
        <Animated.View style={fading}>
          <Typography variant={large ? 'h5' : 'h6'} color={disabled ? theme.color.darkGray[10] : undefined}>
            {name}
          </Typography>
        </Animated.View>
        {badge ? (
          <Badge label={String(badge)} labelProps={{ variant: 'body3Bold' }} style={styles.badge} {...badgeProps} />
        ) : null}
      </HStack>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  item: { padding: 8 },
  badge: {
    backgroundColor: theme.color.darkGray[10],
    paddingHorizontal: 8,
    paddingVertical: 0,
    borderRadius: 8,
  },
});
