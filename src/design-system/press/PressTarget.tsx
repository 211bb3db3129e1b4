/*
 * Wraps an animated Pressable and, given a `touchHeight`, measures the rendered height to extend
 * the touch area without changing the layout.
 */
import { type ComponentProps, useState } from 'react';
import { Pressable } from 'react-native';
import Animated from 'react-native-reanimated';

const AnimatedPressable = Animated.createAnimatedComponent(Pressable);

type PressTargetProps = Omit<ComponentProps<typeof AnimatedPressable>, 'hitSlop' | 'onLayout'> &
  Pick<ComponentProps<typeof Pressable>, 'hitSlop' | 'onLayout'> & { touchHeight?: number };

/** React Native's `Pressable`, whose style may have transitions. */
export function PressTarget({ touchHeight, hitSlop, onLayout, ...props }: PressTargetProps) {
  const [height, setHeight] = useState<number>();
  if (!touchHeight) return <AnimatedPressable hitSlop={hitSlop} onLayout={onLayout} {...props} />;
  // Half of the shortfall goes above and half below: a height of 22 with a `touchHeight` of 56
  // gives 17 each. It is 0 before the first layout and for content that is tall enough.
  const missing = height ? Math.max(touchHeight - height, 0) / 2 : 0;
  return (
    <AnimatedPressable
      hitSlop={{ ...(typeof hitSlop === 'object' && hitSlop), top: missing, bottom: missing }}
      onLayout={(event) => {
        // `hitSlop` doesn't affect the layout, so storing the height can't set off an endless
        // round of measuring.
        setHeight(event.nativeEvent.layout.height);
        onLayout?.(event);
      }}
      {...props}
    />
  );
}
