import { type ComponentProps, useRef, useState } from 'react';
import {
  type GestureResponderEvent,
  type Pressable as PlatformPressable,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import { theme } from '../theme/theme';
import { DOUBLE_TAP_MS } from './doubleTap';
import { PressTarget } from './PressTarget';

export type PressableProps = Omit<ComponentProps<typeof PlatformPressable>, 'style' | 'children'> & {
  children?: React.ReactNode;
  /** A card changes its colour while pressed instead of dimming */
  variant?: 'card';
  /** Added to the style while pressed */
  _pressed?: StyleProp<ViewStyle>;
  /** Extends the touch area by 30 px to the left and right */
  biggerHitbox?: boolean;
  /** Height of the touch area in px, centred on the element: usually that of the bar it is in */
  touchHeight?: number;
  /** Ignores a press during which the finger moved */
  blockSwipe?: boolean;
  /**
   * Identifies what the press acts on. A press is ignored if the subject has changed since the touch began, and so is the
   * second tap of a double tap, which comes too soon to be meant for the new subject.
   */
  subject?: string;
  /** Calls the `onPress` of the moment when the touch began, e.g. with the price that was shown then */
  usesTouchStartHandler?: boolean;
  style?: StyleProp<ViewStyle>;
};

type TouchStart = Pick<PressableProps, 'subject' | 'onPress'> & { time: number; pageX: number; pageY: number };

export const darkPressable = {
  backgroundColor: theme.color.darkGray[200],
  _pressed: { backgroundColor: theme.color.darkGray[20] },
};

const MOST_SLIDE = 2;
/** In ms. The app may handle the event much later. */
const timeOf = ({ nativeEvent, timeStamp }: GestureResponderEvent) => nativeEvent.timestamp ?? timeStamp;
const BIGGER = { left: 30, right: 30 };

/** The app's `Pressable`, which dims while it is pressed. Passing `onPressIn` and `onPressOut` replaces the dimming. */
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
  const touchStart = useRef<TouchStart>(undefined);

  /** When a press was ignored because the subject had changed. */
  const missedAt = useRef(Number.NEGATIVE_INFINITY);

  const press = (event: GestureResponderEvent) => {
    const start = touchStart.current;
    // Presses by keyboard or screen reader don't begin with a touch
    touchStart.current = undefined;
    // Phones still report a press if the button was disabled during the touch
    if (props.disabled) return;
    if (start && start.subject !== subject) {
      missedAt.current = timeOf(event);
      return;
    }
    if (start && start.time < missedAt.current + DOUBLE_TAP_MS) return;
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
        touchStart.current = { time: timeOf(event), pageX, pageY, subject, onPress };
        if (onPressIn) onPressIn(event);
        else setIsPressed(true);
      }}
      onPressOut={() => setIsPressed(false)}
      // Without a handler a long press would count as a press
      onLongPress={ignore}
      // The Tab key should only stop at elements that do something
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

// React Native's types lack transitions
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
