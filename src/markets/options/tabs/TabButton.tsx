/*
 * Renders one tab with a title and an optional badge, both faded by an opacity that the parent
 * animates. The tab also reports its layout to the hook that scrolls the selected tab into view.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { HStack } from '../../../design-system/layout/HStack';
import { Pressable, type PressableProps } from '../../../design-system/press/Pressable';
import { Badge } from '../../../design-system/status/Badge';
import { useScrollIntoView } from '../../../design-system/strip/useScrollIntoView';
import { Typography } from '../../../design-system/text/Typography';

type TabButtonProps = Omit<PressableProps, 'style' | 'children'> & {
  title: string;
  badge?: string | number;
  animatedOpacity: SharedValue<number> | undefined;
  pressableStyle?: StyleProp<ViewStyle>;
};

/**
 * `onLayout` is taken out of the props because the button needs the event too; both handlers run,
 * the scrolling one first. The role can be overridden through the props, as it stands before the
 * spread.
 */
export function TabButton({ title, badge, animatedOpacity, pressableStyle, onLayout, ...props }: TabButtonProps) {
  const place = useScrollIntoView(Boolean(props['aria-selected']));
  // Reads the shared value on the UI thread, so a fade needs no re-render. Without one the text is
  // fully opaque.
  const fading = useAnimatedStyle(() => ({ opacity: animatedOpacity?.value ?? 1 }));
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
          <Typography variant="subtitle1">{title}</Typography>
        </Animated.View>
        {badge ? (
          <Animated.View style={fading}>
            <Badge label={String(badge)} labelProps={{ variant: 'subtitle2' }} />
          </Animated.View>
        ) : null}
      </HStack>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  tab: { flexGrow: 1, minWidth: 50, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
});
