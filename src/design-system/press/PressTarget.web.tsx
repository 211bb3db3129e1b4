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

// Else a quick touch would begin where it ended, and a slide could not be told from a press
const atOnce = { delayPressIn: 0 };

// Quick presses would select the text, and a press that selects text does not count
const { unselectable, touchArea } = StyleSheet.create<Record<string, ViewStyle & Pick<TextStyle, 'userSelect'>>>({
  unselectable: { userSelect: 'none' },
  touchArea: { position: 'absolute' },
});

// The surface itself takes Space only as a button
const takesSpace = ['checkbox', 'radio', 'switch', 'option', 'tab'];

const pressBySpace = {
  onKeyDown: (platformEvent: unknown) => {
    const event = platformEvent as KeyboardEvent<HTMLElement>;
    if (event.key !== ' ' || event.target !== event.currentTarget) return;
    // Else the page would scroll
    event.preventDefault();
    if (!event.repeat) event.currentTarget.click();
  },
};

/** Where the latest touch began, with all that it lay in. */
let touched: readonly EventTarget[] = [];
const noteTouch = (event: PointerEvent) => {
  touched = event.composedPath();
};
window.addEventListener('pointerdown', noteTouch, { capture: true });

/**
 * A browser presses what lies under the finger in the end: in a list that has moved meanwhile, that is another row. A
 * press by keyboard or screen reader has no touch before it.
 */
function hasBegunElsewhere({ nativeEvent, currentTarget }: GestureResponderEvent): boolean {
  // Missing after a press of Enter, which comes as the browser's own event
  const click = nativeEvent as unknown as UIEvent | undefined;
  return Boolean(click?.detail) && !touched.includes(currentTarget as unknown as EventTarget);
}

// Browsers know transitions, but no `hitSlop`: an empty view behind the content widens the touch area
export function PressTarget({ hitSlop, touchHeight, children, style, onPress, ...rest }: PressTargetProps) {
  const props = {
    ...atOnce,
    ...(rest.role && takesSpace.includes(rest.role) && pressBySpace),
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
