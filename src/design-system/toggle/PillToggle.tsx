import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import Animated, {
  Easing,
  interpolateColor,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { playSelectionHaptic } from '../../platform/haptics/haptics';
import { Icon, type IconName } from '../press/Icon';
import { Pressable } from '../press/Pressable';
import { theme } from '../theme/theme';
import type { TypographyVariant } from '../theme/typography';
import { AnimatedLabel } from './AnimatedLabel';

export interface PillToggleOption<Key extends string | number> {
  key: Key;
  label: string;
  /** Read by screen readers if the label is a glyph */
  name?: string;
  icon?: IconName;
  /** Font of a label that is a glyph */
  font?: string;
  rightComponent?: ReactNode;
}

interface PillToggleProps<Key extends string | number> {
  options: readonly PillToggleOption<Key>[];
  /** The first option is chosen when none has this key */
  value?: Key;
  onChange: (key: Key, index: number) => void;
  disabled?: boolean;
  /** px */
  height?: number;
  /** px of each segment */
  minItemWidth?: number;
  /** Makes each segment as wide as the widest content */
  fitToContent?: boolean;
  /** One for each option; the thumb blends them while it slides */
  thumbColors?: string[];
  labelVariant?: TypographyVariant;
  containerStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  thumbStyle?: StyleProp<ViewStyle>;
  itemStyle?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
}

/** A segmented control. The thumb moves when the parent passes the new `value`. */
export function PillToggle<Key extends string | number>(props: PillToggleProps<Key>) {
  // Measured widths are only valid for the same number of segments
  return <Track key={props.fitToContent ? props.options.length : 'equal'} {...props} />;
}

function Track<Key extends string | number>({
  options,
  value,
  onChange,
  disabled,
  height = 32,
  minItemWidth,
  fitToContent,
  thumbColors = [],
  labelVariant = 'body4SemiBold',
  containerStyle,
  style,
  thumbStyle,
  itemStyle,
  labelStyle,
}: PillToggleProps<Key>) {
  const count = options.length;
  // Not in state, as only the thumb depends on it and all segments would render again
  const trackWidth = useSharedValue(0);
  const [itemWidths, setItemWidths] = useState<Record<number, number>>({});
  const selectedIndex = Math.max(
    options.findIndex(({ key }) => key === value),
    0,
  );

  let itemWidth = minItemWidth || undefined;
  if (fitToContent) {
    const widths = Object.values(itemWidths);
    // Browsers round the widths that they report, and half a pixel less would cut off the text
    itemWidth = widths.length === count && count ? Math.max(...widths) + 1 : 0;
  }

  // In segments, so that the thumb keeps its place when the width of the track changes
  const position = useSharedValue(selectedIndex);
  const lastCount = useRef(count);
  useLayoutEffect(() => {
    position.value =
      lastCount.current === count
        ? withTiming(selectedIndex, { duration: 180, easing: Easing.out(Easing.cubic) })
        : selectedIndex;
    lastCount.current = count;
  }, [position, selectedIndex, count]);

  const sliding = useAnimatedStyle(() => {
    const width = itemWidth ?? trackWidth.value / count;
    return {
      width,
      transform: [{ translateX: position.value * width }],
      backgroundColor:
        thumbColors.length > 1
          ? interpolateColor(position.value, [...thumbColors.keys()], thumbColors)
          : theme.color.lightGray[0],
    };
  });

  return (
    <View
      role="radiogroup"
      onLayout={({ nativeEvent }) => {
        trackWidth.value = nativeEvent.layout.width;
      }}
      style={[
        styles.track,
        { height },
        disabled && styles.disabledTrack,
        containerStyle,
        style,
        itemWidth ? { width: itemWidth * count } : undefined,
      ]}
    >
      {count > 0 && <Animated.View style={[styles.thumb, disabled && styles.disabledThumb, sliding, thumbStyle]} />}
      <View style={styles.row}>
        {options.map(({ key, label, name, icon, font, rightComponent }, index) => (
          <Pressable
            key={key}
            role="radio"
            aria-checked={index === selectedIndex}
            aria-label={name}
            disabled={disabled}
            onPress={async () => {
              await playSelectionHaptic();
              onChange(key, index);
            }}
            onLayout={
              fitToContent && !itemWidth
                ? ({ nativeEvent: { layout } }) => setItemWidths((widths) => ({ ...widths, [index]: layout.width }))
                : undefined
            }
            style={[styles.item, fitToContent ? !!itemWidth && { width: itemWidth } : styles.equalItem, itemStyle]}
          >
            {icon && <Icon name={icon} size={20} />}
            <AnimatedLabel
              label={label}
              index={index}
              trackHeight={height}
              position={position}
              disabled={disabled}
              labelVariant={labelVariant}
              labelStyle={labelStyle}
              font={font}
            />
            {rightComponent}
          </Pressable>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  track: { position: 'relative', borderRadius: 24, overflow: 'hidden', flexShrink: 1, minWidth: 0 },
  disabledTrack: { opacity: 0.5 },
  thumb: {
    position: 'absolute',
    left: 0,
    top: 0,
    bottom: 0,
    borderRadius: 24,
    shadowColor: '#000',
    shadowOpacity: 0.1,
    shadowOffset: { width: 0, height: 1 },
    shadowRadius: 2,
    elevation: 1,
    pointerEvents: 'none',
  },
  disabledThumb: { opacity: 0.6 },
  row: { flex: 1, flexDirection: 'row', alignItems: 'stretch' },
  item: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    zIndex: 1,
    minWidth: 0,
    backgroundColor: 'transparent',
  },
  equalItem: { flex: 1 },
});
