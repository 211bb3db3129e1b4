import type { ComponentProps, KeyboardEvent } from 'react';
import {
  type GestureResponderEvent,
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

type PressTargetProps = Omit<ComponentProps<typeof Pressable>, 'style'> & {
  touchHeight?: number;
  style?: StyleProp<ViewStyle>;
};

// Otherwise a quick touch is reported to begin where it ended, and a slide looks like a press
const atOnce = { delayPressIn: 0 };

// Quick presses would select text, which cancels the press
const { unselectable, touchArea } = StyleSheet.create<Record<string, ViewStyle & Pick<TextStyle, 'userSelect'>>>({
  unselectable: { userSelect: 'none' },
  touchArea: { position: 'absolute' },
});

// React Native's `Pressable` handles Space only for buttons
const takesSpace = ['checkbox', 'radio', 'switch', 'option', 'tab'];

const pressOnce = {
  onKeyDown: (platformEvent: unknown) => {
    const event = platformEvent as KeyboardEvent<HTMLElement>;
    // Browsers press a button again and again while Enter is held down
    if (event.key === 'Enter' && event.repeat) event.preventDefault();
  },
};

const pressBySpace = {
  onKeyDown: (platformEvent: unknown) => {
    const event = platformEvent as KeyboardEvent<HTMLElement>;
    pressOnce.onKeyDown(event);
    if (event.key !== ' ' || event.target !== event.currentTarget) return;
    // Keeps the page from scrolling
    event.preventDefault();
    if (!event.repeat) event.currentTarget.click();
  },
};

/** The element on which the latest touch began, and all its ancestors, without those that were disabled then. */
let touched: readonly EventTarget[] = [];
const isDisabled = (target: EventTarget) =>
  target instanceof Element && target.getAttribute('aria-disabled') === 'true';
const noteTouch = (event: PointerEvent) => {
  touched = event.composedPath().filter((target) => !isDisabled(target));
};
window.addEventListener('pointerdown', noteTouch, { capture: true });

/**
 * Browsers click what is under the finger at the end: another row if the list has moved meanwhile, or a button that was
 * still disabled at the touch. Presses by keyboard or screen reader don't begin with a touch.
 */
function hasBegunElsewhere({ nativeEvent, currentTarget }: GestureResponderEvent): boolean {
  // Missing for Enter, which arrives as the browser's own event
  const click = nativeEvent as unknown as UIEvent | undefined;
  return Boolean(click?.detail) && !touched.includes(currentTarget as unknown as EventTarget);
}

// Browsers support transitions but no `hitSlop`: an empty view behind the content enlarges the touch area
export function PressTarget({ hitSlop, touchHeight, children, style, onPress, ...rest }: PressTargetProps) {
  const props = {
    ...atOnce,
    ...(rest.role && takesSpace.includes(rest.role) ? pressBySpace : pressOnce),
    ...rest,
    onPress: (event: GestureResponderEvent) => {
      if (!hasBegunElsewhere(event)) onPress?.(event);
    },
    style: [unselectable, style],
  };
  if (!(hitSlop || touchHeight) || typeof children === 'function') return <Pressable {...props}>{children}</Pressable>;
  const all = typeof hitSlop === 'number' ? hitSlop : 0;
  const { left = all, right = all, top = all, bottom = all } = typeof hitSlop === 'object' && hitSlop ? hitSlop : {};
  const upright = touchHeight
    ? { top: '50%' as const, height: touchHeight, marginTop: -touchHeight / 2 }
    : { top: -top, bottom: -bottom };
  return (
    <Pressable {...props}>
      <View style={[touchArea, { left: -left, right: -right }, upright]} />
      {children}
    </Pressable>
  );
}
