import { type ComponentProps, useRef, useState } from 'react';
import {
  type GestureResponderEvent,
  type Pressable as PlatformPressable,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import { theme } from '../theme/theme';
import { PressTarget } from './PressTarget';

export type PressableProps = Omit<ComponentProps<typeof PlatformPressable>, 'style' | 'children'> & {
  children?: React.ReactNode;
  /** A card changes its colour while pressed instead of dimming */
  variant?: 'card';
  /** Joins the surface's style while it is pressed */
  _pressed?: StyleProp<ViewStyle>;
  /** Takes touches up to 30 px left and right of the surface */
  biggerHitbox?: boolean;
  /** px that take touches, half of what is missing above the surface and half below it: the height of its bar */
  touchHeight?: number;
  /** Ignores a press whose finger slid */
  blockSwipe?: boolean;
  /** What the press is for. A press that began while the surface stood for something else does not count. */
  subject?: string;
  /** A press does what it would have done when the touch began, though the surface may stand for something else now */
  usesTouchStartHandler?: boolean;
  style?: StyleProp<ViewStyle>;
};

export const darkPressable = {
  backgroundColor: theme.color.darkGray[200],
  _pressed: { backgroundColor: theme.color.darkGray[20] },
};

const MOST_SLIDE = 2;
const BIGGER = { left: 30, right: 30 };

/**
 * The press surface of everything that can be touched. A caller's `onPressIn` and `onPressOut` take the place of its
 * dimming.
 */
export function Pressable({
  variant,
  _pressed,
  biggerHitbox,
  touchHeight,
  blockSwipe,
  subject,
  usesTouchStartHandler,
  style,
  onPress,
  onPressIn,
  ...props
}: PressableProps) {
  const [isPressed, setIsPressed] = useState(false);
  const touchStart = useRef<Pick<PressableProps, 'subject' | 'onPress'> & { pageX: number; pageY: number }>(undefined);

  const press = (event: GestureResponderEvent) => {
    const start = touchStart.current;
    // A press by keyboard or screen reader has no touch before it
    touchStart.current = undefined;
    // Phones report the end of a touch that began before the surface was disabled
    if (props.disabled) return;
    if (start && start.subject !== subject) return;
    if (blockSwipe && start) {
      const { pageX, pageY } = event.nativeEvent;
      if (Math.abs(pageX - start.pageX) > MOST_SLIDE || Math.abs(pageY - start.pageY) > MOST_SLIDE) return;
    }
    const aimedAt = usesTouchStartHandler && start ? start.onPress : onPress;
    aimedAt?.(event);
  };

  return (
    <PressTarget
      hitSlop={biggerHitbox ? BIGGER : undefined}
      touchHeight={touchHeight}
      onPress={press}
      onPressIn={(event) => {
        const { pageX, pageY } = event.nativeEvent;
        touchStart.current = { pageX, pageY, subject, onPress };
        if (onPressIn) onPressIn(event);
        else setIsPressed(true);
      }}
      onPressOut={() => setIsPressed(false)}
      // Without a handler a long press would count as a press
      onLongPress={ignore}
      // The Tab key leads only to what does something
      tabIndex={onPress ? undefined : -1}
      {...props}
      style={[
        variant === 'card' ? [styles.card, isPressed && darkPressable._pressed] : [fading, isPressed && styles.dimmed],
        isPressed && _pressed,
        style,
      ]}
    />
  );
}

const ignore = () => {};

// React Native's own types know no transitions
const { fading } = StyleSheet.create({
  fading: { opacity: 1, transitionProperty: 'opacity', transitionDuration: '50ms' } as ViewStyle,
});

const styles = StyleSheet.create({
  card: {
    flex: 1,
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderRadius: 16,
    backgroundColor: darkPressable.backgroundColor,
  },
  dimmed: { opacity: 0.5 },
});
