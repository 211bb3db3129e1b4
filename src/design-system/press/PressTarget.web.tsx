import type { ComponentProps, KeyboardEvent } from 'react';
import { Pressable, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

type PressTargetProps = Omit<ComponentProps<typeof Pressable>, 'style'> & { style?: StyleProp<ViewStyle> };

// Else a quick touch would begin where it ended, and a slide could not be told from a press
const atOnce = { delayPressIn: 0 };

// Quick presses would select the text, and a press that selects text does not count
const { unselectable } = StyleSheet.create<{ unselectable: ViewStyle & Pick<TextStyle, 'userSelect'> }>({
  unselectable: { userSelect: 'none' },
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

// Browsers know transitions, but no `hitSlop`: an empty view behind the content widens the touch area
export function PressTarget({ hitSlop, children, style, ...rest }: PressTargetProps) {
  const props = {
    ...atOnce,
    ...(rest.role && takesSpace.includes(rest.role) && pressBySpace),
    ...rest,
    style: [unselectable, style],
  };
  if (!hitSlop || typeof children === 'function') return <Pressable {...props}>{children}</Pressable>;
  const {
    left = 0,
    right = 0,
    top = 0,
    bottom = 0,
  } = typeof hitSlop === 'number' ? { left: hitSlop, right: hitSlop, top: hitSlop, bottom: hitSlop } : hitSlop;
  return (
    <Pressable {...props}>
      <View style={[StyleSheet.absoluteFill, { left: -left, right: -right, top: -top, bottom: -bottom }]} />
      {children}
    </Pressable>
  );
}
