import type { ComponentProps } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

// Else a quick touch would begin where it ended, and a slide could not be told from a press
const atOnce = { delayPressIn: 0 };

// Browsers know transitions, but no `hitSlop`: an empty view behind the content widens the touch area
export function PressTarget({ hitSlop, children, ...props }: ComponentProps<typeof Pressable>) {
  if (!hitSlop || typeof children === 'function')
    return (
      <Pressable {...atOnce} {...props}>
        {children}
      </Pressable>
    );
  const {
    left = 0,
    right = 0,
    top = 0,
    bottom = 0,
  } = typeof hitSlop === 'number' ? { left: hitSlop, right: hitSlop, top: hitSlop, bottom: hitSlop } : hitSlop;
  return (
    <Pressable {...atOnce} {...props}>
      <View style={[StyleSheet.absoluteFill, { left: -left, right: -right, top: -top, bottom: -bottom }]} />
      {children}
    </Pressable>
  );
}
