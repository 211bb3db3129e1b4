import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, { Extrapolation, interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { HStack } from '../layout/HStack';
import { Pressable, type PressableProps } from '../press/Pressable';
import { Badge } from '../status/Badge';
import { useScrollIntoView } from '../strip/useScrollIntoView';
import { Typography, type TypographyProps } from '../text/Typography';
import { theme } from '../theme/theme';

type TabButtonProps = Omit<PressableProps, 'style' | 'children'> & {
  title: string;
  badge?: number | string;
  index: number;
  /** Index of the visible page, fractional while the pager moves */
  position: SharedValue<number>;
  pressableStyle?: StyleProp<ViewStyle>;
  typographyProps?: TypographyProps;
};

/** A tab that fades with the pager. */
export function TabButton({
  title,
  badge,
  index,
  position,
  pressableStyle,
  typographyProps,
  onLayout,
  ...props
}: TabButtonProps) {
  const place = useScrollIntoView(Boolean(props['aria-selected']));
  const fading = useAnimatedStyle(() => ({
    opacity: interpolate(position.value, [index - 1, index, index + 1], [0.5, 1, 0.5], Extrapolation.CLAMP),
  }));
  return (
    <Pressable
      role="tab"
      {...props}
      onLayout={(event) => {
        place(event);
        onLayout?.(event);
      }}
      style={[styles.tab, pressableStyle]}
    >
      <HStack space={1}>
        <Animated.View style={fading}>
          <Typography variant="subtitle1" {...typographyProps}>
            {title}
          </Typography>
        </Animated.View>
        {badge ? (
          <Animated.View style={fading}>
            <Badge label={String(badge)} labelProps={{ variant: 'subtitle2' }} style={styles.badge} />
          </Animated.View>
        ) : null}
      </HStack>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  tab: {
    // Like `flex: 1`, but spelled out: on phones its basis would win over the `flexBasis: 'auto'` of tabs as wide as
    // their text
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: '0%',
    minWidth: 50,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  badge: { backgroundColor: theme.color.darkGray[20], borderColor: theme.color.darkGray[20] },
});
